#pragma once

#include "engine/anim/Tween.h"
#include "game/data/troops/BoardCard.h"

// What an army's troops can do. It shows while the army's card is pressed, and a moment longer.
class ArmyInfoPopup
{
public:
    explicit ArmyInfoPopup(engine::Object& root) : root(root) {}

    void OnDownItemArmyInfo(BoardCard army);
    void OnUpItemArmyInfo();

private:
    void Fill(BoardCard army) const;

    engine::Object& root;
    engine::TweenHandle fade;
};

#pragma once

#include <array>

#include "game/hud/Fading.h"
#include "game/hud/HudPart.h"

// Tells what archers and mages are good for when the player recruits his first ones.
class NewUnitBubbles : public HudPart
{
public:
    explicit NewUnitBubbles(GUI_GamePanel& panel);

    void ReSetGame() override;
    void ShowStateImg(bool isShow) override;

    // For the button at that place. Miners and warriors need no words.
    void ShowNewArmyItemDes(int uiId);

private:
    engine::Object& root;
    // Archers, mages.
    std::array<Fading, 2> bubbles;
};

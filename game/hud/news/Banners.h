#pragma once

#include "game/army/stage/GameHint.h"
#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// What everybody has to know at once. The banners move by their own clips whenever they are shown.
class Banners : public HudPart
{
public:
    explicit Banners(GUI_GamePanel& panel);

    void ReSetGame() override;
    // Of these only the red edge of a raid comes back after a pause.
    void ShowStateImg(bool isShow) override;

    void ShowHint(GameHint gameHint);
    // A raid is under way.
    bool GetAttackTipsValue() const { return isRaid; }
    void CloseRaidHint();
    void CloseAllTips();

private:
    engine::Object& hints;
    engine::Object& hint_RedKuangTips;
    bool isRaid = false;
};

#pragma once

#include "game/hud/HudPart.h"

// Introduces a kind of enemy that comes for the first time.
class NewEnemyTip : public HudPart
{
public:
    using HudPart::HudPart;

    void ShowStateImg(bool isShow) override;

    // Warriors 0, archers 1, mages 2. Any other kind brings back the last tip.
    void ShowNewTipsMonster(int id);
};

#pragma once

#include "game/hud/HudPart.h"

// Warns that the enemy has called for help. The warning waits while the player is led through his first
// battle.
class MessageInfoManagr : public HudPart
{
public:
    using HudPart::HudPart;

    void ReSetGame() override { IsConvene = false; }
    void Run(float) override;

    void Convene() { IsConvene = true; }

private:
    bool IsConvene = false;
};

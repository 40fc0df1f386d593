#pragma once

#include "game/hud/HudPart.h"

// Shows for a moment where the level stands among its neighbours.
class EntryStrip : public HudPart
{
public:
    using HudPart::HudPart;

    void ShowStateImg(bool) override;

    void StartSlider();
};

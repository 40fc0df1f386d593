#pragma once

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// The time left on levels that must be won soon.
class TimeBar : public HudPart
{
public:
    explicit TimeBar(GUI_GamePanel& panel);

    void Run(float) override;
    void ShowStateImg(bool) override;

private:
    engine::Object& mTimeLimitMode;
};

#pragma once

#include "engine/core/Math.h"
#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// The time left on levels that must be won soon.
class TimeBar : public HudPart
{
public:
    explicit TimeBar(GUI_GamePanel& panel);

    void ReSetGame() override { hasEntered = false; }
    void Run(float) override;
    void ShowStateImg(bool) override;

    // In its last second it turns red.
    void ControlColor();

private:
    void Show();
    void Paint(engine::Colour colour) const;

    engine::Object& mTimeLimitMode;
    const float lowerPlace;
    // It makes its entry once; after a pause it is just there.
    bool hasEntered = false;
};

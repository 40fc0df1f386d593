#pragma once

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// Lets a battle run faster, once it has gone on for a while.
class SpeedButton : public HudPart
{
public:
    static constexpr float mAddSpeed = 1.5f;

    explicit SpeedButton(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

    // A pause and whatever takes the controls away have the usual speed.
    bool mCurSpeedUp() const;
    bool IsShown() const { return isShown; }
    // Back to the normal speed.
    void ShowSpeedDown();

private:
    void OnClickSpeedUpBtn();
    // Its picture, and the battle's clock.
    void Apply();

    engine::Object& Btn_SpeedUp;
    float mCurShowSpeedTime = 0;
    bool isOn = false;
    bool isShown = false;
};

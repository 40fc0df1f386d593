#pragma once

#include "game/hud/HudPart.h"

class SpeedButton;

namespace engine {
class Object;
}

// Twice in a battle a video brings super soldiers. The button comes together with that of the speed, and asks
// before the video begins.
class SuperSoldiers : public HudPart
{
public:
    SuperSoldiers(GUI_GamePanel& panel, const SpeedButton& speed);

    void ReSetGame() override { OnClickADTimes = 0; }
    void Run(float) override;
    void ShowStateImg(bool isShow) override;

    // The video was watched.
    void ADSSucceed();
    void CloseQuestion() const;

private:
    void OnClickADBtn();

    const SpeedButton& speed;
    engine::Object& Btn_AD;
    int OnClickADTimes = 0;
};

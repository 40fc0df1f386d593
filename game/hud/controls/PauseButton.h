#pragma once

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// Comes a little after the battle has begun.
class PauseButton : public HudPart
{
public:
    explicit PauseButton(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

private:
    void OnClickPauseBtn();

    engine::Object& Img_Pause;
    float mCurShowPauseTime = 0;
};

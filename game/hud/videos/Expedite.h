#pragma once

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// Buys the rage with the video of the pause panel, without a pause, and counts its seconds. The template
// keeps the button hidden, and nothing shows it.
class Expedite : public HudPart
{
public:
    explicit Expedite(GUI_GamePanel& panel);

    void Run(float) override;
    void ShowStateImg(bool isShow) override;

    // A video has bought the rage.
    static void SucceedSpeedGame();
    // The same, for the last time: the button goes when the rage ends.
    void SucceedExpedite();

private:
    void OnClickExpedite();

    engine::Object& Img_Expedite;
    bool isEnablePauseBuff = false;
};

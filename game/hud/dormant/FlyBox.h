#pragma once

#include <optional>
#include <string>

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// A box of coins for a video. No battle lets it fly yet, and nobody asks for its video.
class FlyBox : public HudPart
{
public:
    explicit FlyBox(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;

private:
    static std::string mFlyBoxCoinCount();
    void VideoSucceedFlyBox();

    engine::Object& mFlyBox;
    bool isClickFlyBox = false;
    // Seconds until its time in this battle is over.
    std::optional<float> leavesIn;
};

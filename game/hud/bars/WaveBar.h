#pragma once

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// The waves of a defence level: how many have come.
class WaveBar : public HudPart
{
public:
    explicit WaveBar(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float) override;
    void ShowStateImg(bool) override;

    // Wave index, from 1, has been sent.
    void LoadProgress(int index);

private:
    void ShowStep(int index);

    engine::Object& LevelProgressFather;
};

#pragma once

#include "engine/anim/Tween.h"
#include "game/hud/HudPart.h"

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
    engine::Object& Disc(int wave) const;
    void ShowStep(int index);
    void Walk(int index);

    engine::Object& LevelProgressFather;
    // A hero who walks up to the wave that is there now.
    engine::Object& playProgress;
    engine::Object& qiziGame;
    const engine::vec3 start;
    engine::TweenHandle walk;
};

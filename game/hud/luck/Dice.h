#pragma once

#include "game/hud/HudPart.h"

namespace engine {
class Object;
}

// Rolls the battle's lucky number before the eyes of the player. Nobody can be recruited until it lies.
class Dice : public HudPart
{
public:
    explicit Dice(GUI_GamePanel& panel);

    void ReSetGame() override;
    void Run(float SecTime) override;
    void ShowStateImg(bool isShow) override;

    // It lies, or there is none in this battle.
    bool isStartDice() const;

private:
    void StartDice();
    static void ShowHeroes(const engine::Object& row, int count);

    engine::Object& mDice;
    // The die that stays at the edge of the screen.
    engine::Object& number;
    engine::Object& mDiceTutorial;
    engine::Object& mArmyInfoClickTutorial;
    // Seconds since the battle has begun.
    float time = 0;
    // This die is the player's first.
    bool isDiceTutorial = false;
};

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
    void Run(float) override;
    void ShowStateImg(bool isShow) override;

    // It lies, or there is none in this battle.
    bool isStartDice() const;
    // Folds the die and the stars away, or brings them back.
    void OnClickArmyBuffBtn();
    // Called in each tick, it folds them after a while for a player who never has.
    void UpdateFirstShowArmyBuff(float SecTime);

private:
    void StartDice();
    void Lie();
    void WatchSheet(float now);
    static void ShowHeroes(const engine::Object& row, int count);

    engine::Object& mDice;
    engine::Object& shade;
    engine::Object& sheet;
    // The die that stays at the edge of the screen.
    engine::Object& number;
    engine::Object& mDiceTutorial;
    engine::Object& mArmyInfoClickTutorial;

    bool doesLie = false;
    // The player has never seen one.
    bool isFirst = false;
    bool isSheetOpen = false;
    bool pointsAtStars = false;
    bool isClickArmyBuff = false;
    bool isFirstClickArmyBuff = false;
    bool isFolded = false;
    float mCurFirstShowArmyBuff = 0;
};

#pragma once

#include <optional>

#include "game/army/stage/BattleView.h"

// One battle on the player's current level, played without a screen.
class Match : public BattleView
{
public:
    // With somebody who plays, or with nobody who does anything. Some are told while they go on.
    Match(bool isIdle, bool isTold);
    ~Match() override;

    bool isWon() const { return result.value_or(false); }
    float seconds = 0;
    int lost = 0;
    int killed = 0;
    bool wasAttacked = false;

private:
    void UpdateTxt_HeroCount() override;
    void EndGame(bool isSucceed) override { result = isSucceed; }

    // Empty while the battle goes on, and when nobody ever wins it.
    std::optional<bool> result;
    int fighters = 0;
};

#pragma once

#include <string>

// What normal battles pay. A level is always the player's after the result has counted: one more than the
// level that was won, or the one that was lost.
class BattleCoins
{
public:
    // The level of the first result sets the rate until the game is started again.
    explicit BattleCoins(int firstLevel);

    // Long battles pay less.
    int mEndBaseCoinCount(int level, int seconds, bool isSucceed) const;
    // What flies when the lucky wheel is confirmed.
    static std::string mEndBoxCoinCount(int level);

private:
    int mBaseLevelCount;
};

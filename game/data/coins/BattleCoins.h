#pragma once

// What a normal battle pays.
class BattleCoins
{
public:
    // The level is the player's after the result has counted: one more than the level that was won, or the
    // one that was lost. Long battles pay less.
    static int mEndBaseCoinCount(int level, int seconds, bool isSucceed);
};

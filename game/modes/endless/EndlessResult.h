#pragma once

#include <cstdint>
#include <vector>

#include "game/data/endless/BuffDate.h"

// How an endless battle has ended. Its coins are in the player's purse already.
struct EndlessResult
{
    // The boss is beaten, and the run goes on with the next decade.
    bool isDecadeWon = false;
    // The level that the player has come to, and whether he never cleared as many before.
    int LastLevel = 1;
    bool isNewBest = false;

    // What each level cleared since the checkpoint is worth, and what was paid for all of them.
    std::vector<int64_t> amounts;
    int64_t coins = 0;
    // Those that he had, the one with the most stacks first.
    std::vector<BuffDate> buffs;
};

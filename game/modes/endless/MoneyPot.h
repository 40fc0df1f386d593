#pragma once

#include <cstdint>
#include <vector>

#include "game/modes/endless/EndlessLevel.h"

// The coins that the cleared levels of a decade are worth. They are paid when the battle ends.
class MoneyPot
{
public:
    // The more runs a day, the less they bring.
    static float IsReduceEndlessCard();
    // What a level is worth in the first run of a day, and in the present one.
    static int64_t FullAward(int level);
    static int64_t GetEndLessCoinAwardByLevel(int level);
    // Of each level of that one's decade before it.
    static std::vector<int64_t> Before(EndlessLevel level);
    static int64_t SumBefore(EndlessLevel level);

    // What the screen counts up when a level is cleared.
    struct Rise
    {
        int64_t from = 0;
        int64_t by = 0;
    };
    static Rise Fill(EndlessLevel cleared);
};

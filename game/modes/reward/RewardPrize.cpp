/*
 * Turns the best combo of a round into a box and coins. The number of thresholds it reaches picks
 * the box, and a random entry of that box's row bends the price.
 */
#include "game/modes/reward/RewardPrize.h"

namespace {

constexpr int mEveryPrice = 10;
constexpr int levelsPerStep = 5;

// For each box: tenths of the price, each as likely as the others.
constexpr int luck[][10] = {{9, 9, 10, 10, 10, 10, 10, 10, 11, 11},
                            {8, 9, 10, 10, 10, 10, 10, 11, 11, 12},
                            {9, 10, 11, 11, 11, 11, 11, 12, 12, 13}};

} // namespace

RewardPrize RewardPrize::Draw(int combo, int level)
{
    const auto reached = std::ranges::count_if(mGameAwardBoxCount, [combo](int n) { return combo >= n; });
    if (reached == 0)
        return {};
    const int box = int(reached) - 1;
    const int tenths = luck[box][Random::game().range(0, 10)];
    // A combo of 120 on level 23 with 11 tenths gives 10 * 120 * 4 * 11 / 10 = 5280 coins and box
    // 1. The level is divided in whole numbers, so levels 20 to 24 pay the same.
    return {box, int64_t(mEveryPrice) * combo * (level / levelsPerStep) * tenths / 10};
}

/*
 * Draws 20 numbers from each of 24 neighbouring seeds and expects 480 different ones, so a single
 * repeat, within a seed or between two, fails.
 */
#include "tests/Common.h"

#include <set>

#include "engine/core/Random.h"

TEST(RandomTest, NeighbouringSeedsShareNoDraws)
{
    constexpr size_t seeds = 24;
    constexpr size_t draws = 20;
    std::set<int> drawn;
    for (size_t seed = 1; seed <= seeds; ++seed) {
        engine::Random random;
        random.seed(seed);
        for (size_t i = 0; i < draws; ++i)
            drawn.insert(random.range(0, 1 << 30));
    }
    EXPECT_EQ(drawn.size(), seeds * draws);
}

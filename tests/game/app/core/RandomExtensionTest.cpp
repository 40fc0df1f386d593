/*
 * Draws 4000 times from the game's generator and compares the counts with the given weights. The
 * fixed seed makes every run draw the same numbers.
 */
#include "game/app/core/RandomExtension.h"
#include "tests/Common.h"

TEST(RandomExtension, ChanceFollowsItsWeights)
{
    Random::game().seed(1);
    std::array<int, 4> chosen{};
    int oneInFour = 0;
    for (int i = 0; i < 4000; ++i) {
        // Weights 3 and 1 give index 3 a quarter of the draws, about 1000; a weight of 0 is never
        // drawn.
        ++chosen.at(size_t(RandomExtension::RandomMultiItem(std::array{0, 3, 0, 1})));
        oneInFour += RandomExtension::RandomResultWithDoubleInt(1, 3);
        ASSERT_TRUE(RandomExtension::RandomPercentResult(100));
        ASSERT_FALSE(RandomExtension::RandomPercentResult(0));
        ASSERT_LE(glm::distance(RandomExtension::RandomRangePosInCircle(vec3(7), 2), vec3(7)), 2.001f);
    }
    EXPECT_EQ(chosen[0] + chosen[2], 0);
    EXPECT_NEAR(chosen[3], 1000, 100);
    EXPECT_NEAR(oneInFour, 1000, 100);
    // Without any weight the answer is the size, one past the last index.
    EXPECT_EQ(RandomExtension::RandomMultiItem(std::array{0, 0}), 2);
}

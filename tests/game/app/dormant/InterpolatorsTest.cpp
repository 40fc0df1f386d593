/*
 * Runs five kinds of timers in whole steps and compares the values with ones worked out by hand.
 * Each timer keeps its own progress between calls, so the order of the calls matters.
 */
#include "game/app/dormant/clTimerBezierCurve.h"
#include "game/app/dormant/clTimerChangeLerp.h"
#include "game/app/dormant/clTimerGravity.h"
#include "game/app/dormant/clTimerLineValue.h"
#include "game/app/dormant/clTimerRandomNum.h"
#include "tests/Common.h"

// What so many steps give.
template <class Run> static std::vector<float> steps(int count, Run run)
{
    std::vector<float> values;
    for (; count > 0; --count)
        values.push_back(float(run()));
    return values;
}

using Values = std::vector<float>;

TEST(clTimerChangeLerp, SpeedsUpToItsLimit)
{
    clTimerChangeLerp<float> timer({8, 0, 8}, {.begin = 0, .add = 1, .min = 0, .max = 2});
    // The speed grows before the move: 1, 2, 2, 2, and the last step is cut off at 8.
    EXPECT_EQ(steps(5, [&] { return timer.Run(1); }), (Values{1, 3, 5, 7, 8}));
    timer.reset();
    // Gives 7 because reset took the speed back as well; at speed 2 it would be 6.
    EXPECT_EQ(timer.RunReverse(1), 7);
}

TEST(clTimerBezierCurve, BendsTowardsItsInnerPoints)
{
    clTimerBezierCurve timer(4, {vec3(0), vec3(0, 64, 0), vec3(64, 64, 0), vec3(64, 0, 0)});
    // A quarter of the way along: x is 9 + 1, y is 27 + 9.
    EXPECT_EQ(timer.run(1), vec3(10, 36, 0));
    EXPECT_EQ(timer.run(9), vec3(64, 0, 0));
    timer.reset();
    EXPECT_EQ(timer.runReverse(1), vec3(54, 36, 0));
}

TEST(clTimerGravity, BouncesByItsKind)
{
    using enum clTimerGravity::TE_TYPE;
    // All fall at speeds 2 and 4 and land in the second step. They leave the ground at 4, 4 - 1 =
    // 3 or 4 * 0.875 = 3.5, and each step takes 2 off before it moves.
    for (const auto& [type, waste, heights] : {std::tuple{eNoneBounce, 0.0f, Values{4, 0, 0, 0, 0}},
                                               {eBounceWithoutWaste, 0.0f, {4, 0, 2, 2, 0}},
                                               {eBounceWithFixedWaste, 1.0f, {4, 0, 1, 0, 0}},
                                               {eBounceWithRateWaste, 0.125f, {4, 0, 1.5f, 1, 0}}}) {
        clTimerGravity timer(
            {.beginHigh = 6, .endHigh = 0, .initSpeed = 0, .addSpeed = -2, .type = type, .waste = waste});
        EXPECT_EQ(steps(5, [&] { return timer.run(1); }), heights) << int(type);
    }
}

TEST(clTimerLineValue, TouchesEachNode)
{
    clTimerLineValue<float> timer({0, 12, 4}, {3, 4});
    // The second step would pass the node at 3 seconds but stops on it, and the second stretch
    // starts from there with its full 4 seconds.
    EXPECT_EQ(steps(5, [&] { return timer.Run(2); }), (Values{8, 12, 8, 4, 4}));
}

TEST(clTimerRandomNum, RollsRoundAndLands)
{
    clTimerRandomNum timer(4, 1, 8, 6);
    EXPECT_EQ(steps(5, [&] { return timer.run(1); }), (Values{1, 3, 5, 1, 1}));
}

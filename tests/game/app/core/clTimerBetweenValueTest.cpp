/*
 * Runs a value between two ends over a duration: once, swinging for ever, or for a limited number
 * of passes.
 */
#include "game/app/core/clTimerBetweenValue.h"
#include "tests/Common.h"

TEST(clTimerBetweenValue, StopsExactlyOnItsEnd)
{
    clTimerBetweenValue<float> timer(2, 0, 10);
    EXPECT_FLOAT_EQ(timer.Run(0.5f), 2.5f);
    EXPECT_EQ(timer.Run(5), 10);
    EXPECT_TRUE(timer.isFinished());
    EXPECT_EQ(timer.Run(1), 10);
}

TEST(clTimerBetweenValue, SwingsForEver)
{
    clTimerBetweenValue<vec3> timer(2, vec3(0), vec3(10), true);
    // Up in 2 seconds, then 0.5 back: 10 - 2.5 = 7.5.
    EXPECT_EQ(timer.Run(2.5f), vec3(7.5f));
    EXPECT_FLOAT_EQ(timer.getRate(), 0.75f);
    // Across three ends at once.
    EXPECT_EQ(timer.Run(6), vec3(2.5f));
    EXPECT_FALSE(timer.isFinished());
}

TEST(clTimerBetweenValue, WithoutADurationIsAtItsEndAtOnce)
{
    clTimerBetweenValue<float> timer(0, 0, 10, true);
    EXPECT_EQ(timer.Run(0.1f), 10);
}

TEST(clTimerBetweenValue, RunsBackwardsOrForSomePasses)
{
    clTimerBetweenValue<float> timer(2, 0, 10, true);
    // Two passes take 4 seconds, so the third call, at 4.5, stops at 0.
    timer.SetCircleTime(2);
    for (const float value : {7.5f, 5.0f, 0.0f, 0.0f, 0.0f})
        EXPECT_EQ(timer.RunTimeLimit(1.5f), value);
    timer.resetRate(0.5f);
    // The rate falls from 0.5 by 0.5 / 2 to 0.25.
    EXPECT_EQ(timer.RunReverse(0.5f), 2.5f);
}

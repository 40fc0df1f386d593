/*
 * Feeds Pace the lengths of even or broken rows of pictures and adds up the ticks it answers with,
 * which must come to 60 a second whatever the display.
 */
#include "tests/Common.h"

#include "engine/render/Pace.h"

// Ticks in a minute, after a moment in which it gets to know the display.
static int ticksInAMinute(double picturesPerSecond, int& most)
{
    Pace pace;
    for (int i = 0; i < 300; ++i)
        pace.ticksFor(1 / picturesPerSecond);
    int ticks = most = 0;
    for (int i = 0; i < picturesPerSecond * 60; ++i) {
        const int now = pace.ticksFor(1 / picturesPerSecond);
        ticks += now;
        most = std::max(most, now);
    }
    return ticks;
}

TEST(Pace, IsTheSameOnEveryDisplay)
{
    int most = 0;
    for (const double display : {24.0, 30.0, 50.0, 65.0, 72.0, 75.0, 144.0, 240.0})
        EXPECT_NEAR(ticksInAMinute(display, most), 3600, 5) << display;
}

TEST(Pace, NeverStumblesWhereEachPictureIsATick)
{
    for (const double display : {59.5, 59.94, 60.0, 60.3}) {
        int most = 0;
        // At 59.94 the loop runs 3597 times, the ceiling of 3596.4, so this sum asks for one tick
        // per picture.
        EXPECT_EQ(ticksInAMinute(display, most), std::ceil(display * 60)) << display;
        EXPECT_EQ(most, 1) << display;
    }
}

TEST(Pace, CatchesUpAfterALatePictureButNotForever)
{
    Pace pace;
    EXPECT_EQ(pace.ticksFor(3 / 60.0), 3);
    // Ten seconds would be 600 ticks. Four are given and the rest is dropped, so the next picture
    // has one again.
    EXPECT_EQ(pace.ticksFor(10), 4);
    EXPECT_EQ(pace.ticksFor(1 / 60.0), 1);
}

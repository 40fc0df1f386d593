/*
 * Plays rows of pictures to a SpeedWatch and looks at what becomes of the shared Quality. Pictures
 * that take longer than the display needs bring it down, and a long enough spell of punctual ones
 * brings it back. Each show() goes on from where the one before ended, so their order matters.
 */
#include "tests/Common.h"

#include "engine/render/Quality.h"
#include "engine/render/SpeedWatch.h"

namespace {

struct SpeedWatchTest : testing::Test
{
    SpeedWatch watch;

    ~SpeedWatchTest() override
    {
        // Quality outlives the test, so it is raised as far as it goes for the next one.
        while (Quality::goUp())
            ;
    }

    void show(int seconds, int ticksForEach)
    {
        for (int ticks = 0; ticks < seconds * 60; ticks += ticksForEach)
            watch.countPicture(ticksForEach);
    }

    static bool isBest() { return Quality::get().samples > 1; }
};

} // namespace

TEST_F(SpeedWatchTest, QualityComesBackAfterAShortOverload)
{
    show(60, 1);
    EXPECT_TRUE(isBest());
    show(4, 2);
    EXPECT_FALSE(isBest());
    show(8, 1);
    EXPECT_FALSE(isBest());
    show(6, 1);
    EXPECT_TRUE(isBest());
}

TEST_F(SpeedWatchTest, EveryFailedAttemptMakesTheNextOneWaitLonger)
{
    const auto secondsUntilBest = [this] {
        int seconds = 0;
        for (; !isBest() && seconds < 200; ++seconds)
            show(1, 1);
        return seconds;
    };
    show(3, 2);
    const int first = secondsUntilBest();
    show(3, 2);
    const int second = secondsUntilBest();
    show(3, 2);
    // If the first wait is 10 seconds, the second must be at least 15 and the third at least 22.
    EXPECT_GE(second, first * 3 / 2);
    EXPECT_GE(secondsUntilBest(), second * 3 / 2);
}

TEST_F(SpeedWatchTest, ASlowDisplayIsNoSlowMachine)
{
    watch.setDisplay(30);
    // At 30 pictures a second, two ticks for each are punctual; four are not.
    show(60, 2);
    EXPECT_TRUE(isBest());
    show(4, 4);
    EXPECT_FALSE(isBest());
}

TEST_F(SpeedWatchTest, KeptPicturesHaveTheBest)
{
    show(4, 2);
    ASSERT_FALSE(isBest());
    {
        const BestQuality best;
        EXPECT_TRUE(isBest());
    }
    EXPECT_FALSE(isBest());
}

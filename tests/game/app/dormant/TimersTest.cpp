/*
 * Covers three timers: one fed with elapsed seconds, one that goes by the clock and one that
 * reports at a time of day. The first two can be saved as text and read back, and a callback
 * counts how often they report.
 */
#include "game/app/dormant/AutoDayCount.h"
#include "game/app/dormant/AutoTimeCount.h"
#include "game/app/dormant/AutoTimeDate.h"
#include "tests/Common.h"

TEST(Timers, CountDownOnce)
{
    int reports = 0;
    AutoTimeCount timer(5, [&] { ++reports; });
    EXPECT_FALSE(timer.Update(2));
    EXPECT_FALSE(timer.Update(2));
    EXPECT_TRUE(timer.Update(2));
    // Still finished, but it does not report again.
    EXPECT_TRUE(timer.Update(2));
    EXPECT_EQ(timer.GetResidueTime(), 0);

    timer.TotalReset(60);
    // More than the total is cut down to it, and less than nothing means finished, without a
    // report.
    timer.Deserialize("99");
    EXPECT_EQ(timer.GetResidueTime(), 60);
    timer.Deserialize("-3");
    EXPECT_TRUE(timer.CheckIsFinished());
    EXPECT_THROW(timer.Deserialize("soon"), std::invalid_argument);
    EXPECT_EQ(reports, 1);

    timer.Reset();
    // A negative reduction leaves the full 60, so 59 more leave 1.
    timer.ReduceTime(-10);
    timer.ReduceTime(59);
    EXPECT_EQ(timer.GetResidueTime(), 1);
    timer.ReduceTime(1);
    EXPECT_EQ(reports, 2);
}

TEST(Timers, ANewDurationNeverMakesTheRestLonger)
{
    AutoTimeCount timer(4000);
    timer.TempReset(3725);
    EXPECT_EQ(timer.GetReduceTimeInString(), "01:02:05");
    // The rest stays at 3725, but the new total counts from the next Reset on.
    timer.TempReset(7200);
    EXPECT_EQ(timer.GetResidueTime(), 3725);
    timer.Reset();
    EXPECT_EQ(timer.GetReduceTimeInString(), "02:00:00");
}

TEST(Timers, RunWhileTheGameDoesNot)
{
    Clock::get().script(1'772'424'000'000, 480);
    AutoTimeDate timer(60);
    Clock::get().pass(20);
    const std::string saved = timer.Serialization();

    int reports = 0;
    AutoTimeDate later(60, [&] { ++reports; });
    later.Deserialize(saved);
    EXPECT_NEAR(later.GetResidueTime(), 40, 1);
    Clock::get().pass(40);
    // The same text gave 40 seconds before and none now: it stands for a moment, not for a rest,
    // so time passes while no timer exists.
    later.Deserialize(saved);
    EXPECT_EQ(reports, 1);

    later.TotalReset(3725);
    EXPECT_EQ(later.GetReduceTimeInMinute(), "62:05");
}

TEST(Timers, ReportOnceADay)
{
    const DateTime seven(2026, 3, 2, 7);
    const DateTime nine(2026, 3, 2, 9);
    AutoDayCount early(seven, 8, 0);
    // At nine, eight o'clock has passed, so the next report is due tomorrow, in 23 hours.
    AutoDayCount late(nine, 8, 0);
    EXPECT_FALSE(late.CheckTime(nine));
    EXPECT_EQ(late.GetResideTime(), 23 * 3600);

    EXPECT_FALSE(early.CheckTime(DateTime(2026, 3, 2, 7, 59)));
    EXPECT_TRUE(early.CheckTime(DateTime(2026, 3, 2, 8)));
    EXPECT_FALSE(early.CheckTime(DateTime(2026, 3, 3, 7, 59)));
    EXPECT_TRUE(early.CheckTime(DateTime(2026, 3, 3, 8)));
}

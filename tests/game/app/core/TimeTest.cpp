/*
 * Pins down how the game writes durations and how it counts, writes and reads dates. Durations
 * come in four forms that treat zeros and long spans differently, so one table runs each length
 * through all of them.
 */
#include "game/app/core/Global.h"

// Below a day the clock shows minutes and seconds only, so 3605 is "00:05"; from a day on it has
// four parts. The task forms drop zeros at the end but keep inner ones: 7260 is "2H1M", 3605 is
// "1H0M5S". From a day on they leave out the seconds.
TEST(Time, IsWrittenAsACountdown)
{
    struct Case
    {
        int seconds;
        const char* clock;
        const char* units;
        const char* task;
        const char* english;
    };
    const int dayHourMinuteSecond = 86400 + 3600 + 60 + 1;
    const Case cases[] = {
        {0, "00:00", "00秒", "0秒", "0S"},
        {59, "00:59", "59秒", "59秒", "59S"},
        {60, "01:00", "01分:00秒", "1分", "1M"},
        {61, "01:01", "01分:01秒", "1分1秒", "1M1S"},
        {1800, "30:00", "30分:00秒", "30分", "30M"},
        {3600, "00:00", "01时:00分:00秒", "1时", "1H"},
        {3605, "00:05", "01时:00分:05秒", "1时0分5秒", "1H0M5S"},
        {7260, "01:00", "02时:01分:00秒", "2时1分", "2H1M"},
        {86400, "01:00:00:00", "01天00时00分", "1天0时0分", "1D0H0M"},
        {dayHourMinuteSecond, "01:01:01:01", "01天01时01分", "1天1时1分", "1D1H1M"},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.seconds);
        EXPECT_EQ(Global::FormatIntToStringDate(c.seconds), c.clock);
        EXPECT_EQ(Global::FormatIntToStringDateValue(c.seconds), c.units);
        EXPECT_EQ(Global::FormatIntToStringDateValueTask(c.seconds), c.task);
        EXPECT_EQ(Global::FormatEnIntToStringDateValueTask(c.seconds), c.english);
    }
}

// Two minutes across midnight are one day, and almost 24 hours within one date are none.
TEST(Time, DaysAreCountedByTheCalendar)
{
    const DateTime evening(2026, 2, 28, 23, 59);
    EXPECT_EQ(Global::DateDiff(DateTime(2026, 3, 1, 0, 1), evening), 1);
    EXPECT_EQ(Global::DateDiff(evening, DateTime(2026, 3, 1, 0, 1)), -1);
    EXPECT_EQ(Global::DateDiff(evening, DateTime(2026, 2, 28)), 0);
}

TEST(Time, DatesSurviveTheirText)
{
    const DateTime date(2026, 12, 31, 23, 59, 58);
    EXPECT_EQ(date.Text(), "2026-12-31 23:59:58");
    EXPECT_EQ(DateTime::Parse(date.Text()), date);
    EXPECT_EQ(date.AddSeconds(2).Text(), "2027-01-01 00:00:00");

    // The default date is a real value that can be read back, unlike a failed parse, which gives
    // nothing.
    EXPECT_EQ(DateTime().Text(), "0001-01-01 00:00:00");
    EXPECT_EQ(DateTime::Parse(DateTime().Text()), DateTime());
    for (const char* wrong : {"", "2026-02-30 00:00:00", "2026-01-01 24:00:00", "yesterday"})
        EXPECT_FALSE(DateTime::Parse(wrong)) << wrong;
}

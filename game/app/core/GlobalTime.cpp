/*
 * Writes spans of seconds as text and converts between stamps, dates and the network time. Each
 * formatter splits its seconds with TimeLeft and then picks a pattern by the largest unit that
 * isn't 0. The date routines rest on DateTime and on the time that SDKManager holds.
 */
#include <charconv>
#include <cstdio>

#include "engine/net/Network.h"
#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"

// Time left, each unit as the rest of the next larger one.
struct TimeLeft
{
    // 90061 seconds become 1 day, 1 hour, 1 minute and 1 second: each division drops the smaller
    // units, each remainder the larger ones.
    explicit TimeLeft(int seconds)
        : days(seconds / 86400), hours(seconds / 3600 % 24), minutes(seconds / 60 % 60), seconds(seconds % 60)
    {
    }

    int days;
    int hours;
    int minutes;
    int seconds;
};

template <class... Values> static std::string format(const char* pattern, Values... values)
{
    // Longer text is cut to 63 characters, not written past the end.
    char text[64];
    std::snprintf(text, sizeof text, pattern, values...);
    return text;
}

std::string Global::FormatIntToStringDate(int seconds)
{
    const TimeLeft left(seconds);
    if (left.days != 0)
        return format("%02d:%02d:%02d:%02d", left.days, left.hours, left.minutes, left.seconds);
    return format("%02d:%02d", left.minutes, left.seconds);
}

std::string Global::FormatIntToStringDateValue(int seconds)
{
    const TimeLeft left(seconds);
    // From one day on the seconds are left out: 90061 gives "01天01时01分".
    if (left.days != 0)
        return format("%02d天%02d时%02d分", left.days, left.hours, left.minutes);
    if (left.hours != 0)
        return format("%02d时:%02d分:%02d秒", left.hours, left.minutes, left.seconds);
    if (left.minutes != 0)
        return format("%02d分:%02d秒", left.minutes, left.seconds);
    return format("%02d秒", left.seconds);
}

struct TimeUnits
{
    const char* day;
    const char* hour;
    const char* minute;
    const char* second;
};

// Begins with the largest unit and drops the empty ones at the end.
static std::string formatShort(int total, const TimeUnits& units)
{
    const TimeLeft left(total);
    // With days, hours and minutes are written even when they are 0, and seconds never: 86400
    // gives "1D0H0M".
    if (left.days != 0)
        return format("%d%s%d%s%d%s", left.days, units.day, left.hours, units.hour, left.minutes,
                      units.minute);

    std::string text;
    if (left.hours != 0)
        text += format("%d%s", left.hours, units.hour);
    // Empty minutes are kept only between hours and seconds: 3605 gives "1H0M5S", but 3600 just
    // "1H".
    if (left.minutes != 0 || (left.hours != 0 && left.seconds != 0))
        text += format("%d%s", left.minutes, units.minute);
    // The test for empty text makes 0 seconds "0S" instead of nothing.
    if (left.seconds != 0 || text.empty())
        text += format("%d%s", left.seconds, units.second);
    return text;
}

std::string Global::FormatIntToStringDateValueTask(int seconds)
{
    return formatShort(seconds, {"天", "时", "分", "秒"});
}

std::string Global::FormatEnIntToStringDateValueTask(int seconds)
{
    return formatShort(seconds, {"D", "H", "M", "S"});
}

DateTime Global::StampToDateTime(const std::string& stamp)
{
    // Stays 0 when the stamp is empty, doesn't begin with a number or is too large for 64 bits;
    // the result is then the moment 0 of 1970. Reading stops at the first character that isn't a
    // digit.
    int64_t milliseconds = 0;
    std::from_chars(stamp.data(), stamp.data() + stamp.size(), milliseconds);
    return DateTime::FromUtc(milliseconds);
}

std::string Global::DateTimeToStamp(const DateTime& date)
{
    return std::to_string(std::llround(date.SecondsSince(DateTime::FromUtc(0)) * 1000));
}

DateTime Global::GetCurDateTime()
{
    // Tests nothing: a time that was never read is 0 and gives the start of 1970, so ask
    // CheckServerTime first.
    return DateTime::FromUtc(SDKManager::Synchronised_time);
}

bool Global::CheckServerTime()
{
    return !Network::isReachable() || SDKManager::Synchronised_time == 0;
}

int Global::DateDiff(const DateTime& curDate, const DateTime& startDate)
{
    // Both sides are cut to midnight first, so from 23:59 to 00:01 of the next day counts as 1,
    // though only two minutes passed. Negative when curDate is the earlier day.
    return int(curDate.Date().SecondsSince(startDate.Date()) / 86400);
}

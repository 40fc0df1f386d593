/*
 * Keeps a calendar date as one count of milliseconds and works out each part from it on request.
 * The zone's offset is added once, in FromUtc; afterwards all arithmetic is plain and knows no
 * zone. Text and Parse turn the count into the stored form and back, at whole seconds.
 */
#include "game/app/core/DateTime.h"

#include <chrono>
#include <cstdio>

using namespace std::chrono;

static constexpr int64_t secondMs = 1000;
static constexpr int64_t minuteMs = 60 * secondMs;
static constexpr int64_t hourMs = 60 * minuteMs;
static constexpr int64_t dayMs = 24 * hourMs;

// Rounds down, not towards zero, so that dates before 1970 work: -1 ms belongs to day -1, and
// timeOfDay makes 86399999 of it, which is 23:59:59.
static int64_t wholeDays(int64_t milliseconds)
{
    return floor<days>(std::chrono::milliseconds(milliseconds)).count();
}

static int64_t timeOfDay(int64_t milliseconds)
{
    return milliseconds - wholeDays(milliseconds) * dayMs;
}

static year_month_day calendarDay(int64_t milliseconds)
{
    return year_month_day(sys_days(days(wholeDays(milliseconds))));
}

// Checks nothing: an hour of 25 runs on into the next day at 1 o'clock. Parse therefore tests its
// numbers before it comes here.
DateTime::DateTime(int year, int month, int day, int hour, int minute, int second)
{
    const sys_days date = std::chrono::year(year) / month / day;
    milliseconds =
        date.time_since_epoch().count() * dayMs + hour * hourMs + minute * minuteMs + second * secondMs;
}

DateTime DateTime::FromUtc(int64_t milliseconds)
{
    DateTime result;
    // The offset is asked for the very moment that is converted, since a zone's offset can change
    // within a year. With 60 minutes, moment 0 becomes 01:00:00 on the first of January 1970.
    result.milliseconds = milliseconds + Clock::get().zoneMinutes(milliseconds) * minuteMs;
    return result;
}

DateTime DateTime::Now()
{
    return FromUtc(Clock::get().deviceMilliseconds());
}

std::string DateTime::Text() const
{
    char text[40];
    std::snprintf(text, sizeof text, "%04d-%02d-%02d %02d:%02d:%02d", Year(), Month(), Day(), Hour(),
                  Minute(), Second());
    return text;
}

std::optional<DateTime> DateTime::Parse(std::string_view text)
{
    int year, month, day, hour, minute, second;
    // All six numbers must be there, but leading zeros needn't be, and whatever follows the
    // seconds is ignored.
    if (std::sscanf(std::string(text).c_str(), "%d-%d-%d %d:%d:%d", &year, &month, &day, &hour, &minute,
                    &second) != 6)
        return std::nullopt;

    // The calendar check knows the length of each month, so 2026-02-29 is refused while 2028-02-29
    // passes. The limits of the year match the four digits that Text writes.
    const bool isDate = year >= 1 && year <= 9999 && (std::chrono::year(year) / month / day).ok();
    const bool isTime = hour >= 0 && hour < 24 && minute >= 0 && minute < 60 && second >= 0 && second < 60;
    if (!isDate || !isTime)
        return std::nullopt;
    return DateTime(year, month, day, hour, minute, second);
}

int DateTime::Year() const
{
    return int(calendarDay(milliseconds).year());
}

int DateTime::Month() const
{
    return int(unsigned(calendarDay(milliseconds).month()));
}

int DateTime::Day() const
{
    return int(unsigned(calendarDay(milliseconds).day()));
}

int DateTime::Hour() const
{
    return int(timeOfDay(milliseconds) / hourMs);
}

int DateTime::Minute() const
{
    return int(timeOfDay(milliseconds) % hourMs / minuteMs);
}

int DateTime::Second() const
{
    return int(timeOfDay(milliseconds) % minuteMs / secondMs);
}

DateTime DateTime::Date() const
{
    DateTime result;
    result.milliseconds = wholeDays(milliseconds) * dayMs;
    return result;
}

DateTime DateTime::AddSeconds(double seconds) const
{
    DateTime result;
    // Rounded to the nearest millisecond: 0.0006 seconds add 1, and negative seconds go back in
    // time.
    result.milliseconds = milliseconds + std::llround(seconds * secondMs);
    return result;
}

double DateTime::SecondsSince(const DateTime& other) const
{
    return double(milliseconds - other.milliseconds) / secondMs;
}

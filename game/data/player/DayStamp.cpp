/*
 * Reduces the device's clock to day and month, so that two moments on the same date compare equal.
 */
#include "game/data/player/DayStamp.h"

#include "game/app/core/DateTime.h"

namespace {

DayStamp stampOf(const DateTime& date)
{
    return {date.Day(), date.Month()};
}

} // namespace

DayStamp DayStamp::Today()
{
    return stampOf(DateTime::Now());
}

DayStamp DayStamp::Tomorrow()
{
    return stampOf(DateTime::Now().AddSeconds(24 * 60 * 60));
}

bool DayStamp::Renew()
{
    const DayStamp today = Today();
    // A default stamp of day 0, month 0 matches no date, so a counter's first use begins a day.
    if (*this == today)
        return false;
    *this = today;
    return true;
}

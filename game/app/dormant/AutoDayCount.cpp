/*
 * Finds the first aimed time of day after the record and reports once the clock has reached it.
 * The record then moves to the present, so several missed days give a single report.
 */
#include "game/app/dormant/AutoDayCount.h"

#include <stdexcept>

static constexpr double day = 86400;

AutoDayCount::AutoDayCount(DateTime record, int aimHour, int aimMinute, Callback cb)
    : AimHour(aimHour), AimMinute(aimMinute), time(record)
{
    SetCallBack(std::move(cb));
}

bool AutoDayCount::CheckTime(const DateTime& now)
{
    // A clock that was set back begins anew.
    if (now < time) {
        time = now;
        return false;
    }

    // With 8:00 as the aim, a record of 7:00 waits for the same day, one of 8:00 or 9:00 for the
    // next.
    DateTime next = time.Date().AddSeconds(AimHour * 3600 + AimMinute * 60);
    if (next <= time)
        next = next.AddSeconds(day);
    if (now < next) {
        resideTime = int(next.SecondsSince(now));
        return false;
    }
    time = now;
    resideTime = 0;
    Report();
    return true;
}

void AutoDayCount::Deserialize(const std::string& data)
{
    const auto record = DateTime::Parse(data);
    if (!record)
        throw std::invalid_argument(data + " is no date");
    // Set only after the text was parsed, so a bad one changes nothing. The update may report at
    // once.
    SetTime(*record);
    Update();
}

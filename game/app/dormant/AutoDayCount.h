#pragma once

#include "game/app/core/DateTime.h"
#include "game/app/dormant/AutoTimeBase.h"

// Reports once a day, at the same time of the device's day.
class AutoDayCount : public AutoTimeBase
{
public:
    // The record is when it last reported, or when it began.
    AutoDayCount(DateTime record, int aimHour, int aimMinute, Callback cb = {});

    bool Update(float = 0) override { return CheckTime(DateTime::Now()); }
    bool CheckTime(const DateTime& now);
    std::string Serialization() const override { return GetDateStr(); }
    void Deserialize(const std::string& data) override;

    // The moment from which it counts.
    void SetTime(DateTime record) { time = record; }
    std::string GetDateStr() const { return time.Text(); }

    // Seconds to the next report.
    int GetResideTime() const { return resideTime; }
    std::string GetResideTimeInStr() const { return ParseIntToTimeInHour(resideTime); }

private:
    int AimHour;
    int AimMinute;
    DateTime time;
    int resideTime = 0;
};

#pragma once

// The day that a daily counter belongs to, on the device's calendar. The year never counts.
struct DayStamp
{
    int day = 0;
    int month = 0;

    static DayStamp Today();
    static DayStamp Tomorrow();

    bool IsToday() const { return *this == Today(); }
    // Moves on to today; true when that is another day, so that the counter begins anew.
    bool Renew();

    bool operator==(const DayStamp&) const = default;
};

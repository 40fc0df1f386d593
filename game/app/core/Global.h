#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Math.h"
#include "game/app/core/DateTime.h"

// The shared routines for time, and for places on the canvas.
class Global
{
public:
    // --- time left, in seconds
    // "02:05", or "01:01:01:01" from one day on.
    static std::string FormatIntToStringDate(int seconds);
    // "01分:05秒"
    static std::string FormatIntToStringDateValue(int seconds);
    // "1时0分5秒" and "1H0M5S", without the units that are empty at the end.
    static std::string FormatIntToStringDateValueTask(int seconds);
    static std::string FormatEnIntToStringDateValueTask(int seconds);

    // --- dates
    // The device's calendar for a stamp in milliseconds since 1970.
    static DateTime StampToDateTime(const std::string& stamp);
    // The same for one in seconds, and back to milliseconds.
    static DateTime StampToDateTime1(const std::string& stamp) { return StampToDateTime(stamp + "000"); }
    static std::string DateTimeToStamp(const DateTime& date);
    // The network time as a date.
    static DateTime GetCurDateTime();
    // True when the network time can't be used: no connection, or never read.
    static bool CheckServerTime();
    // Whole days from the date of startDate to that of curDate.
    static int DateDiff(const DateTime& curDate, const DateTime& startDate);

    // Where a place of the world is on the canvas, as an offset from its centre.
    static engine::vec2 ShowPos2DUI(engine::vec3 position);
};

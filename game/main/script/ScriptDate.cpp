/*
 * Turns a date with its zone into UTC milliseconds and back. parse writes its result out again
 * with text and compares, so only the exact written form gets through.
 */
#include "game/main/script/ScriptDate.h"

#include <cstdio>
#include <ctime>
#include <stdexcept>

ScriptDate ScriptDate::parse(const std::string& text)
{
    std::tm date{};
    char sign = 0;
    int hours = 0;
    int minutes = 0;
    int used = 0;
    // %n isn't counted, so a full match finds 9; used then shows whether more text follows.
    const int found =
        std::sscanf(text.c_str(), "%4d-%2d-%2dT%2d:%2d:%2d%c%2d:%2d%n", &date.tm_year, &date.tm_mon,
                    &date.tm_mday, &date.tm_hour, &date.tm_min, &date.tm_sec, &sign, &hours, &minutes, &used);
    date.tm_year -= 1900;
    date.tm_mon -= 1;
    const int zone = (sign == '-' ? -1 : 1) * (hours * 60 + minutes);
    // The local time is read as if it were UTC, then the zone is taken off: 12:00 at +08:00 has
    // zone 480, and 28800 seconds less make 04:00.
    const ScriptDate result{(int64_t(timegm(&date)) - zone * 60) * 1000, zone};

    // A day that no calendar has, such as the 30th of February, comes out as another one.
    if (found != 9 || size_t(used) != text.size() || result.text() != text)
        throw std::runtime_error("write a date as 2026-03-02T12:00:00+08:00");
    return result;
}

std::string ScriptDate::text() const
{
    const std::time_t local = std::time_t(utcMilliseconds / 1000 + zoneMinutes * 60);
    std::tm date{};
    gmtime_r(&local, &date);
    char day[32];
    std::strftime(day, sizeof day, "%Y-%m-%dT%H:%M:%S", &date);
    const int zone = std::abs(zoneMinutes);
    char whole[48];
    std::snprintf(whole, sizeof whole, "%s%c%02d:%02d", day, zoneMinutes < 0 ? '-' : '+', zone / 60,
                  zone % 60);
    return whole;
}

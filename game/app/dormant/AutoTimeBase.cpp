/*
 * Writes seconds as clock text with at least two digits in each part; the first part isn't
 * wrapped, so 100 hours show as 100.
 */
#include "game/app/dormant/AutoTimeBase.h"

#include <cstdio>

std::string AutoTimeBase::ParseIntToTimeInHour(int seconds)
{
    char text[32];
    std::snprintf(text, sizeof text, "%02d:%02d:%02d", seconds / 3600, seconds % 3600 / 60, seconds % 60);
    return text;
}

std::string AutoTimeBase::ParseIntToTimeInMinute(int seconds)
{
    char text[32];
    std::snprintf(text, sizeof text, "%02d:%02d", seconds / 60, seconds % 60);
    return text;
}

#pragma once

#include "game/data/player/DayStamp.h"

// Reports to the analytics service that are bound to a day.
namespace daily {

// Reported once a day.
void reportOnce(bool& done, DayStamp& day, const char* event, const char* entry);
// Counts up to a limit on one certain day, and reports when it is reached.
void countOn(const DayStamp& day, int& count, int limit, const char* event, const char* entry);
// Reports a count that begins anew every day.
void reportCount(int& count, int first, DayStamp& day, const char* event, const char* entry);

} // namespace daily

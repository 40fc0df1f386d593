/*
 * Works on counters and day stamps that the caller owns. A changed value is written under the
 * caller's entry before the service is told.
 */
#include "game/data/player/DailyReport.h"

#include "game/app/host/SDKManager.h"
#include "game/data/saving/SaveEntries.h"

void daily::reportOnce(bool& done, DayStamp& day, const char* event, const char* entry)
{
    if (day.Renew())
        done = false;
    if (done)
        return;
    done = true;
    SaveEntries::Write(entry);
    SDKManager::ServiceEvent(event);
}

void daily::countOn(const DayStamp& day, int& count, int limit, const char* event, const char* entry)
{
    // Stopping at the limit makes the report below happen once: with a limit of 3 the third call
    // reports, and the fourth ends here.
    if (!day.IsToday() || count >= limit)
        return;
    ++count;
    SaveEntries::Write(entry);
    if (count == limit)
        SDKManager::ServiceEvent(event);
}

void daily::reportCount(int& count, int first, DayStamp& day, const char* event, const char* entry)
{
    // The count goes up before it is sent, so a first of 1000 makes the day's first report 1001.
    if (day.Renew())
        count = first;
    ++count;
    SaveEntries::Write(entry);
    SDKManager::ServiceLevelEvent(event, std::to_string(count));
}

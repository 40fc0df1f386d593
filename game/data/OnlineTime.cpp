/*
 * Measures play time in stretches: StartIntiOnlinetime opens one, GetOnlineTime stores the total
 * so far, and StopTime closes it.
 */
#include "game/data/OnlineTime.h"

#include "game/app/panels/LocalizationManager.h"

void OnlineTime::StartIntiOnlinetime()
{
    before = stored;
    began = Clock::get().real();
}

void OnlineTime::StopTime()
{
    // GetOnlineTime has to run while began is still set, or the last seconds would be lost. A
    // second stop in a row adds nothing.
    if (began)
        inGameTime = inGameTime + (GetOnlineTime() - before);
    began.reset();
}

int OnlineTime::GetOnlineTime()
{
    // Counts from the value at the start of the stretch, not from the stored one, so repeated
    // calls don't add the same seconds twice.
    if (began)
        stored = before + int(Clock::get().real() - *began);
    return stored;
}

std::string OnlineTime::secondUpMatch(int time)
{
    // 7384 seconds give 2, 3 and 4; 3600 give the hours alone, and 0 gives empty text.
    const std::pair<const char*, int> units[] = {
        {"time-hours", time / 3600}, {"time-minutes", time / 60 % 60}, {"time-seconds", time % 60}};

    std::string text;
    for (const auto& [key, count] : units)
        if (count > 0)
            text += localText(key, {std::to_string(count)});
    return text;
}

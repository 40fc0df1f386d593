/*
 * Keeps the game's tick times and answers for the device's date, which comes from the script once
 * one is set, else from KnownDate, else from the system.
 */
#include "engine/core/Clock.h"

#include <chrono>

#include "engine/core/KnownDate.h"

namespace engine {

Clock& Clock::get()
{
    static Clock clock;
    return clock;
}

int64_t Clock::deviceMilliseconds() const
{
    if (scripted)
        return int64_t(scriptedMilliseconds);
    if (const std::optional<int64_t> known = KnownDate::now())
        return *known;

    using namespace std::chrono;
    return duration_cast<milliseconds>(system_clock::now().time_since_epoch()).count();
}

std::tm Clock::local(int64_t utcMilliseconds) const
{
    // Integer division cuts towards zero, so times before 1970 are lowered first to round down: -1
    // becomes -1000 and then second -1 instead of 0.
    std::time_t seconds = std::time_t((utcMilliseconds - (utcMilliseconds < 0 ? 999 : 0)) / 1000);
    std::tm result{};
    if (scripted) {
        seconds += scriptedZone * 60;
        gmtime_r(&seconds, &result);
    } else {
        localtime_r(&seconds, &result);
    }
    return result;
}

int Clock::zoneMinutes(int64_t utcMilliseconds) const
{
    return scripted ? scriptedZone : int(local(utcMilliseconds).tm_gmtoff / 60);
}

void Clock::script(int64_t utcMilliseconds, int zoneMinutes)
{
    scripted = true;
    // Held as a double because ticks add fractions: 1/60 of a second is 16.67 milliseconds, and
    // cutting that to 16 would make the date lag.
    scriptedMilliseconds = double(utcMilliseconds);
    scriptedZone = zoneMinutes;
}

void Clock::advance(double realSeconds)
{
    ++frames;
    unscaledDelta = realSeconds;
    scaledDelta = realSeconds * timeScale;
    scaledNow += scaledDelta;
    realNow += unscaledDelta;
    pass(realSeconds);
}

void Clock::pass(double realSeconds)
{
    if (scripted)
        scriptedMilliseconds += realSeconds * 1000.0;
}

} // namespace engine

#pragma once

#include <cstdint>
#include <ctime>

namespace engine {

// Every clock of the game. Nothing else asks the system for the time, so that a script can play a week
// in a second.
class Clock
{
public:
    static Clock& get();

    static constexpr double tick = 1.0 / 60.0;

    // Seconds of this tick; stand still at time scale 0.
    float delta() const { return float(scaledDelta); }
    // Seconds of this tick as a person would measure them.
    float realDelta() const { return float(unscaledDelta); }
    // Scaled and real seconds since the start.
    double scaled() const { return scaledNow; }
    double real() const { return realNow; }
    int64_t frame() const { return frames; }

    float scale() const { return timeScale; }
    // Counts from the next tick.
    void setScale(float scale) { timeScale = scale; }

    // The device's date: milliseconds since 1970 in UTC.
    int64_t deviceMilliseconds() const;
    // The calendar of the device's time zone.
    std::tm local(int64_t utcMilliseconds) const;
    int zoneMinutes(int64_t utcMilliseconds) const;

    // From now on the device's date is ours and moves only with advance and pass.
    void script(int64_t utcMilliseconds, int zoneMinutes);

    // The start of a tick.
    void advance(double realSeconds);
    // Time during which no tick runs: only the device's date moves.
    void pass(double realSeconds);

private:
    double scaledDelta = 0;
    double unscaledDelta = 0;
    double scaledNow = 0;
    double realNow = 0;
    int64_t frames = 0;
    float timeScale = 1;

    bool scripted = false;
    double scriptedMilliseconds = 0;
    int scriptedZone = 0;
};

} // namespace engine

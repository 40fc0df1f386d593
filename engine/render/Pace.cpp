#include "engine/render/Pace.h"

#include "engine/core/Clock.h"

namespace engine {

static bool isNearlyOne(double ticks, double tolerance)
{
    return std::abs(ticks - 1) < tolerance;
}

int Pace::ticksFor(double seconds)
{
    constexpr int mostTicks = 4;
    constexpr double share = 0.02;

    const double passed = seconds / Clock::tick;
    if (isNearlyOne(passed, 0.5))
        usual += (passed - usual) * share;
    // A display that shows 59.9 or 60.2 pictures a second gets one tick for each, without a stumble now and
    // then.
    owed += isNearlyOne(passed, 0.1) && isNearlyOne(usual, 0.02) ? 1 : passed;

    const int ticks = int(owed + 0.25);
    if (ticks > mostTicks) {
        owed = 0;
        return mostTicks;
    }
    owed -= ticks;
    return ticks;
}

} // namespace engine

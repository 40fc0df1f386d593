/*
 * Counts pictures over a period of ticks, then moves Quality by at most one step and starts
 * counting anew.
 */
#include "engine/render/SpeedWatch.h"

#include "engine/core/Log.h"
#include "engine/render/Quality.h"

namespace engine {

static constexpr int ticksPerSecond = 60;

void SpeedWatch::setDisplay(int picturesPerSecond)
{
    // At 30 pictures a second, 90 fit into the period of 180 ticks; at 120 the limit stays 180.
    possible = picturesPerSecond > 0 ? std::min(period, period * picturesPerSecond / ticksPerSecond) : period;
}

void SpeedWatch::countPicture(int ticks)
{
    watched += ticks;
    ++pictures;
    if (watched < period)
        return;
    latestRate = pictures * ticksPerSecond / watched;
    judge();
    watched = pictures = 0;
}

void SpeedWatch::judge()
{
    // 40 and 48 of 60 a second.
    const int tooFew = possible * 2 / 3, plenty = possible * 4 / 5;
    calm = pictures >= plenty ? calm + watched : 0;
    if (pictures < tooFew && Quality::goDown()) {
        log::info("drawing more coarsely, to keep up");
        // Falling after a rise means that the rise failed, so the wait doubles, from 600 to 1200
        // ticks at first.
        if (std::exchange(hasRisen, false))
            patience *= 2;
    } else if (calm >= patience && Quality::goUp()) {
        log::info("drawing more finely again");
        hasRisen = true;
        calm = 0;
    }
}

} // namespace engine

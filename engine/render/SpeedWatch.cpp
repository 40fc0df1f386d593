#include "engine/render/SpeedWatch.h"

#include "engine/core/Log.h"
#include "engine/render/Quality.h"

namespace engine {

static constexpr int ticksPerSecond = 60;
static constexpr int period = 3 * ticksPerSecond;
// 40 pictures a second.
static constexpr int tooFew = period * 2 / 3;
// 48, since not every display shows 60.
static constexpr int plenty = period * 4 / 5;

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
    calm = pictures >= plenty ? calm + watched : 0;
    if (pictures < tooFew && Quality::goDown()) {
        log::info("drawing more coarsely, to keep up");
        if (std::exchange(hasRisen, false))
            patience *= 2;
    } else if (calm >= patience && Quality::goUp()) {
        log::info("drawing more finely again");
        hasRisen = true;
        calm = 0;
    }
}

} // namespace engine

#include "engine/render/Quality.h"

#include <iterator>

namespace engine {

static constexpr Quality steps[] = {
    {},
    {.sides = 0.7f, .farSides = 0.5f, .samples = 1, .savesPixels = true},
    {.sides = 0.7f, .farSides = 0.5f, .shadows = false, .samples = 1, .savesPixels = true},
};

static size_t step = 0;

const Quality& Quality::get()
{
    return steps[step];
}

void Quality::beginCoarse()
{
    step = 1;
}

bool Quality::goDown()
{
    if (step + 1 == std::size(steps))
        return false;
    ++step;
    return true;
}

} // namespace engine

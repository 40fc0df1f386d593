/*
 * Keeps the current quality as a position in a fixed list that runs from fine to coarse. goDown
 * and goUp move it by one step, and goUp stops at the best step allowed.
 */
#include "engine/render/Quality.h"

#include <iterator>

namespace engine {

static constexpr Quality steps[] = {
    {},
    {.sides = 0.7f, .farSides = 0.5f, .oneShadowBelow = 1, .samples = 1, .mostHeight = 960},
    {.sides = 0.7f, .farSides = 0.5f, .shadows = false, .oneShadowBelow = 1, .samples = 1, .mostHeight = 720},
};

static size_t best = 0;
static size_t step = 0;

const Quality& Quality::get()
{
    return steps[step];
}

void Quality::beginCoarse()
{
    best = step = 1;
}

bool Quality::goDown()
{
    if (step + 1 == std::size(steps))
        return false;
    ++step;
    return true;
}

bool Quality::goUp()
{
    if (step == best)
        return false;
    --step;
    return true;
}

// Goes to the finest step even after beginCoarse, and the destructor returns to the remembered
// one.
BestQuality::BestQuality() : before(std::exchange(step, 0)) {}

BestQuality::~BestQuality()
{
    step = before;
}

} // namespace engine

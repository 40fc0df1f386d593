/*
 * Turns the blows that a fighter has taken into his way for one tick, which the caller has to
 * apply.
 */
#include "game/army/body/Stagger.h"

#include <algorithm>

#include "game/army/Side.h"

namespace {

// Metres a second.
constexpr float shoveSpeed = 6;
constexpr float knockSpeed = 6;
constexpr float flightsEnd = 2;
constexpr float lastFlightsEnd = 3;

} // namespace

void Stagger::Knock(vec3 away, Blow kind)
{
    blow = kind;
    // A vector of length 0 has no direction, and normalizing it would give NaN.
    BreakV3 = length(away) > 0 ? normalize(away) : away;
}

vec3 Stagger::Shoved(float SecTime)
{
    // Never more than is left: at 0.05 seconds a tick, a shove of 0.5 metres goes in steps of 0.3
    // and 0.2.
    const float step = std::min(shove, shoveSpeed * SecTime);
    shove -= step;
    return {0, 0, -side.forward * step};
}

vec3 Stagger::Knocked(float part, float SecTime) const
{
    if (blow == Blow::Blast)
        return BreakV3 * glm::mix(side.flight, flightsEnd, part) * SecTime;
    const vec3 way = blow == Blow::Throw ? BreakV3 : vec3(0, 0, -side.forward);
    // Squared, so he slows down early: halfway through the clip he has a quarter of the speed, 1.5
    // metres a second.
    return way * knockSpeed * (1 - part) * (1 - part) * SecTime;
}

vec3 Stagger::Flung(float part, float SecTime) const
{
    return BreakV3 * glm::mix(side.lastFlight, lastFlightsEnd, part) * SecTime;
}

/*
 * Smooths the speed and sets isStuck by it.
 */
#include "game/army/kinds/Pace.h"

static constexpr float slowest = 0.4f;
static constexpr float slowestAgain = 0.9f;

void Pace::Start(vec3 place, float speed)
{
    this->speed = speed;
    lastPlace = place;
    isStuck = false;
}

bool Pace::Watch(vec3 place, float SecTime)
{
    // Each tick counts for a tenth; SecTime must not be zero.
    speed = glm::mix(speed, distance(place, std::exchange(lastPlace, place)) / SecTime, 0.1f);
    // Once stuck, he must reach 0.9 to be free, so isStuck doesn't flicker.
    const bool isSlow = speed < (isStuck ? slowestAgain : slowest);
    return std::exchange(isStuck, isSlow) != isSlow;
}

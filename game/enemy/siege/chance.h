#pragma once

#include "engine/core/Random.h"

// A draw of the enemy's commander, in percent. It hits one time more often than it says.
inline bool chance(int percent)
{
    return engine::Random::game().range(0, 100) <= percent;
}

#pragma once

#include <cstdint>

#include "engine/core/Math.h"

// The coins are the player's at once, and fly from there to the hub's counter.
void payCoins(int64_t coins, engine::vec3 from);

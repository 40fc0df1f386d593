#pragma once

#include <cstdint>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// Shows coins that the player has already been given: they burst from a place and jingle into a sum on the
// same page, which gives way to each of them.
void flyCoins(int64_t coins, engine::vec3 from, engine::Object& sum);

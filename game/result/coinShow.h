#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// How a result shows coins that the player has already been given.

// "12.3K"
std::string shortCoins(int64_t coins);
// They burst from a place and jingle into a sum on the same page, which gives way to each of them.
void flyCoins(int64_t coins, engine::vec3 from, engine::Object& sum);

#pragma once

#include "engine/core/Math.h"

// What hints are written in beside white.
namespace hintColours {

constexpr engine::Colour red{1, 0.61f, 0.55f, 1};
constexpr engine::Colour green{65 / 255.0f, 234 / 255.0f, 105 / 255.0f, 1};
constexpr engine::Colour magenta{1, 0.6f, 0.92f, 1};

} // namespace hintColours

#pragma once

#include "engine/core/Math.h"

namespace engine {

// The colour of the outline around letters of that colour: ink, or paper around dark ones, which would
// otherwise drown in it.
Colour edgeColour(const Colour& letters);

} // namespace engine

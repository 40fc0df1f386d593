#pragma once

#include "engine/core/Math.h"

namespace engine {

// Draws the scene as the main camera sees it, into the framebuffer that is bound: colour, depth and stencil,
// size pixels from 0 0. Clears it first. How finely is said by Quality.
void drawWorld(glm::ivec2 size);
// Draws something of every kind there, so that the driver has its programs ready before anybody waits.
void rehearseWorld();

} // namespace engine

#pragma once

#include "engine/core/Math.h"

namespace engine {

// How a ground set is lit. Surfaces take their colour times sun or shade.
struct WorldLight
{
    vec3 sun{1.07f, 1.03f, 0.95f};
    vec3 shade{0.66f, 0.67f, 0.86f};
    // What far things fade into, and how far they do.
    vec3 haze{0.85f, 0.95f, 0.66f};
    float mostHaze = 0.6f;

    // Towards the sun: from the left, a little behind the camera.
    static vec3 direction() { return glm::normalize(vec3(-0.46f, 0.84f, -0.30f)); }
};

} // namespace engine

#pragma once

#include <array>
#include <optional>

#include "engine/core/Math.h"

namespace engine {

// A ball or a box on its way through one tick.
struct Sweep
{
    vec3 from{0};
    vec3 to{0};
    float radius = 0;
    // From the centre of a box to the middles of three of its sides.
    std::array<vec3, 3> axes{};

    bool isBox() const { return radius == 0; }
    Sweep end() const { return {to, to, radius, axes}; }
    // How far it reaches from its centre along a direction.
    float reach(vec3 direction) const;
};

// When the two begin to touch, from 0 to 1, if they do. A ball counts as slightly larger at the edges of
// a box.
std::optional<float> meet(const Sweep& a, const Sweep& b);

} // namespace engine

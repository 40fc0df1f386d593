#pragma once

#include <string_view>

#include <glm/glm.hpp>
#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtc/quaternion.hpp>

namespace engine {

using glm::mat4;
using glm::quat;
using glm::vec2;
using glm::vec3;
using glm::vec4;

// Red, green, blue and alpha from 0 to 1.
using Colour = vec4;

constexpr Colour white{1, 1, 1, 1};

// Reads "#RRGGBB" or "#RRGGBBAA"; anything else gives nothing.
bool parseColour(std::string_view text, Colour& colour);

// The world is left-handed and angles are degrees: roll is applied first, then pitch, then yaw.
// Yaw 0 faces +z, positive pitch tips the top forward.
quat fromAngles(vec3 pitchYawRoll);
vec3 toAngles(const quat& rotation);

struct Box2
{
    vec2 min{0};
    vec2 max{0};

    vec2 size() const { return max - min; }
    vec2 centre() const { return (min + max) * 0.5f; }
    bool contains(vec2 p) const { return p.x >= min.x && p.y >= min.y && p.x <= max.x && p.y <= max.y; }
};

} // namespace engine

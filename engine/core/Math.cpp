/*
 * Turns colour texts into numbers, and angles into rotations and back.
 */
#include "engine/core/Math.h"

namespace engine {

static int hexDigit(char c)
{
    if (c >= '0' && c <= '9')
        return c - '0';
    if (c >= 'a' && c <= 'f')
        return c - 'a' + 10;
    if (c >= 'A' && c <= 'F')
        return c - 'A' + 10;
    return -1;
}

bool parseColour(std::string_view text, Colour& colour)
{
    if ((text.size() != 7 && text.size() != 9) || text[0] != '#')
        return false;

    // Starting from white leaves alpha at 1 when the text has only six digits: "#FF8000" sets red,
    // green and blue to 1, 128/255 and 0.
    Colour result = white;
    for (size_t i = 1; i < text.size(); i += 2) {
        const int high = hexDigit(text[i]);
        const int low = hexDigit(text[i + 1]);
        if (high < 0 || low < 0)
            return false;
        result[int(i / 2)] = float(high * 16 + low) / 255.0f;
    }
    // Written only now, so that a bad digit leaves the caller's colour untouched.
    colour = result;
    return true;
}

quat fromAngles(vec3 angles)
{
    const vec3 r = glm::radians(angles);
    return glm::angleAxis(r.y, vec3(0, 1, 0)) * glm::angleAxis(r.x, vec3(1, 0, 0)) *
           glm::angleAxis(r.z, vec3(0, 0, 1));
}

vec3 toAngles(const quat& rotation)
{
    const glm::mat3 m = glm::mat3_cast(rotation);
    // Rounding can carry the element slightly past 1, where asin would give NaN.
    const float pitch = std::asin(std::clamp(-m[2][1], -1.0f, 1.0f));

    // Looking straight up or down, yaw and roll turn about the same axis: all of it counts as yaw.
    if (std::abs(m[2][1]) > 0.99999f)
        return glm::degrees(vec3(pitch, std::atan2(-m[0][2], m[0][0]), 0));
    return glm::degrees(vec3(pitch, std::atan2(m[2][0], m[2][2]), std::atan2(m[0][1], m[1][1])));
}

} // namespace engine

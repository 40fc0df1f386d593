/*
 * Expresses an object's pivot and axes in canvas units, y down from the top left corner, and
 * solves the same equations backwards for toOwn.
 */
#include "engine/gui/Placement.h"

#include "engine/scene/Object.h"

namespace engine {

static float cross(vec2 a, vec2 b)
{
    return a.x * b.y - a.y * b.x;
}

// The factors that make v of two other vectors.
static vec2 solve(vec2 v, vec2 a, vec2 b)
{
    const float area = cross(a, b);
    return area == 0 ? vec2(0) : vec2(cross(v, b), cross(a, v)) / area;
}

Placement::Placement(const Object& canvas, const Object& object)
{
    const mat4& base = canvas.toWorld();
    const mat4& own = object.toWorld();
    const auto seen = [&](vec2 v) { return solve(v, vec2(base[0]), vec2(base[1])) * vec2(1, -1); };
    const Box2 box = canvas.box();
    // Moves the origin to the corner: in a centred canvas of 100 by 60, its middle becomes (50,
    // 30).
    pivot = seen(vec2(own[3]) - vec2(base[3])) + vec2(-box.min.x, box.max.y);
    right = seen(vec2(own[0]));
    up = seen(vec2(own[1]));
}

vec2 Placement::toOwn(vec2 point) const
{
    return solve(point - pivot, right, up);
}

} // namespace engine

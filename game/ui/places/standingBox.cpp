/*
 * Turns an object's box into an upright one on the canvas, and compares such boxes.
 */
#include "game/ui/places/standingBox.h"

#include "engine/gui/Canvas.h"
#include "engine/scene/Object.h"

Box2 standingBox(const Object& object)
{
    const Box2 own = object.box();
    // Inside out, so the first corner replaces both ends.
    Box2 result{vec2(std::numeric_limits<float>::max()), vec2(std::numeric_limits<float>::lowest())};
    // Turned, any of the four corners may lie outermost.
    for (const vec2 corner : {own.min, vec2(own.min.x, own.max.y), own.max, vec2(own.max.x, own.min.y)}) {
        const vec3 place = object.position() + object.rotation() * vec3(corner, 0);
        const vec2 point = Canvas::get().fromLocal(*object.parent(), vec2(place));
        result = {glm::min(result.min, point), glm::max(result.max, point)};
    }
    return result;
}

bool touch(const Box2& a, const Box2& b)
{
    // Inclusive: boxes that share just an edge touch.
    return a.min.x <= b.max.x && b.min.x <= a.max.x && a.min.y <= b.max.y && b.min.y <= a.max.y;
}

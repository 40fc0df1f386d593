#pragma once

#include "engine/core/Math.h"

namespace engine {

class Object;

// Where an object's own space, y up from its pivot, lies on its canvas.
class Placement
{
public:
    Placement(const Object& canvas, const Object& object);

    vec2 toCanvas(vec2 own) const { return pivot + right * own.x + up * own.y; }
    // Nothing sensible for an object without an area.
    vec2 toOwn(vec2 point) const;

private:
    vec2 pivot;
    vec2 right;
    vec2 up;
};

} // namespace engine

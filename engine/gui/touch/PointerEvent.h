#pragma once

#include "engine/core/Math.h"

namespace engine {

class Object;

// Something the player's finger, or the mouse, did to an object of a canvas.
struct PointerEvent
{
    enum Kind
    {
        // Go to the object under the pointer and to everything above it, also during a drag.
        Enter,
        Exit,
        // Go to the innermost object that handles them. Up reaches the object that got Down, wherever the
        // finger leaves.
        Down,
        Up,
        Click,
        // A touch that may become a drag. Drags go on reaching the object where they began.
        PotentialDrag,
        BeginDrag,
        Drag,
        EndDrag,
        Wheel,
    };
    static constexpr int kinds = Wheel + 1;

    Kind kind;
    // Canvas units from the upper left corner, y down, as for Input.
    vec2 point{0};
    vec2 pressPoint{0};
    // Since the last tick.
    vec2 moved{0};
    float wheel = 0;
    // Whose handler is called.
    Object* object = nullptr;
};

} // namespace engine

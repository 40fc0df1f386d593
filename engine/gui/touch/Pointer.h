#pragma once

#include <vector>

#include "engine/core/Handle.h"
#include "engine/gui/touch/PointerEvent.h"

namespace engine {

// Turns what the player's finger does into events for the objects of the canvas.
class Pointer
{
public:
    static Pointer& get();

    // The start of a tick, right after Input.
    void step();

    // What a tap there would click.
    static Object* clickableAt(vec2 point);

private:
    void press();
    void move();
    void release();
    void hover(Object* object);
    void send(Object* object, PointerEvent::Kind kind);

    vec2 point{0};
    vec2 lastPoint{0};
    vec2 pressPoint{0};
    // The object under the finger and all above it, innermost first.
    std::vector<Handle<Object>> hovered;
    Handle<Object> pressed;
    Handle<Object> clickable;
    Handle<Object> draggable;
    bool dragging = false;
};

} // namespace engine

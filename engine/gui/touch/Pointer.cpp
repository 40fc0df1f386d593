/*
 * Each tick, the state of Input becomes events for objects on the canvas. A press chooses the
 * objects that the rest of the touch belongs to; moving and releasing use these and don't choose
 * again, while hovering follows whatever is under the finger. All events leave through send, which
 * skips missing and inactive objects.
 */
#include "engine/gui/touch/Pointer.h"

#include "engine/core/Log.h"
#include "engine/gui/GuiPart.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "engine/scene/Object.h"

namespace engine {

// A finger that moved further than this drags.
static constexpr float dragDistance = 12;

static GuiPart* handlerIn(const Component& component, PointerEvent::Kind kind)
{
    // A disabled component handles nothing, so the search goes on to other components and parents.
    GuiPart* part = component.isEnabled() ? const_cast<Component&>(component).onCanvas() : nullptr;
    return part && part->handles(kind) ? part : nullptr;
}

static bool canHandle(const Object& object, PointerEvent::Kind kind)
{
    for (const auto& component : object.allComponents())
        if (handlerIn(*component, kind))
            return true;
    return false;
}

// The innermost object that handles it, from this one up.
static Object* handlerOf(Object* object, PointerEvent::Kind kind)
{
    while (object && !canHandle(*object, kind))
        object = object->parent();
    return object;
}

Pointer& Pointer::get()
{
    static Pointer pointer;
    return pointer;
}

Object* Pointer::clickableAt(vec2 point)
{
    return handlerOf(sight::touched(point), PointerEvent::Click);
}

void Pointer::step()
{
    const Input& input = Input::get();
    // Must come before the new point is read, as events report the difference between the two.
    lastPoint = point;
    point = input.pointer();

    // A press and a release within one tick run one after the other, so a quick tap still clicks.
    // Without a press, the last movement is passed on before the release ends the drag.
    if (input.wasPressed())
        press();
    else if (input.isDown() || input.wasReleased())
        move();
    if (input.wasReleased())
        release();
    if (input.wheel() != 0)
        send(handlerOf(sight::touched(point), PointerEvent::Wheel), PointerEvent::Wheel);
}

void Pointer::send(Object* object, PointerEvent::Kind kind)
{
    if (!object || !object->isActive())
        return;
    const PointerEvent event{kind, point, pressPoint, point - lastPoint, Input::get().wheel(), object};
    // Handlers may give the object more components.
    for (size_t i = 0; i < object->allComponents().size(); ++i)
        if (GuiPart* part = handlerIn(*object->allComponents()[i], kind))
            log::guarded(object->path().c_str(), [&] { part->handle(event); });
}

void Pointer::hover(Object* object)
{
    std::vector<Handle<Object>> now;
    for (; object; object = object->parent())
        now.push_back(object);
    std::vector<Handle<Object>> before;
    // The new list is in place before any handler runs. From one button to its neighbour in the
    // same panel, the first gets Exit, then the second Enter, and the panel gets nothing.
    before.swap(hovered);
    hovered = now;

    const auto isIn = [](const auto& list, const Handle<Object>& object) {
        return std::find(list.begin(), list.end(), object) != list.end();
    };
    for (const Handle<Object>& left : before)
        if (!isIn(now, left))
            send(left.get(), PointerEvent::Exit);
    for (const Handle<Object>& entered : now)
        if (!isIn(before, entered))
            send(entered.get(), PointerEvent::Enter);
}

void Pointer::press()
{
    // Makes the movement of this tick 0, since a new touch may begin far from the last one.
    lastPoint = pressPoint = point;
    dragging = false;
    Object* const object = sight::touched(point);
    hover(object);

    clickable = handlerOf(object, PointerEvent::Click);
    draggable = handlerOf(object, PointerEvent::Drag);
    pressed = handlerOf(object, PointerEvent::Down);
    // Without a handler for Down, the object is still remembered, so that Up finds it at the
    // release.
    if (!pressed)
        pressed = clickable ? clickable : Handle<Object>(handlerOf(object, PointerEvent::Up));
    send(pressed.get(), PointerEvent::Down);
    send(handlerOf(object, PointerEvent::PotentialDrag), PointerEvent::PotentialDrag);
}

void Pointer::move()
{
    // During a drag the hovering is updated even for a still finger, because objects may move
    // beneath it.
    if (point == lastPoint && !dragging)
        return;
    hover(sight::touched(point));

    // Measured from where the touch began: 8 across and 8 down is 11.3 and no drag yet, 9 and 9 is
    // 12.7 and starts one.
    if (!dragging && draggable && glm::distance(point, pressPoint) > dragDistance) {
        dragging = true;
        // A list that begins to move takes the touch away from the button on which it began.
        if (draggable != pressed) {
            // Clearing both afterwards keeps release from sending a second Up or a Click.
            send(pressed.get(), PointerEvent::Up);
            pressed = clickable = nullptr;
        }
        send(draggable.get(), PointerEvent::BeginDrag);
    }
    if (dragging && point != lastPoint)
        send(draggable.get(), PointerEvent::Drag);
}

void Pointer::release()
{
    // Looked up before Up is sent, whose handlers may change what lies under the finger. A
    // cancelled touch gets no Click, but still Up and EndDrag.
    const Handle<Object> clicked = Input::get().wasCancelled() ? nullptr : clickableAt(point);
    send(pressed.get(), PointerEvent::Up);
    // Only the object where the touch began can be clicked; leaving it and coming back is allowed.
    if (clickable && clicked == clickable)
        send(clickable.get(), PointerEvent::Click);
    if (dragging)
        send(draggable.get(), PointerEvent::EndDrag);
    // A finger that has left the screen is nowhere.
    hover(nullptr);
    dragging = false;
    pressed = clickable = draggable = nullptr;
}

} // namespace engine

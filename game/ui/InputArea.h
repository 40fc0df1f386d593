#pragma once

#include <functional>
#include <string_view>

class UIBase;

namespace engine {
class Object;
struct PointerEvent;
} // namespace engine

// Ties what the player's finger does to an object to a function. Each function takes the place of the one
// that the object had for the same; an empty one ends it. A button that is switched off stays silent.
class InputArea
{
public:
    using Callback = std::function<void()>;
    using DragCallback = std::function<void(const engine::PointerEvent&)>;

    // Clicks are ignored while a video is on its way: whatever that was asked for is still there when a slow
    // host rewards it.
    static void AttachGUIOnClick(engine::Object& obj, Callback cb);
    static void AttachGUIOnDown(engine::Object& obj, Callback cb);
    static void AttachGUIOnUp(engine::Object& obj, Callback cb);
    static void AttachGUIOnExit(engine::Object& obj, Callback cb);
    static void AttachGUIOnBeginDrag(engine::Object& obj, DragCallback cb);
    static void AttachGUIOnDrag(engine::Object& obj, DragCallback cb);
    static void AttachGUIOnEndDrag(engine::Object& obj, DragCallback cb);

    // A button of a panel, which ignores clicks while the panel is locked.
    static void AttachGUIOnClick(UIBase& panel, std::string_view path, Callback cb);
};

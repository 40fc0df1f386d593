/*
 * Wraps callbacks in the checks that decide whether a touch counts, and hands them to the object's
 * PointerRelay. The public methods end in the static attach functions, which test the button.
 * Clicks add a test for a pending video, and those on a panel one for its lock.
 */
#include "game/ui/InputArea.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/touch/PointerRelay.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/UIBase.h"

static void attach(Object& obj, PointerEvent::Kind kind, InputArea::DragCallback cb)
{
    // An empty function is passed on as empty, since a wrapper around it would count as a handler
    // and fail when called.
    if (!cb)
        return PointerRelay::of(obj).set(kind, {});
    PointerRelay::of(obj).set(kind, [cb = std::move(cb)](const PointerEvent& event) {
        // Looked up at each event, so switching the button off later works without attaching
        // again. Objects without a Button always pass.
        const Button* const button = event.object->component<Button>();
        if (!button || button->isInteractable())
            cb(event);
    });
}

static void attach(Object& obj, PointerEvent::Kind kind, const InputArea::Callback& cb)
{
    const InputArea::DragCallback call = [cb](const PointerEvent&) { cb(); };
    // The lambda in call is never empty, so cb itself has to be tested for the case that ends a
    // callback.
    attach(obj, kind, cb ? call : nullptr);
}

void InputArea::AttachGUIOnClick(Object& obj, Callback cb)
{
    // Passed on before the wrapping below, which would hide that cb is empty.
    if (!cb)
        return attach(obj, PointerEvent::Click, cb);
    attach(obj, PointerEvent::Click, [cb = std::move(cb)] {
        // Asked at the moment of the click, not when the callback is attached.
        if (!SDKManager::IsVideoPending())
            cb();
    });
}

// Unlike a click, this goes straight to attach, so a pending video doesn't silence it.
void InputArea::AttachGUIOnDown(Object& obj, Callback cb)
{
    attach(obj, PointerEvent::Down, std::move(cb));
}

void InputArea::AttachGUIOnUp(Object& obj, Callback cb)
{
    attach(obj, PointerEvent::Up, std::move(cb));
}

void InputArea::AttachGUIOnExit(Object& obj, Callback cb)
{
    attach(obj, PointerEvent::Exit, std::move(cb));
}

void InputArea::AttachGUIOnBeginDrag(Object& obj, DragCallback cb)
{
    attach(obj, PointerEvent::BeginDrag, std::move(cb));
}

void InputArea::AttachGUIOnDrag(Object& obj, DragCallback cb)
{
    attach(obj, PointerEvent::Drag, std::move(cb));
}

void InputArea::AttachGUIOnEndDrag(Object& obj, DragCallback cb)
{
    attach(obj, PointerEvent::EndDrag, std::move(cb));
}

void InputArea::AttachGUIOnClick(UIBase& panel, std::string_view path, Callback cb)
{
    // The panel is held by reference, so it has to outlive the handler on its button.
    AttachGUIOnClick(panel.resource->get(path), [&panel, cb = std::move(cb)] {
        if (!panel.CheckIsLock())
            cb();
    });
}

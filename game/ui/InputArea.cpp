#include "game/ui/InputArea.h"

#include "engine/gui/Button.h"
#include "engine/gui/PointerRelay.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/UIBase.h"

static void attach(Object& obj, PointerEvent::Kind kind, InputArea::Callback cb)
{
    PointerRelay::of(obj).set(kind, [cb = std::move(cb)](const PointerEvent& event) {
        const Button* const button = event.object->component<Button>();
        if (!button || button->isInteractable())
            cb();
    });
}

void InputArea::AttachGUIOnClick(Object& obj, Callback cb)
{
    attach(obj, PointerEvent::Click, std::move(cb));
}

void InputArea::AttachGUIOnDown(Object& obj, Callback cb)
{
    attach(obj, PointerEvent::Down, std::move(cb));
}

void InputArea::AttachGUIOnUp(Object& obj, Callback cb)
{
    attach(obj, PointerEvent::Up, std::move(cb));
}

void InputArea::AttachGUIOnClick(UIBase& panel, std::string_view path, Callback cb)
{
    AttachGUIOnClick(panel.resource->get(path), [&panel, cb = std::move(cb)] {
        if (!panel.CheckIsLock() && !SDKManager::IsVideoPending())
            cb();
    });
}

/*
 * Tracks whether a button is held and since when, and works out from the real time how far its
 * face is down. Pointer events go through press, which stamps each change; prepare turns the depth
 * into the painter's sink once per drawing.
 */
#include "engine/gui/controls/Button.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Clock.h"
#include "engine/core/Ease.h"
#include "engine/gui/Painter.h"

namespace engine {

static constexpr float travel = 6;
static constexpr float downSeconds = 0.06f;
static constexpr float upSeconds = 0.12f;

void Button::setInteractable(bool on)
{
    interactable = on;
    // A button locked under the finger comes up again, since its Up event will be ignored.
    if (!on)
        press(false);
}

void Button::read(const pugi::xml_node& node)
{
    interactable = attribute::flag(node, "enabled", true);
}

void Button::deactivated()
{
    pressed = false;
    // A negative time means no animation, so the button is at rest when it comes back.
    changedAt = -1;
}

bool Button::handles(PointerEvent::Kind kind) const
{
    return kind == PointerEvent::Down || kind == PointerEvent::Up || kind == PointerEvent::Click;
}

void Button::handle(const PointerEvent& event)
{
    if (!interactable)
        return;
    if (event.kind != PointerEvent::Click) {
        press(event.kind == PointerEvent::Down);
        return;
    }
    // A listener may add others, which wait for the next click.
    const auto current = listeners;
    for (const auto& listener : current)
        listener();
}

void Button::press(bool on)
{
    // Without this a repeated event would start the animation again.
    if (on == pressed)
        return;
    pressed = on;
    changedAt = Clock::get().real();
}

float Button::depth() const
{
    if (changedAt < 0)
        return 0;
    const float seconds = float(Clock::get().real() - changedAt);
    if (pressed)
        return ease(Ease::OutQuad, seconds / downSeconds);
    // OutBack overshoots its goal, so the face rises slightly above its rest before it settles.
    return 1 - ease(Ease::OutBack, seconds / upSeconds);
}

void Button::prepare(Painter& painter)
{
    painter.sink = travel * depth();
    if (!interactable)
        painter.branch.look = Painter::Look::Grey;
}

} // namespace engine

/*
 * Scrolls a content along its main axis and, where allowed, across it, with ends that are open,
 * elastic or hard. Everything is computed per axis from the boxes of the content and its parent;
 * allowed holds the rule for the ends, and dragging, coasting and the wheel all ask it. Only the
 * main axis has a speed: lateUpdate measures it during a drag and passes it to coast afterwards.
 * Listeners hear of a new position at the end of that update, whatever caused it.
 */
#include "engine/gui/controls/ScrollView.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Clock.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Painter.h"
#include "engine/scene/Object.h"

namespace engine {

static constexpr float tick = float(Clock::tick);
static constexpr float slowest = 1;
static constexpr float wheelStep = 120;

// How far the content follows a finger that has left its end by that much: ever less.
static float stretch(float distance, float view)
{
    // The sign is kept and the result stays below one view: with a view of 200, a pull of -200
    // gives about -71.
    return (1 - 1 / (std::abs(distance) * 0.55f / view + 1)) * view * (distance < 0 ? -1.0f : 1.0f);
}

// A critically damped spring.
static float spring(float from, float to, float& speed, float seconds)
{
    if (seconds <= 0) {
        speed = 0;
        return to;
    }
    const float rate = 2 / seconds;
    const float x = rate * tick;
    // Stands in for exp(-x). With 0.1 seconds the rate is 20, and x is 20 ticks' worth of seconds.
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float way = from - to;
    const float push = (speed + rate * way) * tick;
    speed = (speed - rate * push) * decay;
    const float result = to + (way + push) * decay;
    // Compares the side the content came from with the side it is on now; equal to the target from
    // above also counts as arrived.
    const bool isPast = (way < 0) == (result > to);
    if (isPast)
        speed = 0;
    return isPast ? to : result;
}

void ScrollView::read(const pugi::xml_node& node)
{
    way = attribute::choice(node, "way", {{"vertical", Way::Vertical}, {"horizontal", Way::Horizontal}}, way);
    movesAcross = attribute::flag(node, "across", movesAcross);
    movementType = attribute::choice(node, "ends",
                                     {{"open", MovementType::Unrestricted},
                                      {"elastic", MovementType::Elastic},
                                      {"hard", MovementType::Clamped}},
                                     movementType);
}

void ScrollView::setEnabled(bool on)
{
    Behaviour::setEnabled(on);
    if (!on)
        halt();
}

void ScrollView::halt()
{
    dragging = false;
    speed = 0;
}

Object* ScrollView::content() const
{
    Object* direct = object().find("Content");
    return direct ? direct : object().find("Viewport/Content");
}

float ScrollView::scrolled(Way axis) const
{
    const Object* moving = content();
    if (!moving)
        return 0;
    const Box2 view = moving->parent()->box();
    const Box2 box = moving->box();
    const vec2 place(moving->position());
    if (axis == Way::Vertical)
        return place.y + box.max.y * moving->scale().y - view.max.y;
    // How far the content's left edge lies to the left of the view's.
    return view.min.x - place.x - box.min.x * moving->scale().x;
}

float ScrollView::end(Way axis) const
{
    const Object* moving = content();
    if (!moving)
        return 0;
    return std::max(0.0f, along(axis, moving->size() * vec2(moving->scale()) - moving->parent()->size()));
}

float ScrollView::allowed(Way axis, float distance) const
{
    // Open ends return the distance unchanged, so coast finds nothing to spring back from.
    return movementType == MovementType::Unrestricted ? distance : std::clamp(distance, 0.0f, end(axis));
}

void ScrollView::scrollTo(Way axis, float distance)
{
    const float step = distance - scrolled(axis);
    Object* moving = content();
    if (moving && step != 0)
        moving->setPosition(moving->position() +
                            (axis == Way::Vertical ? vec3(0, step, 0) : vec3(-step, 0, 0)));
}

float ScrollView::positionAlong(Way axis) const
{
    // Not limited to 0 to 1: a content pulled beyond an end gives values outside.
    const float part = end(axis) > 0 ? scrolled(axis) / end(axis) : 0;
    return axis == Way::Vertical ? 1 - part : part;
}

void ScrollView::setPositionAlong(Way axis, float part)
{
    // The speed belongs to the main axis, so a jump across it leaves a glide running.
    if (axis == way)
        speed = 0;
    scrollTo(axis, (axis == Way::Vertical ? 1 - part : part) * end(axis));
}

float ScrollView::seenPart(Way axis) const
{
    const float view = content() ? along(axis, content()->parent()->size()) : 0;
    // A view of 100 on a content of 400 sees 0.25 of it. Pulled 20 beyond an end, it sees 80 of
    // 400, or 0.2. Without a content the answer is 1.
    const float beyond = std::abs(scrolled(axis) - allowed(axis, scrolled(axis)));
    return view > 0 ? std::max(view - beyond, 0.0f) / (view + end(axis)) : 1;
}

void ScrollView::lateUpdate(float)
{
    if (dragging) {
        const float now = scrolled(way);
        const float fingerSpeed = (now - lastScrolled) / tick;
        // Half old and half new: at a steady 600 with a glide of 1, the speed goes 300, 450, 525.
        speed = (speed + fingerSpeed * glide) / 2;
        lastScrolled = now;
    } else {
        coast();
    }
    // Comes last, so that the listener gets the position after this tick's movement.
    if (onValueChanged)
        tellPosition();
}

void ScrollView::coast()
{
    const float now = scrolled(way);
    const float inside = allowed(way, now);
    if (now == inside && speed == 0)
        return;
    float next = now;
    if (now != inside) {
        next = spring(now, inside, speed, elasticity);
    } else {
        // The power makes decelerationRate the part of the speed left after a whole second,
        // however long a tick is.
        speed *= std::pow(decelerationRate, tick);
        next += speed * tick;
    }
    // Ends the endless tail of both motions; the last 0.1 of a unit is closed in one step.
    if (std::abs(speed) < slowest) {
        speed = 0;
        next = std::abs(next - inside) < 0.1f ? inside : next;
    }
    // Hard ends cut off a glide that would overshoot. The speed then fades while the content
    // stands at the end.
    scrollTo(way, movementType == MovementType::Clamped ? allowed(way, next) : next);
}

void ScrollView::tellPosition()
{
    const vec2 now(positionAlong(Way::Horizontal), positionAlong(Way::Vertical));
    // Stored before the call, so the same position is told once.
    if (std::exchange(toldPosition, now) != now)
        onValueChanged(now);
}

void ScrollView::prepare(Painter& painter)
{
    painter.clipTo(object().box());
}

bool ScrollView::admitsTouch(vec2 point) const
{
    return object().box().contains(point);
}

bool ScrollView::handles(PointerEvent::Kind kind) const
{
    // Kinds from PotentialDrag on, by their order in the enum. Without a content they are refused,
    // as follow uses it unchecked.
    return kind >= PointerEvent::PotentialDrag && content();
}

// Grows when the content should move on.
vec2 ScrollView::finger(const PointerEvent& event) const
{
    // Content moves on to the left but upwards, so x is turned round to make both axes grow alike.
    return Canvas::get().toLocal(object(), event.point) * vec2(-1, 1);
}

void ScrollView::follow(Way axis, vec2 fingerNow)
{
    // Reckoned from the start of the drag, not from the last event, so that the stretch is not
    // applied again to a distance already stretched.
    const float distance = along(axis, startScrolled + fingerNow - startFinger);
    const float inside = allowed(axis, distance);
    // Zero for open ends, where nothing lies beyond, and for hard ones, where the content stops at
    // the limit.
    const float beyond = movementType == MovementType::Elastic ? distance - inside : 0;
    scrollTo(axis, inside + stretch(beyond, along(axis, content()->parent()->size())));
}

void ScrollView::handle(const PointerEvent& event)
{
    switch (event.kind) {
    case PointerEvent::PotentialDrag:
        // A touch stops a glide even if no drag follows.
        speed = 0;
        break;
    case PointerEvent::BeginDrag:
        dragging = true;
        startFinger = finger(event);
        startScrolled = {scrolled(Way::Horizontal), scrolled(Way::Vertical)};
        // Gives the first tick of the drag a starting point for measuring the speed.
        lastScrolled = scrolled(way);
        break;
    case PointerEvent::Drag:
        for (const Way axis : {Way::Horizontal, Way::Vertical})
            if (dragging && moves(axis))
                follow(axis, finger(event));
        break;
    case PointerEvent::EndDrag:
        // The speed stays as it is; coast goes on with it from the next lateUpdate.
        dragging = false;
        break;
    case PointerEvent::Wheel:
        speed = 0;
        // With open ends the wheel may go beyond them; otherwise it stops there without a stretch.
        scrollTo(way, allowed(way, scrolled(way) - event.wheel * wheelStep * scrollSensitivity));
        break;
    default:
        break;
    }
}

} // namespace engine

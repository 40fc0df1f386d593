/*
 * Scrolls a content along one axis by moving its object within its parent. Distances count from
 * the beginning of the content: scrolled measures the present one from the two boxes, end gives
 * the largest, and scrollTo applies a new one, so the object's position is the only record of
 * where the view stands. Drag events place the content directly while lateUpdate measures its
 * speed; once the drag is over, lateUpdate uses that speed to glide, or springs back from beyond
 * an end.
 */
#include "engine/gui/ScrollView.h"

#include "engine/assets/Attributes.h"
#include "engine/core/Clock.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Painter.h"
#include "engine/scene/Object.h"

namespace engine {

static constexpr float tick = float(Clock::tick);
// The part of its speed that a gliding content has left after a second.
static constexpr float speedKept = 0.135f;
static constexpr float slowest = 1;
static constexpr float wheelStep = 120;

// How far the content follows a finger that has left its end by that much: ever less.
static float stretch(float distance, float view)
{
    // Approaches one view length but never reaches it: with a view of 100, a pull of 100 moves the
    // content by about 35.
    return (1 - 1 / (std::abs(distance) * 0.55f / view + 1)) * view * (distance < 0 ? -1.0f : 1.0f);
}

// A critically damped spring.
static float spring(float from, float to, float& speed, float seconds)
{
    // Also keeps the division below from meeting a zero.
    if (seconds <= 0) {
        speed = 0;
        return to;
    }
    const float rate = 2 / seconds;
    const float x = rate * tick;
    // Approximates exp(-x), which keeps the spring stable even when it is short compared with a
    // tick.
    const float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    const float way = from - to;
    const float push = (speed + rate * way) * tick;
    speed = (speed - rate * push) * decay;
    const float result = to + (way + push) * decay;
    // Reaching or crossing the target ends the motion there, so the spring does not swing to the
    // other side.
    const bool isPast = (way < 0) == (result > to);
    if (isPast)
        speed = 0;
    return isPast ? to : result;
}

void ScrollView::read(const pugi::xml_node& node)
{
    way = attribute::choice(node, "way", {{"vertical", Way::Vertical}, {"horizontal", Way::Horizontal}}, way);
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

float ScrollView::scrolled() const
{
    const Object* moving = content();
    if (!moving)
        return 0;
    const Box2 view = moving->parent()->box();
    const Box2 box = moving->box();
    const vec2 place(moving->position());
    // The content's top edge above that of the view. With the view's top at 100, a content at 0
    // whose box reaches up to 150 is scrolled by 50.
    if (way == Way::Vertical)
        return place.y + box.max.y * moving->scale().y - view.max.y;
    return view.min.x - place.x - box.min.x * moving->scale().x;
}

float ScrollView::end() const
{
    const Object* moving = content();
    if (!moving)
        return 0;
    // A content of 300 in a view of 200 can move by 100; one that fits cannot move at all.
    const vec2 spare = moving->size() * vec2(moving->scale()) - moving->parent()->size();
    return std::max(0.0f, way == Way::Vertical ? spare.y : spare.x);
}

void ScrollView::scrollTo(float distance)
{
    // Moves by the difference, so the other coordinates stay as they are.
    const float step = distance - scrolled();
    Object* moving = content();
    if (moving && step != 0)
        moving->setPosition(moving->position() +
                            (way == Way::Vertical ? vec3(0, step, 0) : vec3(-step, 0, 0)));
}

float ScrollView::position() const
{
    // A content that fits counts as standing at its beginning, which avoids a division by zero.
    const float part = end() > 0 ? scrolled() / end() : 0;
    return way == Way::Vertical ? 1 - part : part;
}

void ScrollView::setPosition(float part)
{
    speed = 0;
    scrollTo((way == Way::Vertical ? 1 - part : part) * end());
}

void ScrollView::lateUpdate(float)
{
    const float now = scrolled();
    if (dragging) {
        const float fingerSpeed = (now - lastScrolled) / tick;
        // Averaging smooths a jerky finger. Once it rests, the speed halves with each tick, so a
        // pause before letting go leaves hardly any glide.
        speed = (speed + fingerSpeed * glide) / 2;
        lastScrolled = now;
        return;
    }

    const float inside = std::clamp(now, 0.0f, end());
    if (now == inside && speed == 0)
        return;
    float next = now;
    if (now != inside) {
        next = spring(now, inside, speed, elasticity);
    } else {
        speed *= std::pow(speedKept, tick);
        // May carry the content past its end; the next tick then springs it back, starting with
        // the speed it still has.
        next += speed * tick;
    }
    if (std::abs(speed) < slowest) {
        speed = 0;
        next = std::abs(next - inside) < 0.1f ? inside : next;
    }
    scrollTo(next);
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
    // Relies on the order of the enum: PotentialDrag and the kinds after it. The check for content
    // is also what lets follow use it without a test.
    return kind >= PointerEvent::PotentialDrag && content();
}

// Grows when the content should move on.
float ScrollView::finger(const PointerEvent& event) const
{
    // Measured in the space of the view, which stays put, not in that of the content, which moves
    // with the finger.
    const vec2 place = Canvas::get().toLocal(object(), event.point);
    return way == Way::Vertical ? place.y : -place.x;
}

void ScrollView::follow(float distance)
{
    const float inside = std::clamp(distance, 0.0f, end());
    const vec2 view = content()->parent()->size();
    scrollTo(inside + stretch(distance - inside, way == Way::Vertical ? view.y : view.x));
}

void ScrollView::handle(const PointerEvent& event)
{
    switch (event.kind) {
    case PointerEvent::PotentialDrag:
        speed = 0;
        break;
    case PointerEvent::BeginDrag:
        dragging = true;
        startFinger = finger(event);
        // Both start equal, so that the first tick of the drag does not measure a jump.
        startScrolled = lastScrolled = scrolled();
        break;
    case PointerEvent::Drag:
        // After halt has broken off a drag, its remaining events do nothing until another one
        // begins.
        if (dragging)
            follow(startScrolled + finger(event) - startFinger);
        break;
    case PointerEvent::EndDrag:
        dragging = false;
        break;
    case PointerEvent::Wheel:
        speed = 0;
        // A positive wheel value goes back towards the beginning, and the ends are hard here.
        scrollTo(std::clamp(scrolled() - event.wheel * wheelStep, 0.0f, end()));
        break;
    default:
        break;
    }
}

} // namespace engine

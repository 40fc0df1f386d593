/*
 * Turns paths and coordinates into pointer input and lets ticks pass in between, so that the game
 * can react. Each touch goes through press and release. Between them finger holds the place on the
 * canvas and pressed the path of what lay there, which becomes the answer. obey watches a glove on
 * the screen and does what it shows, as a tap or a drag.
 */
#include "game/main/script/ScriptHand.h"

#include <cstdio>
#include <stdexcept>

#include "engine/gui/Canvas.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "engine/platform/Screen.h"
#include "game/app/panels/ABUIManagerDepend.h"

// A short tap of a finger, in ticks.
static constexpr int tapTicks = 4;
// A glove that stands for so long means a tap. One that leaps so far in a tick begins its drag anew.
static constexpr int restTicks = 20;
static constexpr float leap = 150;

Object* ScriptHand::find(const std::string& path)
{
    const size_t colon = path.find(':');
    if (colon == std::string::npos)
        return World::get().find(path);

    // "Shop:Buy" looks for Buy inside the panel Shop. A known panel that GetUI doesn't give is
    // just not found, so a script can wait for it; an unknown name fails at once.
    const ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    const std::string name = path.substr(0, colon);
    if (const auto* panel = panels.GetUI<UIBase>(name))
        return panel->resource->find(path.substr(colon + 1));
    if (!panels.Exists(name))
        throw std::runtime_error("there is no panel " + name);
    return nullptr;
}

bool ScriptHand::isShown(const std::string& path)
{
    const Object* const object = find(path);
    return object && place(*object);
}

Object& ScriptHand::get(const std::string& path)
{
    if (Object* object = find(path))
        return *object;
    throw std::runtime_error(path + " does not exist");
}

std::optional<vec2> ScriptHand::place(const Object& object)
{
    if (object.hasAnchors())
        return sight::centre(object);
    if (!object.isActive())
        return {};

    // An object without anchors stands in the world, so its place is carried over to the canvas
    // and counts only within the screen.
    const vec2 point = Canvas::get().fromWorld(object.worldPosition());
    const Box2 screen{vec2(0), Screen::get().canvasSize()};
    return screen.contains(point) ? std::optional(point) : std::nullopt;
}

vec2 ScriptHand::point(const std::string& target) const
{
    // With the finger at 100,200 the target "+30,-10" means 130,190. Numbers must fill the whole
    // text; anything else is looked up as a path.
    const bool isOffset = target.starts_with('+');
    const std::string numbers = target.substr(isOffset);
    vec2 at(0);
    int used = 0;
    if (std::sscanf(numbers.c_str(), "%f,%f%n", &at.x, &at.y, &used) == 2 && size_t(used) == numbers.size())
        return isOffset ? finger + at : at;

    const std::optional<vec2> seen = place(get(target));
    if (!seen)
        throw std::runtime_error(target + " is not on the screen");
    return *seen;
}

static std::string pathAt(vec2 point)
{
    const Object* object = sight::touched(point);
    return object ? object->path() : "nothing";
}

std::string ScriptHand::press(const std::string& target)
{
    finger = point(target);
    // Looked up before the step, since the press itself may change what lies there.
    pressed = pathAt(finger);
    Input::get().pressPointer(finger);
    step();
    return pressed;
}

std::string ScriptHand::release()
{
    Input::get().releasePointer();
    step();
    return pressed;
}

std::string ScriptHand::tap(const std::string& target)
{
    press(target);
    // press has made the first of the four ticks, so three are left.
    for (int i = 1; i < tapTicks; ++i)
        step();
    return release();
}

std::string ScriptHand::drag(const std::string& from, const std::string& to, double seconds)
{
    press(from);
    const vec2 start = finger;
    // At least one tick, so that the division below has no zero and the finger does reach the
    // goal.
    const int ticks = std::max(1, int(std::lround(seconds / Clock::tick)));
    for (int i = 1; i <= ticks; ++i) {
        // The goal may move meanwhile; an offset counts from where the drag began.
        finger = start;
        const vec2 goal = point(to);
        // Over 4 ticks a way of 100 is gone in steps to 25, 50, 75 and 100.
        finger = start + (goal - start) * (float(i) / float(ticks));
        Input::get().movePointer(finger);
        step();
    }
    return release();
}

std::string ScriptHand::type(const std::string& target, const std::string& text)
{
    const std::string field = tap(target);
    Input::get().typeText(text);
    step();
    return field;
}

// That of the foremost glove.
static std::optional<vec2> fingertip(const Object& object)
{
    if (!object.isActiveSelf())
        return {};
    if (object.name() == "Fingertip")
        return sight::centre(object);
    // Later children are drawn over earlier ones, so the search runs from the last one back.
    for (size_t i = object.childCount(); i > 0; --i)
        if (const std::optional<vec2> found = fingertip(object.child(i - 1)))
            return found;
    return {};
}

std::optional<std::string> ScriptHand::obey(double seconds, const std::function<bool()>& isThere)
{
    const auto written = [](vec2 at) { return std::to_string(at.x) + "," + std::to_string(at.y); };
    std::optional<vec2> before;
    int rested = 0;
    bool isMoving = false;
    for (long ticks = std::lround(seconds / Clock::tick); ticks > 0 && !(isThere && isThere()); --ticks) {
        step();
        const std::optional<vec2> now = fingertip(World::get().root().get("Canvas"));
        // The first tick at a place counts as 0, so a tap needs 20 more at exactly the same point.
        // A glove that vanishes starts the count again.
        rested = now && now == before ? rested + 1 : 0;
        if (rested == restTicks)
            return tap(written(*now));
        const float way = now && before ? glm::distance(*now, *before) : 0;
        // A glove that slid from 100 to 500 and leaps back to 100 has gone 400, more than 150. So
        // now is where its drag begins and before is where it ended. Without isMoving, a glove
        // that merely changes its place would count as a drag.
        if (way > leap && isMoving)
            return drag(written(*now), written(*before), 0.3);
        isMoving = way > 0 && way <= leap;
        before = now;
    }
    return {};
}

/*
 * Answers what shows, what a touch hits and what can be read by walking the object tree. Positions
 * refer to the current canvas; without one, centre and touched find nothing. Touches search
 * children from last to first and texts are gathered from first to last, so the front object wins
 * a touch and its words come last.
 */
#include "engine/gui/touch/Sight.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Group.h"
#include "engine/gui/GuiPart.h"
#include "engine/gui/Placement.h"
#include "engine/gui/controls/InputField.h"
#include "engine/gui/controls/ScrollView.h"
#include "engine/gui/text/Text.h"
#include "engine/scene/Object.h"

namespace engine::sight {

static bool isHidden(const Object& object)
{
    // Looks at this object alone; callers have to check those above it.
    const vec3 scale = object.scale();
    const Group* group = object.component<Group>();
    return !object.isActive() || scale.x == 0 || scale.y == 0 || (group && group->alpha() <= 0);
}

// The rectangle around an object's own one on the canvas.
static Box2 boundsOn(const Object& canvas, const Object& object)
{
    const Placement placement(canvas, object);
    const Box2 box = object.box();
    // Which corners end up outermost depends on the placement, so all four are taken over to the
    // canvas.
    const vec2 corners[] = {box.min, {box.max.x, box.min.y}, box.max, {box.min.x, box.max.y}};
    Box2 bounds{placement.toCanvas(corners[0]), placement.toCanvas(corners[0])};
    for (const vec2 corner : corners) {
        const vec2 point = placement.toCanvas(corner);
        bounds = {glm::min(bounds.min, point), glm::max(bounds.max, point)};
    }
    return bounds;
}

std::optional<vec2> centre(const Object& object)
{
    const Canvas* canvas = Canvas::current();
    if (!canvas)
        return {};

    Box2 seen = boundsOn(canvas->object(), object);
    for (const Object* at = &object; at; at = at->parent()) {
        if (isHidden(*at))
            return {};
        // Only scroll views and the canvas itself cut off what lies outside them; other parents
        // are merely checked for being hidden.
        if (at != &canvas->object() && !at->component<ScrollView>())
            continue;
        const Box2 window = boundsOn(canvas->object(), *at);
        // A row from 80 to 120 in a window that ends at 100 shows from 80 to 100, so its middle is
        // 90.
        seen = {glm::max(seen.min, window.min), glm::min(seen.max, window.max)};
        if (seen.min.x > seen.max.x || seen.min.y > seen.max.y)
            return {};
        if (at == &canvas->object())
            return seen.centre();
    }
    // The object doesn't belong to the current canvas.
    return {};
}

static Object* touchedIn(const Object& canvas, Object& object, vec2 point)
{
    const vec3 scale = object.scale();
    // With a scale of 0, a point on the canvas has no counterpart within the object.
    if (!object.isActive() || scale.x == 0 || scale.y == 0)
        return nullptr;

    const vec2 own = Placement(canvas, object).toOwn(point);
    bool catches = false;
    bool letsThrough = false;
    for (const auto& component : object.allComponents()) {
        const GuiPart* part = component->isEnabled() ? component->onCanvas() : nullptr;
        if (!part)
            continue;
        // One part that refuses the point shuts out the object and everything below it.
        if (!part->admitsTouch(own))
            return nullptr;
        catches |= part->touch() == GuiPart::Touch::Catches;
        letsThrough |= part->touch() == GuiPart::Touch::LetsThrough;
    }

    // Children are asked before the object's own box is tested, so they can be touched even where
    // they stick out of it.
    for (size_t i = object.childCount(); i-- > 0;)
        if (Object* found = touchedIn(canvas, object.child(i), point))
            return found;
    // A part that lets touches through outweighs one that catches them, but only for this object,
    // not for its children.
    return catches && !letsThrough && object.box().contains(own) ? &object : nullptr;
}

Object* touched(vec2 point)
{
    const Canvas* canvas = Canvas::current();
    return canvas ? touchedIn(canvas->object(), canvas->object(), point) : nullptr;
}

static void addWords(const std::string& words, std::string& result)
{
    if (!result.empty() && !words.empty())
        result += ' ';
    result += words;
}

static void collectText(const Object& object, std::string& result)
{
    if (isHidden(object))
        return;
    const InputField* field = object.component<InputField>();
    // What was typed replaces all words below the field. While it is empty, the texts below are
    // collected as usual.
    if (field && !field->text().empty())
        return addWords(field->text(), result);
    const Text* text = object.component<Text>();
    if (text && text->isEnabled() && text->alpha() > 0)
        addWords(text->readable(), result);
    for (size_t i = 0; i < object.childCount(); ++i)
        collectText(object.child(i), result);
}

std::string text(const Object& object)
{
    std::string result;
    // collectText only looks downwards, so a hidden parent has to be found here first.
    for (const Object* above = object.parent(); above; above = above->parent())
        if (isHidden(*above))
            return result;
    collectText(object, result);
    return result;
}

} // namespace engine::sight

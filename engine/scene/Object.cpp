/*
 * Keeps the tree of objects: a parent owns its children, and an object its components. Places are
 * stored relative to the parent; world matrices are computed when asked for, after markMoved() has
 * marked a branch as stale. Switching first sets the state of the whole branch and then tells the
 * components, because their answers may change the tree. Destroying switches a branch off, marks
 * it as doomed and hands it to the World's list, but deletes nothing at once.
 */
#include "engine/scene/Object.h"

#include <charconv>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/platform/Screen.h"
#include "engine/scene/World.h"

namespace engine {

void Component::followObject()
{
    // awake is set before the call, so a wake() that switches its object off and on isn't called
    // twice. activeBefore is stored early below for the same reason.
    if (owner->isActive() && !awake) {
        awake = true;
        log::guarded("wake", [&] { wake(); });
    }
    // Waking may have switched the object off again.
    if (owner->isActive() == activeBefore)
        return;
    activeBefore = owner->isActive();
    // Adds 1 only when the object has just become inactive.
    timesSwitchedOff += !activeBefore;
    log::guarded("activation", [&] { activeBefore ? activated() : deactivated(); });
}

Behaviour::Behaviour(int order) : order(order)
{
    // There is no owner yet: attach() sets it after construction.
    World::get().add(*this);
}

Behaviour::~Behaviour()
{
    World::get().remove(*this);
}

Object::Object(std::string name) : ownName(std::move(name)) {}

Object::~Object()
{
    // From the last to the first, since later ones may look at earlier ones and children at their parents.
    while (!children.empty())
        children.pop_back();
    while (!components.empty())
        components.pop_back();
}

Object& Object::create(std::string name, Object* parent)
{
    auto object = std::make_unique<Object>(std::move(name));
    Object& result = *object;
    result.above = parent ? parent : &World::get().root();
    result.above->children.push_back(std::move(object));
    // Taken over directly, since there are no components yet that would have to be told.
    result.activeInScene = result.above->activeInScene;
    return result;
}

void Object::destroy()
{
    if (doomed)
        return;
    // Components are told of the switch before expireBranch() makes them expire.
    setActive(false);
    // Whoever heard of that may have destroyed it, too.
    if (doomed)
        return;
    // Only the top goes into the list, as it owns the rest of the branch.
    World::get().doomed.push_back(this);
    expireBranch();
}

void Object::expireBranch()
{
    doomed = true;
    expire();
    for (const auto& component : components)
        component->expire();
    for (const auto& child : children)
        child->expireBranch();
}

std::string Object::path() const
{
    // The root's name is left out of the paths below it.
    if (!above || !above->above)
        return ownName;
    return above->path() + "/" + ownName;
}

// --- hierarchy

void Object::setParent(Object* newParent)
{
    if (!newParent)
        newParent = &World::get().root();
    if (newParent == above)
        return;
    for (const Object* at = newParent; at; at = at->above)
        if (at == this)
            throw std::logic_error(path() + " can't stand below itself");

    // Read while the old parent still counts; setWorldPlace() below turns it into a place under
    // the new one.
    const mat4 world = toWorld();
    auto& siblings = above->children;
    const auto place =
        std::find_if(siblings.begin(), siblings.end(), [&](const auto& c) { return c.get() == this; });
    // Taken out before the erase, which would otherwise delete this object.
    std::unique_ptr<Object> self = std::move(*place);
    siblings.erase(place);
    above = newParent;
    newParent->children.push_back(std::move(self));

    setWorldPlace(world);
    refreshSize();
    refreshActive();
}

size_t Object::siblingIndex() const
{
    const auto& siblings = above->children;
    for (size_t i = 0; i < siblings.size(); ++i)
        if (siblings[i].get() == this)
            return i;
    return 0;
}

void Object::setSiblingIndex(size_t index)
{
    auto& siblings = above->children;
    const size_t from = siblingIndex();
    const size_t to = std::min(index, siblings.size() - 1);
    const auto begin = siblings.begin();
    // In A B C D, moving A to 2 rotates the first three into B C A D; moving D to 1 rotates the
    // last three into A D B C.
    if (from < to)
        std::rotate(begin + from, begin + from + 1, begin + to + 1);
    else
        std::rotate(begin + to, begin + from, begin + from + 1);
}

// Splits "Item[2]" into its name and the number of equal names to skip.
static std::pair<std::string_view, int> splitIndex(std::string_view step)
{
    const size_t open = step.rfind('[');
    if (open == std::string_view::npos || step.back() != ']')
        return {step, 0};
    int index = 0;
    const char* end = step.data() + step.size() - 1;
    const auto [rest, error] = std::from_chars(step.data() + open + 1, end, index);
    // Without a whole number that reaches up to the bracket, as in "Item[]" or "Item[x]", the
    // entire step is the name.
    if (error != std::errc() || rest != end)
        return {step, 0};
    return {step.substr(0, open), index};
}

Object* Object::find(std::string_view path) const
{
    const Object* object = this;
    while (!path.empty()) {
        const size_t slash = path.find('/');
        const std::string_view step = path.substr(0, slash);
        path = slash == std::string_view::npos ? std::string_view() : path.substr(slash + 1);
        if (step.empty())
            continue;

        auto [name, skip] = splitIndex(step);
        const Object* next = nullptr;
        // skip counts down only at equal names, and doomed children are passed over: "Item[2]" is
        // the third Item that isn't doomed.
        for (const auto& child : object->children)
            if (!child->doomed && child->ownName == name && skip-- == 0) {
                next = child.get();
                break;
            }
        if (!next)
            return nullptr;
        object = next;
    }
    return const_cast<Object*>(object);
}

Object& Object::get(std::string_view path) const
{
    if (Object* found = find(path))
        return *found;
    throwMissing(path, "does not exist");
}

void Object::throwMissing(std::string_view path, const char* what) const
{
    throw std::runtime_error(this->path() + "/" + std::string(path) + " " + what);
}

// --- active state

void Object::setActive(bool on)
{
    if (doomed && on)
        return;
    activeSelf = on;
    refreshActive();
}

void Object::activate(std::span<Object* const> objects)
{
    std::vector<Object*> changed;
    // All are marked before any component is told, so the first one's components already find the
    // others switched on.
    for (Object* object : objects) {
        object->activeSelf = true;
        object->markActive(changed);
    }
    tellComponents(changed);
}

void Object::refreshActive()
{
    std::vector<Object*> changed;
    markActive(changed);
    tellComponents(changed);
}

void Object::markActive(std::vector<Object*>& changed)
{
    const bool now = activeSelf && above->activeInScene;
    // Children depend on this state and their own switch, so nothing below can have changed
    // either.
    if (now == activeInScene)
        return;
    activeInScene = now;
    changed.push_back(this);
    for (const auto& child : children)
        child->markActive(changed);
}

// What they do may switch objects again, add components or move children; each component is told only
// what is new to it.
void Object::tellComponents(const std::vector<Object*>& changed)
{
    // By index, as a component may attach another meanwhile, which can move the vector's contents.
    // Objects destroyed on the way can still be reached, since destroy() deletes nothing at once.
    for (Object* object : changed)
        for (size_t i = 0; i < object->components.size(); ++i)
            object->components[i]->followObject();
}

// --- components

Component& Object::attach(std::unique_ptr<Component> component)
{
    Component& result = *component;
    // Comes first, as followObject() needs the owner. On an active object wake() runs before
    // attach() returns.
    result.owner = this;
    components.push_back(std::move(component));
    result.followObject();
    return result;
}

void Object::send(std::string_view message)
{
    for (size_t i = 0; i < components.size(); ++i)
        components[i]->onMessage(message);
}

// --- place

void Object::markMoved() const
{
    // toWorld() refreshes parents before children, so what lies below a stale object is stale too
    // and the walk can stop.
    if (moved)
        return;
    moved = true;
    for (const auto& child : children)
        child->markMoved();
}

void Object::setPosition(vec3 position)
{
    localPosition = position;
    markMoved();
}

void Object::setRotation(quat rotation)
{
    localRotation = rotation;
    markMoved();
}

void Object::setScale(vec3 scale)
{
    localScale = scale;
    markMoved();
}

void Object::normalise()
{
    localPosition = vec3(0);
    localRotation = quat(1, 0, 0, 0);
    localScale = vec3(1);
    markMoved();
}

const mat4& Object::toWorld() const
{
    if (moved) {
        const glm::mat3 turned = glm::mat3_cast(localRotation);
        // The columns are the turned axes times their scales, so a point is scaled first, then
        // turned, then moved.
        const mat4 local(vec4(turned[0] * localScale.x, 0), vec4(turned[1] * localScale.y, 0),
                         vec4(turned[2] * localScale.z, 0), vec4(localPosition, 1));
        worldMatrix = above ? above->toWorld() * local : local;
        moved = false;
    }
    return worldMatrix;
}

// What is scaled to nothing has no inside in which a place of the world could be found.
static bool hasSize(const mat4& place)
{
    return glm::determinant(glm::mat3(place)) != 0;
}

void Object::setWorldPosition(vec3 position)
{
    const mat4& parent = above->toWorld();
    // Under a parent without size the position stays as it was.
    if (hasSize(parent))
        setPosition(vec3(glm::inverse(parent) * vec4(position, 1)));
}

void Object::setWorldPlace(const mat4& place)
{
    // Needed even when it returns early: after setParent() the old matrix is out of date although
    // the local values stay.
    markMoved();
    if (!hasSize(above->toWorld()))
        return;

    const mat4 local = glm::inverse(above->toWorld()) * place;
    localPosition = vec3(local[3]);
    // Lengths have no sign, so mirroring shows only in the determinant. Below, x takes the sign
    // whichever axis was mirrored, and the rotation makes up for the rest.
    localScale = {glm::length(vec3(local[0])), glm::length(vec3(local[1])), glm::length(vec3(local[2]))};
    if (!hasSize(local))
        return;
    // A mirrored object stays mirrored.
    if (glm::determinant(glm::mat3(local)) < 0)
        localScale.x = -localScale.x;
    localRotation = glm::quat_cast(glm::mat3(vec3(local[0]) / localScale.x, vec3(local[1]) / localScale.y,
                                             vec3(local[2]) / localScale.z));
}

quat Object::worldRotation() const
{
    return above ? above->worldRotation() * localRotation : localRotation;
}

// --- rectangle

const Anchors& Object::anchors() const
{
    static const Anchors none;
    return anchored ? *anchored : none;
}

vec2 Object::parentSize() const
{
    return above ? above->rectSize : vec2(0);
}

// Where the anchor point lies, seen from the parent's pivot.
vec2 Object::anchorPoint(vec2 parentSize) const
{
    // With min and max at (1, 1), the parent's pivot in its middle and no notch, a parent of 400
    // by 200 gives (200, 100).
    const vec2 parentPivot = above ? above->anchors().pivot : vec2(0.5f);
    const vec2 point = anchors().min + (anchors().max - anchors().min) * anchors().pivot;
    const float notch = anchors().clearsNotch ? Screen::notch(parentSize.y) : 0;
    return (point - parentPivot) * parentSize - vec2(0, notch);
}

void Object::setAnchors(const Anchors& anchors, vec2 offset)
{
    if (!anchored)
        anchored = std::make_unique<Anchors>();
    *anchored = anchors;
    setAnchoredPosition(offset);
    refreshSize();
}

vec2 Object::anchoredPosition() const
{
    return vec2(localPosition) - anchorPoint(parentSize());
}

void Object::setAnchoredPosition(vec2 offset)
{
    setPosition(vec3(anchorPoint(parentSize()) + offset, localPosition.z));
}

void Object::setSize(vec2 size)
{
    if (!anchored)
        anchored = std::make_unique<Anchors>();
    // What is stored is the difference from the stretched part: 300 wide in a parent of 400 with
    // anchors from 0 to 1 becomes -100. If the parent grows to 500, the width becomes 400.
    anchored->size = size - (anchored->max - anchored->min) * parentSize();
    refreshSize();
}

void Object::followParentSize(vec2 oldSize)
{
    if (!anchored)
        return;
    // Moves by as much as the anchor point did, which keeps the anchored offset. An anchor on the
    // right edge goes from 200 to 250 when the parent grows from 400 to 500 round its middle.
    setPosition(localPosition + vec3(anchorPoint(parentSize()) - anchorPoint(oldSize), 0));
    refreshSize();
}

void Object::refreshSize()
{
    if (!anchored)
        return;
    const vec2 oldSize = rectSize;
    rectSize = anchored->size + (anchored->max - anchored->min) * parentSize();
    if (rectSize != oldSize)
        for (const auto& child : children)
            child->followParentSize(oldSize);
}

Box2 Object::box() const
{
    // Seen from the pivot: a size of 100 by 40 with the pivot in the middle spans (-50, -20) to
    // (50, 20).
    const vec2 low = -anchors().pivot * rectSize;
    return {low, low + rectSize};
}

} // namespace engine

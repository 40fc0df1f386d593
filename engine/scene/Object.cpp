#include "engine/scene/Object.h"

#include <charconv>
#include <stdexcept>

#include "engine/core/Log.h"
#include "engine/platform/Screen.h"
#include "engine/scene/World.h"

namespace engine {

void Component::followObject()
{
    if (owner->isActive() && !awake) {
        awake = true;
        log::guarded("wake", [&] { wake(); });
    }
    // Waking may have switched the object off again.
    if (owner->isActive() == activeBefore)
        return;
    activeBefore = owner->isActive();
    log::guarded("activation", [&] { activeBefore ? activated() : deactivated(); });
}

Behaviour::Behaviour(int order) : order(order)
{
    World::get().add(*this);
}

Behaviour::~Behaviour()
{
    World::get().remove(*this);
}

Object::Object(std::string name) : ownName(std::move(name)) {}

Object::~Object()
{
    // Children go first: their components may still look up at this object.
    children.clear();
    components.clear();
}

Object& Object::create(std::string name, Object* parent)
{
    auto object = std::make_unique<Object>(std::move(name));
    Object& result = *object;
    result.above = parent ? parent : &World::get().root();
    result.above->children.push_back(std::move(object));
    result.activeInScene = result.above->activeInScene;
    return result;
}

void Object::destroy()
{
    if (doomed)
        return;
    setActive(false);

    // The whole branch expires now, and only its top is taken out later.
    World::get().doomed.push_back(this);
    std::vector<Object*> branch{this};
    while (!branch.empty()) {
        Object* object = branch.back();
        branch.pop_back();
        if (object->doomed && object != this)
            std::erase(World::get().doomed, object);
        object->doomed = true;
        object->expire();
        for (const auto& component : object->components) {
            component->destroyed();
            component->expire();
        }
        for (const auto& child : object->children)
            branch.push_back(child.get());
    }
}

std::string Object::path() const
{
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

    const mat4 world = toWorld();
    const vec2 oldSize = parentSize();
    auto& siblings = above->children;
    const auto place =
        std::find_if(siblings.begin(), siblings.end(), [&](const auto& c) { return c.get() == this; });
    std::unique_ptr<Object> self = std::move(*place);
    siblings.erase(place);
    above = newParent;
    newParent->children.push_back(std::move(self));

    const mat4 local = glm::inverse(newParent->toWorld()) * world;
    const vec3 lengths(glm::length(vec3(local[0])), glm::length(vec3(local[1])), glm::length(vec3(local[2])));
    localPosition = vec3(local[3]);
    localScale = lengths;
    if (lengths.x > 0 && lengths.y > 0 && lengths.z > 0)
        localRotation = glm::quat_cast(
            glm::mat3(vec3(local[0]) / lengths.x, vec3(local[1]) / lengths.y, vec3(local[2]) / lengths.z));
    markMoved();
    refreshRect(oldSize);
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
    for (Object* object : changed)
        for (size_t i = 0; i < object->components.size(); ++i)
            object->components[i]->followObject();
}

// --- components

Component& Object::attach(std::unique_ptr<Component> component)
{
    Component& result = *component;
    result.owner = this;
    components.push_back(std::move(component));
    result.followObject();
    return result;
}

void Object::remove(Component& component)
{
    std::erase_if(components, [&](const auto& c) { return c.get() == &component; });
}

void Object::send(std::string_view message)
{
    for (size_t i = 0; i < components.size(); ++i)
        components[i]->onMessage(message);
}

// --- place

void Object::markMoved() const
{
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
        const mat4 local(vec4(turned[0] * localScale.x, 0), vec4(turned[1] * localScale.y, 0),
                         vec4(turned[2] * localScale.z, 0), vec4(localPosition, 1));
        worldMatrix = above ? above->toWorld() * local : local;
        moved = false;
    }
    return worldMatrix;
}

void Object::setWorldPosition(vec3 position)
{
    setPosition(above ? vec3(glm::inverse(above->toWorld()) * vec4(position, 1)) : position);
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
    refreshRect(parentSize());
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
    anchored->size = size - (anchored->max - anchored->min) * parentSize();
    refreshRect(parentSize());
}

void Object::refreshRect(vec2 oldParentSize)
{
    if (!anchored)
        return;
    const vec2 newParentSize = parentSize();
    if (newParentSize != oldParentSize)
        setPosition(localPosition + vec3(anchorPoint(newParentSize) - anchorPoint(oldParentSize), 0));

    const vec2 oldSize = rectSize;
    rectSize = anchored->size + (anchored->max - anchored->min) * newParentSize;
    if (rectSize != oldSize)
        for (const auto& child : children)
            child->refreshRect(oldSize);
}

Box2 Object::box() const
{
    const vec2 low = -anchors().pivot * rectSize;
    return {low, low + rectSize};
}

} // namespace engine

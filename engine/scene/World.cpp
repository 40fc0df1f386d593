#include "engine/scene/World.h"

#include "engine/core/Log.h"
#include "engine/scene/Object.h"

namespace engine {

World& World::get()
{
    // Never torn down: objects may be reached until the process ends.
    static World& world = *new World;
    return world;
}

World::World() : top(std::make_unique<Object>(""))
{
    top->activeInScene = true;
}

World::~World() = default;

Object* World::find(std::string_view path) const
{
    return top->find(path);
}

static Object* findTaggedBelow(const Object& object, std::string_view tag)
{
    for (size_t i = 0; i < object.childCount(); ++i) {
        Object& child = object.child(i);
        if (!child.isActive())
            continue;
        if (child.tag == tag)
            return &child;
        if (Object* found = findTaggedBelow(child, tag))
            return found;
    }
    return nullptr;
}

Object* World::findTagged(std::string_view tag) const
{
    return findTaggedBelow(*top, tag);
}

void World::clearScene()
{
    for (size_t i = 0; i < top->childCount(); ++i)
        if (!top->child(i).survivesScenes)
            top->child(i).destroy();
}

void World::add(Behaviour& behaviour)
{
    if (walking > 0) {
        late.push_back(&behaviour);
        return;
    }
    const auto place = std::upper_bound(behaviours.begin(), behaviours.end(), behaviour.order,
                                        [](int order, const Behaviour* b) { return order < b->order; });
    behaviours.insert(place, &behaviour);
}

void World::remove(Behaviour& behaviour)
{
    std::erase(late, &behaviour);
    const auto place = std::find(behaviours.begin(), behaviours.end(), &behaviour);
    if (place == behaviours.end())
        return;
    if (walking > 0)
        *place = nullptr;
    else
        behaviours.erase(place);
}

template <class Step> void World::each(Step step)
{
    ++walking;
    // Whatever is created meanwhile has its first turn in the next step.
    const size_t count = behaviours.size();
    for (size_t i = 0; i < count; ++i) {
        Behaviour* behaviour = behaviours[i];
        if (behaviour && behaviour->isEnabled() && behaviour->object().isActive())
            step(*behaviour);
    }
    if (--walking > 0)
        return;

    std::erase(behaviours, nullptr);
    std::vector<Behaviour*> waiting;
    waiting.swap(late);
    for (Behaviour* behaviour : waiting)
        add(*behaviour);
}

void World::runStarts()
{
    each([](Behaviour& behaviour) {
        if (behaviour.started)
            return;
        behaviour.started = true;
        log::guarded("start", [&] { behaviour.start(); });
    });
}

void World::runUpdates(float delta)
{
    each([delta](Behaviour& behaviour) {
        if (behaviour.started)
            log::guarded("update", [&] { behaviour.update(delta); });
    });
}

void World::runLateUpdates(float delta)
{
    each([delta](Behaviour& behaviour) {
        if (behaviour.started)
            log::guarded("late update", [&] { behaviour.lateUpdate(delta); });
    });
}

void World::removeDestroyed()
{
    std::vector<Object*> gone;
    gone.swap(doomed);
    for (Object* object : gone)
        std::erase_if(object->above->children, [&](const auto& child) { return child.get() == object; });
}

} // namespace engine

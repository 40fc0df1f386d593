/*
 * Walks the behaviours in rising order for starts, updates and late updates, and keeps the list
 * steady meanwhile: what is added during a walk waits in late and joins when it ends. A behaviour
 * gets its start() first and updates only after that. Destroyed objects leave the tree in a pass
 * of their own.
 */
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

void World::clearScene()
{
    // What goes may move others about.
    std::vector<Object*> all;
    for (const auto& child : top->children)
        all.push_back(child.get());
    // Only the top level is asked: survivesScenes further down doesn't keep an object whose
    // topmost parent goes.
    for (Object* object : all)
        if (!object->survivesScenes)
            object->destroy();
}

void World::add(Behaviour& behaviour)
{
    if (isWalking) {
        late.push_back(&behaviour);
        return;
    }
    // Behind those of equal order: with 0, 0, 5 in the list, a new 0 becomes the third.
    const auto place = std::upper_bound(behaviours.begin(), behaviours.end(), behaviour.order,
                                        [](int order, const Behaviour* b) { return order < b->order; });
    behaviours.insert(place, &behaviour);
}

// Components go with their object, and objects only between the walks.
void World::remove(Behaviour& behaviour)
{
    for (auto* list : {&behaviours, &late}) {
        const auto place = std::find(list->begin(), list->end(), &behaviour);
        if (place != list->end())
            list->erase(place);
    }
}

template <class Step> void World::each(Step step)
{
    isWalking = true;
    for (Behaviour* behaviour : behaviours)
        if (behaviour->isEnabled() && behaviour->object().isActive())
            step(*behaviour);
    // Cleared before the late ones are added, or add() would only put them back into late.
    isWalking = false;

    for (Behaviour* behaviour : std::exchange(late, {}))
        add(*behaviour);
}

void World::runStarts()
{
    each([](Behaviour& behaviour) {
        if (behaviour.started)
            return;
        // Set first, so a start() that throws isn't tried again.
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
    // First out of the scene, then out of memory: whatever runs while they go finds the scene in order.
    std::vector<std::unique_ptr<Object>> gone;
    for (const Object* object : std::exchange(doomed, {})) {
        auto& siblings = object->above->children;
        // Takes all doomed siblings at once. A second doomed object of the same parent finds
        // nothing left to do here, but it is still alive in gone, so its parent can be read.
        for (auto& sibling : siblings)
            if (sibling->doomed)
                gone.push_back(std::move(sibling));
        std::erase(siblings, nullptr);
    }
}

} // namespace engine

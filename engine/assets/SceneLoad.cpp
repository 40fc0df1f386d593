/*
 * Works through a list of parts, one in each step, and then swaps scenes as soon as activation is
 * allowed.
 */
#include "engine/assets/SceneLoad.h"

#include <stdexcept>

#include "engine/assets/Assets.h"
#include "engine/core/Log.h"
#include "engine/scene/World.h"

namespace engine {

SceneLoad& SceneLoad::get()
{
    static SceneLoad load;
    return load;
}

void SceneLoad::begin(std::vector<Part> newParts, Scene newScene)
{
    *this = SceneLoad();
    parts = std::move(newParts);
    scene = std::move(newScene);
}

float SceneLoad::progress() const
{
    constexpr float ready = 0.9f;
    if (!scene)
        return 1;
    // With 3 of 4 parts done this gives 0.675.
    return parts.empty() ? ready : ready * (float(done) / float(parts.size()));
}

void SceneLoad::step()
{
    if (!scene)
        return;
    if (done < parts.size()) {
        // A part may begin another load.
        const Part part = parts[done++];
        part();
    } else if (allowed) {
        // Emptied before the change, so a scene that fails is not tried again in the next step.
        const Scene find = std::exchange(scene, nullptr);
        log::guarded("scene", [&] { change(find); });
    }
}

void SceneLoad::change(const Scene& find)
{
    // Found before anything is cleared, so a missing scene leaves the old one standing.
    const std::shared_ptr<const Template> next = find();
    if (!next)
        throw std::runtime_error("the scene to change to is missing");
    World::get().clearScene();
    World::get().removeDestroyed();
    next->instantiateScene();
}

} // namespace engine

#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Handle.h"

namespace engine {

class Behaviour;
class Object;

// All objects, and the steps of their behaviours.
class World
{
public:
    static World& get();

    // The object above all others; its children are the top of the scene.
    Object& root() const { return *top; }
    Object* find(std::string_view path) const;

    // Destroys what doesn't survive scenes.
    void clearScene();

    void runStarts();
    void runUpdates(float delta);
    void runLateUpdates(float delta);
    void removeDestroyed();

private:
    friend class Behaviour;
    friend class Object;

    World();
    ~World();

    void add(Behaviour& behaviour);
    void remove(Behaviour& behaviour);
    template <class Step> void each(Step step);

    std::unique_ptr<Object> top;
    // In the order in which they run.
    std::vector<Behaviour*> behaviours;
    // Created while a step walked the list; they join it afterwards.
    std::vector<Behaviour*> late;
    bool isWalking = false;
    std::vector<Object*> doomed;
};

} // namespace engine

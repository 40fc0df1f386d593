#include "engine/Engine.h"

#include "engine/anim/Tween.h"
#include "engine/core/Clock.h"
#include "engine/core/MainQueue.h"
#include "engine/core/Scheduler.h"
#include "engine/platform/Input.h"
#include "engine/scene/World.h"
#include "engine/storage/Settings.h"

namespace engine {

void step()
{
    step(Clock::tick);
}

void step(double realSeconds)
{
    Clock& clock = Clock::get();
    World& world = World::get();

    MainQueue::get().run();
    Input::get().advance();
    clock.advance(realSeconds);
    world.runStarts();
    world.runUpdates(clock.delta());
    Tweens::get().step();
    Scheduler::get().step();
    world.runLateUpdates(clock.delta());
    world.removeDestroyed();
    Settings::get().commit();
}

void registerElements() {}

} // namespace engine

/*
 * Moves the whole engine on by one step and gives its components their names for templates. A step
 * calls each part once in a fixed order: first what comes from outside, then the clock, then the
 * world's own code, movement and animation, and at last sound, removal and storage. The parts are
 * shared single objects, so each sees what the ones before it did in the same step.
 */
#include "engine/Engine.h"

#include "engine/anim/Animator.h"
#include "engine/anim/Tween.h"
#include "engine/assets/Elements.h"
#include "engine/assets/SceneLoad.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/Mixer.h"
#include "engine/core/Clock.h"
#include "engine/core/MainQueue.h"
#include "engine/field/Agent.h"
#include "engine/field/Agents.h"
#include "engine/field/Contact.h"
#include "engine/field/Obstacle.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Grid.h"
#include "engine/gui/Group.h"
#include "engine/gui/Image.h"
#include "engine/gui/WorldCover.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/controls/Dropdown.h"
#include "engine/gui/controls/InputField.h"
#include "engine/gui/controls/ScrollView.h"
#include "engine/gui/controls/Scrollbar.h"
#include "engine/gui/text/Text.h"
#include "engine/gui/touch/Pointer.h"
#include "engine/net/Http.h"
#include "engine/platform/Input.h"
#include "engine/render/Camera.h"
#include "engine/render/Veil.h"
#include "engine/render/effects/EffectView.h"
#include "engine/render/effects/HealthBar.h"
#include "engine/render/models/ModelView.h"
#include "engine/render/scenery/Scenery.h"
#include "engine/scene/Scheduler.h"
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

    Http::get().step();
    MainQueue::get().run();
    Input::get().advance();
    // This has to come before the first use of delta, or the parts below would work with the
    // length of the last step.
    clock.advance(realSeconds);
    Pointer::get().step();
    SceneLoad::get().step();
    // Starts come ahead of the updates, so a component whose start is due has had it by then.
    world.runStarts();
    Contacts::get().step();
    world.runUpdates(clock.delta());
    Tweens::get().step();
    Scheduler::get().step();
    // Agents move after the updates, so a destination set there counts at once. The late updates
    // follow movement and animation and see where everything stands in this step.
    Agents::get().step(clock.delta());
    Animators::get().step(clock.delta());
    world.runLateUpdates(clock.delta());
    Mixer::get().step(clock.realDelta());
    // What was destroyed during the step is removed only here, after the parts above have run.
    world.removeDestroyed();
    // Coming last, this takes in whatever the step has set, in one commit.
    Settings::get().commit();
}

void registerElements()
{
    // Templates refer to components by these strings, so a changed one no longer matches the
    // templates that use it.
    Elements& elements = Elements::get();
    elements.add<Animator>("animator");
    elements.add<AudioSource>("sound");
    elements.add<Agent>("agent");
    elements.add<Obstacle>("obstacle");
    elements.add<Contact>("contact");
    elements.add<Camera>("camera");
    elements.add<ModelView>("model");
    elements.add<EffectView>("effect");
    elements.add<HealthBar>("hpbar");
    elements.add<Scenery>("scenery");
    elements.add<Veil>("veil");
    elements.add<Canvas>("canvas");
    elements.add<Image>("image");
    elements.add<Text>("text");
    elements.add<Button>("button");
    elements.add<InputField>("input");
    elements.add<ScrollView>("scroll");
    elements.add<Scrollbar>("scrollbar");
    elements.add<Dropdown>("dropdown");
    elements.add<Grid>("grid");
    elements.add<Group>("group");
    elements.add<WorldCover>("world-cover");
}

} // namespace engine

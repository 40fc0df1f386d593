#pragma once

#include <string_view>

#include "engine/core/Handle.h"
#include "engine/scene/Scheduler.h"

namespace pugi {
class xml_node;
}

namespace engine {

class GuiPart;
class Object;

// Something that an object has: a picture, a text, a behaviour.
class Component : public Tracked
{
public:
    virtual ~Component() = default;

    Object& object() const { return *owner; }

    // A component that is switched off is neither drawn nor updated.
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool on) { enabled = on; }

    // What it does on a canvas, if anything.
    virtual GuiPart* onCanvas() { return nullptr; }

    // Takes the attributes that a template gives it.
    virtual void read(const pugi::xml_node&) {}

    // Once, when the object first becomes active in the hierarchy. For an active template that is
    // during instantiation, before its user sets it up.
    virtual void wake() {}
    // Every time the object becomes active or inactive in the hierarchy.
    virtual void activated() {}
    virtual void deactivated() {}

    // Messages reach an object's components by name: "OnSpawn" from a pool, clip events, clicks.
    virtual void onMessage(std::string_view) {}

private:
    friend class Object;
    friend class Scheduler;

    void followObject();

    Object* owner = nullptr;
    bool enabled = true;
    bool awake = false;
    bool activeBefore = false;
    // A routine notices by it that its host was switched off and on again.
    int timesSwitchedOff = 0;
};

// A component that does something in every tick. Those with a lower order come first.
class Behaviour : public Component
{
public:
    explicit Behaviour(int order = 0);
    ~Behaviour() override;

    // Once, in the first tick after it woke. Must not undo what its user set up meanwhile.
    virtual void start() {}
    virtual void update(float) {}
    virtual void lateUpdate(float) {}

    int run(Routine routine) { return Scheduler::get().start(std::move(routine), *this); }

    const int order;

private:
    friend class World;
    bool started = false;
};

} // namespace engine

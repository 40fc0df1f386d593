#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/anim/AnimatedProperty.h"
#include "engine/assets/Clip.h"
#include "engine/scene/Component.h"

namespace engine {

// Plays one clip of a set at a time and sends its events to the components of its object, with a window
// or without. Its first clip is the default state, which starts whenever the object becomes active.
//
// One bool at a time can be set. It leads to its clip in the next step, from any state and from the
// beginning; setting it again does not restart the clip, and once it is taken back the default state returns.
// Names that the set lacks are ignored. A playing clip writes its properties after the tweens; one that has
// ended writes its last pose once and then leaves them alone. An animator that is switched off accepts
// everything and writes nothing.
class Animator : public Component
{
public:
    void setBool(std::string_view name, bool on);
    void clearBools() { wanted = none; }
    // Starts a state at a part of its length: 0 is its beginning, 1 its end. Events before that are left out.
    void play(std::string_view state, float part = 0);
    // Back to the default state without any bool, with every animated property as the template has it.
    void rebind();
    // Moves it on by itself, at once.
    void advance(float seconds);

    bool isIn(std::string_view state) const { return this->state() == state; }
    const std::string& state() const;
    // The state's playing time in lengths; grows past 1.
    float normalisedTime() const;
    // The clip and the second in it, for whoever draws a pose from them. Nothing without clips.
    const Clip* clip() const { return clips->empty() ? nullptr : &(*clips)[current]; }
    float clipTime() const;

    float speed = 1;

    void read(const pugi::xml_node& node) override;
    void wake() override;
    void activated() override;
    void deactivated() override;

private:
    friend class Animators;

    struct Target
    {
        AnimatedProperty property;
        // As the template has it.
        float rest;
    };

    static constexpr size_t none = size_t(-1);

    void findTargets();
    void reset();
    void enter(size_t state, float part = 0);
    void followBools();
    void writePose();
    // False when none is due.
    bool sendEvent();
    // The next event that the playing time has reached.
    const ClipEvent* takeEvent();

    std::shared_ptr<const Clips> clips = std::make_shared<const Clips>();
    // One a track for each clip; empty when no clip has tracks.
    std::vector<std::vector<Target>> targets;

    size_t current = 0;
    // The clip whose bool is set.
    size_t wanted = none;
    bool isLedByBool = false;

    // Seconds in this state.
    double played = 0;
    bool hasLastPose = false;
    size_t nextEvent = 0;
    int eventPass = 0;
    // Changes whenever a state is entered.
    unsigned visit = 0;
};

// Moves the animators of all active objects on, after tweens, delayed calls and agents.
class Animators
{
public:
    static Animators& get();

    void step(float delta);

private:
    friend class Animator;

    void add(Animator& animator) { active.push_back(&animator); }
    void remove(Animator& animator);

    // In the order in which they became active; gaps are left while a step walks the list.
    std::vector<Animator*> active;
};

} // namespace engine

#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/anim/Ease.h"
#include "engine/scene/Component.h"

namespace engine {

// What a clip changes: one property of one object below the animator.
struct ClipTrack
{
    std::string path;
    std::string property;
    Curve curve;
    // Where no curve is authored, keys are joined by an ease.
    std::vector<std::pair<float, float>> keys;
    Ease ease = Ease::OutQuad;
};

struct ClipEvent
{
    float time;
    std::string message;
};

struct Clip
{
    std::string name;
    float seconds = 0;
    bool loops = false;
    // The bool that leads to this clip, for animators that are driven by bools.
    std::string condition;
    std::vector<ClipTrack> tracks;
    std::vector<ClipEvent> events;
};

using Clips = std::vector<Clip>;

// Plays one clip of a set at a time and sends its events to the components of its object, with a window
// or without. Its first clip is the default state.
//
// A bool that is set leads to its clip in the next update, from any state and from the beginning; setting
// it again does not restart the clip. Names that the set lacks are ignored. A playing clip writes its
// properties after the tweens; one that has ended writes its last pose once and then leaves them alone.
class Animator : public Component
{
public:
    Animator();
    ~Animator() override;

    void setClips(std::shared_ptr<const Clips> clips);

    void setBool(const std::string& name, bool on);
    // Starts a state at a part of its length: 0 is its beginning, 1 its end.
    void play(const std::string& state, float part = 0);
    // Back to the default state, with every animated property as the template has it.
    void rebind();
    void advance(float seconds);

    bool isIn(const std::string& state) const;
    const std::string& state() const;
    // The state's playing time in lengths; grows past 1.
    float normalisedTime() const;
    // The clip and the second in it, for whoever draws a pose from them.
    const Clip* clip() const;
    float clipTime() const;

    float speed = 1;

    void read(const pugi::xml_node& node) override;
    void wake() override;
    void activated() override;
    void deactivated() override;

private:
    struct Play;
    std::unique_ptr<Play> now;
};

// Moves all animators on, after tweens, delayed calls and agents.
class Animators
{
public:
    static void step(float delta);
};

} // namespace engine

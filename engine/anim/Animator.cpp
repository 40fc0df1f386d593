#include "engine/anim/Animator.h"

#include "engine/assets/Attributes.h"
#include "engine/assets/Model.h"
#include "engine/core/Log.h"
#include "engine/scene/Object.h"

namespace engine {

// Sums of 1/60 s miss a round length by a hair.
static constexpr double tolerance = 1e-4;

void Animator::read(const pugi::xml_node& node)
{
    // Without the clips of a damaged figure its object stands still.
    if (attribute::has(node, "clips"))
        log::guarded("clips", [&] { clips = Model::named(attribute::text(node, "clips"))->clips; });
    else
        clips = std::make_shared<const Clips>(readClips(node));
}

void Animator::wake()
{
    findTargets();
}

void Animator::activated()
{
    reset();
    Animators::get().add(*this);
}

void Animator::deactivated()
{
    reset();
    Animators::get().remove(*this);
}

void Animator::findTargets()
{
    targets.clear();
    if (std::all_of(clips->begin(), clips->end(), [](const Clip& clip) { return clip.tracks.empty(); }))
        return;

    // All of them or none: a clip that moves something unknown throws.
    std::vector<std::vector<Target>> found;
    for (const Clip& clip : *clips) {
        std::vector<Target>& ofClip = found.emplace_back();
        for (const ClipTrack& track : clip.tracks) {
            const AnimatedProperty property(object().get(track.path), track.what);
            ofClip.push_back({property, property.get()});
        }
    }
    targets = std::move(found);
}

// --- states

void Animator::setBool(std::string_view name, bool on)
{
    for (size_t i = 0; i < clips->size(); ++i)
        if ((*clips)[i].condition == name) {
            if (on)
                wanted = i;
            else if (wanted == i)
                wanted = none;
            return;
        }
}

void Animator::play(std::string_view state, float part)
{
    for (size_t i = 0; i < clips->size(); ++i)
        if ((*clips)[i].name == state) {
            isLedByBool = false;
            enter(i, part);
            return;
        }
}

void Animator::rebind()
{
    reset();
    if (!isEnabled())
        return;
    for (const auto& ofClip : targets)
        for (const Target& target : ofClip)
            target.property.set(target.rest);
}

void Animator::reset()
{
    wanted = none;
    isLedByBool = false;
    enter(0);
}

void Animator::enter(size_t state, float part)
{
    ++visit;
    current = state;
    played = 0;
    hasLastPose = false;
    nextEvent = 0;
    eventPass = 0;

    if (part > 0 && clip()) {
        played = part * clip()->seconds;
        while (takeEvent())
            ;
    }
}

void Animator::followBools()
{
    const bool isLed = wanted != none;
    const size_t goal = isLed ? wanted : 0;
    if ((isLed || isLedByBool) && goal != current)
        enter(goal);
    isLedByBool = isLed;
}

const std::string& Animator::state() const
{
    static const std::string nothing;
    return clip() ? clip()->name : nothing;
}

// --- time

float Animator::normalisedTime() const
{
    if (!clip() || clip()->seconds <= 0)
        return 1;
    const double lengths = played / clip()->seconds;
    const double whole = std::round(lengths);
    return float(std::abs(lengths - whole) * clip()->seconds < tolerance ? whole : lengths);
}

float Animator::clipTime() const
{
    if (!clip())
        return 0;
    const double length = clip()->seconds;
    return float(clip()->repeats() ? std::fmod(played, length) : std::min(played, length));
}

void Animator::advance(float seconds)
{
    if (!isEnabled() || !clip())
        return;
    followBools();
    played += double(seconds) * speed;

    // What follows may switch the object off or enter another state.
    const unsigned thisVisit = visit;
    if (!hasLastPose)
        writePose();
    while (visit == thisVisit && sendEvent())
        ;
}

void Animator::writePose()
{
    hasLastPose = !clip()->repeats() && played >= clip()->seconds - tolerance;
    if (targets.empty())
        return;

    const float time = hasLastPose ? clip()->seconds : clipTime();
    const unsigned thisVisit = visit;
    for (size_t i = 0; visit == thisVisit && i < clip()->tracks.size(); ++i) {
        const ClipTrack& track = clip()->tracks[i];
        const Target& target = targets[current][i];
        target.property.set(track.at(time) + (track.isDistance() ? target.rest : 0));
    }
}

bool Animator::sendEvent()
{
    const ClipEvent* event = takeEvent();
    if (!event)
        return false;
    log::guarded("clip event", [&] { object().send(event->message); });
    return true;
}

const ClipEvent* Animator::takeEvent()
{
    const std::vector<ClipEvent>& events = clip()->events;
    if (nextEvent == events.size() && nextEvent > 0 && clip()->repeats()) {
        nextEvent = 0;
        ++eventPass;
    }
    if (nextEvent == events.size())
        return nullptr;
    const ClipEvent& event = events[nextEvent];
    if (eventPass * double(clip()->seconds) + event.time > played + tolerance)
        return nullptr;
    ++nextEvent;
    return &event;
}

// --- all of them

Animators& Animators::get()
{
    static Animators animators;
    return animators;
}

void Animators::remove(Animator& animator)
{
    std::replace(active.begin(), active.end(), &animator, static_cast<Animator*>(nullptr));
}

void Animators::step(float delta)
{
    std::erase(active, nullptr);
    // Events may switch objects on and off.
    const size_t count = active.size();
    for (size_t i = 0; i < count; ++i)
        if (active[i])
            active[i]->advance(delta);
}

} // namespace engine

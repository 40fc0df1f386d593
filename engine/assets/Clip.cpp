/*
 * Reads the clip elements of an animator into Clips and works out the value of a track at a given
 * time. readClips goes down through readClip to readTrack, which puts a track together from its
 * path, property, keys and ease. Wrong input throws by way of attribute::fail, so the tracks made
 * here have at least one key and strictly rising times. ClipTrack::at relies on both.
 */
#include "engine/assets/Clip.h"

#include "engine/assets/Attributes.h"

namespace engine {

float ClipTrack::at(float time) const
{
    // The first key later than time. A time exactly on a key therefore belongs to the span that
    // begins there.
    const auto next = std::upper_bound(keys.begin(), keys.end(), time,
                                       [](float time, const Key& key) { return time < key.time; });
    // At or before the start there is no earlier key to blend from. With no keys at all next would
    // be the end and couldn't be read, which is why readKeys refuses an empty list.
    if (next == keys.begin())
        return next->value;
    const Key& before = next[-1];
    // Something is there or it isn't.
    if (next == keys.end() || what == Active)
        return before.value;
    // Rising times keep the divisor above zero. For the keys "0 0.8, 0.2 1" at 0.05, part is 0.25,
    // and a linear ease gives 0.8 + 0.2 * 0.25 = 0.85.
    const float part = (time - before.time) / (next->time - before.time);
    // The member ease hides the function of the same name, hence the engine:: before it.
    return before.value + (next->value - before.value) * engine::ease(ease, part);
}

// "0 0.8, 0.2 1": a time and a value for each key.
static std::vector<ClipTrack::Key> readKeys(const pugi::xml_node& xml)
{
    std::vector<ClipTrack::Key> keys;
    for (const vec2 key : attribute::pairs(xml, "at")) {
        // Equal times are refused as well, since at divides by the distance between two keys.
        if (!keys.empty() && key.x <= keys.back().time)
            attribute::fail(xml, "at", "in order of time");
        keys.push_back({key.x, key.y});
    }
    if (keys.empty())
        attribute::fail(xml, "at", "at least one time and value");
    return keys;
}

static ClipTrack::Property readProperty(const pugi::xml_node& xml)
{
    // choice would quietly give its fallback for a missing attribute. With this test first, the X
    // at the end of the call is never used.
    if (!attribute::has(xml, "what"))
        attribute::fail(xml, "what", "the name of a property");
    return attribute::choice(xml, "what",
                             {{"x", ClipTrack::X},
                              {"y", ClipTrack::Y},
                              {"scale", ClipTrack::Scale},
                              {"scale-x", ClipTrack::ScaleX},
                              {"scale-y", ClipTrack::ScaleY},
                              {"turn", ClipTrack::Turn},
                              {"alpha", ClipTrack::Alpha},
                              {"active", ClipTrack::Active}},
                             ClipTrack::X);
}

static Ease readEase(const pugi::xml_node& xml)
{
    return attribute::choice(xml, "ease",
                             {{"Linear", Ease::Linear},
                              {"InQuad", Ease::InQuad},
                              {"OutQuad", Ease::OutQuad},
                              {"InOutQuad", Ease::InOutQuad},
                              {"OutCubic", Ease::OutCubic},
                              {"InQuart", Ease::InQuart},
                              {"InOutQuart", Ease::InOutQuart},
                              {"InOutQuint", Ease::InOutQuint},
                              {"OutSine", Ease::OutSine},
                              {"InBack", Ease::InBack},
                              {"OutBack", Ease::OutBack}},
                             Ease::OutQuad);
}

static ClipTrack readTrack(const pugi::xml_node& xml)
{
    // The values go in by position, so their order has to match the fields of ClipTrack.
    return {attribute::text(xml, "of"), readProperty(xml), readKeys(xml), readEase(xml)};
}

static Clip readClip(const pugi::xml_node& xml)
{
    Clip clip;
    clip.name = attribute::text(xml, "name");
    clip.seconds = attribute::number(xml, "length");
    clip.loops = attribute::flag(xml, "loops");
    // The name has to be read before this, as it is the condition of a clip without "when".
    clip.condition = attribute::text(xml, "when", clip.name.c_str());
    for (const pugi::xml_node& key : xml.children("key"))
        clip.tracks.push_back(readTrack(key));
    for (const pugi::xml_node& event : xml.children("event"))
        clip.events.push_back({attribute::number(event, "at"), attribute::text(event, "call")});
    // Stable, so events at the same time keep their order from the template.
    std::stable_sort(clip.events.begin(), clip.events.end(),
                     [](const ClipEvent& a, const ClipEvent& b) { return a.time < b.time; });
    return clip;
}

Clips readClips(const pugi::xml_node& animator)
{
    Clips clips;
    for (const pugi::xml_node& xml : animator.children("clip"))
        clips.push_back(readClip(xml));
    return clips;
}

} // namespace engine

#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Ease.h"

namespace pugi {
class xml_node;
}

namespace engine {

// How one property of one object below the animator changes.
struct ClipTrack
{
    enum Property
    {
        X,
        Y,
        Scale,
        ScaleX,
        ScaleY,
        Turn,
        // Of the object's group, or of its own picture or text.
        Alpha,
        Active,
    };

    struct Key
    {
        float time;
        float value;
    };

    // Level before the first and behind the last key, eased in between.
    float at(float time) const;
    // x and y count from the place that the template gives.
    bool isDistance() const { return what == X || what == Y; }

    std::string path;
    Property what;
    std::vector<Key> keys;
    Ease ease = Ease::OutQuad;
};

struct ClipEvent
{
    float time;
    std::string message;
};

struct Clip
{
    bool repeats() const { return loops && seconds > 0; }

    std::string name;
    float seconds = 0;
    bool loops = false;
    // The bool that leads to this clip.
    std::string condition;
    std::vector<ClipTrack> tracks;
    // By time.
    std::vector<ClipEvent> events;
};

using Clips = std::vector<Clip>;

// The <clip> elements of an animator in a template.
Clips readClips(const pugi::xml_node& animator);

} // namespace engine

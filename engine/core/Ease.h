#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

enum class Ease
{
    Linear,
    InQuad,
    OutQuad,
    InOutQuad,
    OutCubic,
    InQuart,
    InOutQuart,
    InOutQuint,
    OutSine,
    InBack,
    OutBack,
};

// From 0 at 0 to 1 at 1; the back eases leave that range on their way.
float ease(Ease kind, float t);

// A curve through keys with a tangent each, as authored in content. Before the first and behind the last
// key it stays level.
class Curve
{
public:
    struct Key
    {
        float time;
        float value;
        float tangent;
    };

    Curve() = default;
    explicit Curve(std::vector<Key> keys) : keys(std::move(keys)) {}
    // "0,0 0.5,1.1 1,1": keys with level tangents, in order of time. A third number is the key's tangent.
    // Anything else gives an empty curve.
    static Curve parse(std::string_view text);

    float at(float time) const;
    bool isEmpty() const { return keys.empty(); }

private:
    std::vector<Key> keys;
};

} // namespace engine

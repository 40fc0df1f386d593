/*
 * Shapes progress over time, either by a formula that ease picks by kind or by a Curve, whose keys
 * parse reads from text and at blends. Parse lets only strictly rising times through, because at
 * searches the keys in order and divides by the gap between two of them. Keys handed straight to
 * the constructor have to rise in the same way.
 */
#include "engine/core/Ease.h"

#include <cstdio>
#include <sstream>

#define GLM_ENABLE_EXPERIMENTAL
#include <glm/gtx/easing.hpp>

namespace engine {

float ease(Ease kind, float t)
{
    if (t <= 0)
        return 0;
    if (t >= 1)
        return 1;

    switch (kind) {
    case Ease::Linear:
        return t;
    case Ease::InQuad:
        return glm::quadraticEaseIn(t);
    case Ease::OutQuad:
        return glm::quadraticEaseOut(t);
    case Ease::InOutQuad:
        return glm::quadraticEaseInOut(t);
    case Ease::OutCubic:
        return glm::cubicEaseOut(t);
    case Ease::InQuart:
        return glm::quarticEaseIn(t);
    case Ease::InOutQuart:
        return glm::quarticEaseInOut(t);
    case Ease::InOutQuint:
        return glm::quinticEaseInOut(t);
    case Ease::OutSine:
        return glm::sineEaseOut(t);
    case Ease::InBack:
        return glm::backEaseIn(t);
    case Ease::OutBack:
        return glm::backEaseOut(t);
    }
    return t;
}

Curve Curve::parse(std::string_view text)
{
    std::istringstream words{std::string(text)};
    std::vector<Key> keys;
    for (std::string word; words >> word;) {
        Key key{0, 0, 0};
        int length = 0;
        // %n notes how many characters were read and doesn't count as a result, so a word with
        // something left over is refused: "0.5,1x" stops at 5 of its 6 characters.
        if (std::sscanf(word.c_str(), "%f,%f%n,%f%n", &key.time, &key.value, &length, &key.tangent, &length) <
                2 ||
            size_t(length) != word.size() || (!keys.empty() && key.time <= keys.back().time))
            return {};
        keys.push_back(key);
    }
    return Curve(std::move(keys));
}

float Curve::at(float time) const
{
    if (keys.empty())
        return 0;
    if (time <= keys.front().time)
        return keys.front().value;
    if (time >= keys.back().time)
        return keys.back().value;

    size_t i = 1;
    while (keys[i].time < time)
        ++i;
    const Key& a = keys[i - 1];
    const Key& b = keys[i];
    const float span = b.time - a.time;
    const float t = (time - a.time) / span;
    const float t2 = t * t;
    const float t3 = t2 * t;
    // A cubic Hermite blend. Tangents are slopes per unit of time, so span scales them to this
    // stretch. Between the level keys 0,0 and 1,1 a time of 0.25 gives 0.15625.
    return (2 * t3 - 3 * t2 + 1) * a.value + (t3 - 2 * t2 + t) * span * a.tangent +
           (3 * t2 - 2 * t3) * b.value + (t3 - t2) * span * b.tangent;
}

} // namespace engine

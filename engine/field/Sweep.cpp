/*
 * Finds when two moving shapes begin to touch, from the motion of one relative to the other.
 * meet() solves a quadratic equation for two balls; otherwise cut() narrows one span of time,
 * direction by direction, until it is empty or its begin is the answer.
 */
#include "engine/field/Sweep.h"

namespace engine {

namespace {

// The part of the tick in which the shapes overlap along all directions tried so far.
struct Span
{
    float begin = 0;
    float end = 1;

    bool isEmpty() const { return begin > end; }
};

// Cuts the span down to the time in which |offset + time * speed| is at most reach.
void cut(Span& span, float offset, float speed, float reach)
{
    // Without motion along this direction they overlap all the time or not at all; -1 empties the
    // span.
    if (std::abs(speed) < 1e-9f) {
        if (std::abs(offset) > reach)
            span.end = -1;
        return;
    }
    // Offset 5, speed -10 and reach 2 give 0.7 and 0.3, so the two have to be sorted.
    const float first = (-reach - offset) / speed;
    const float second = (reach - offset) / speed;
    span.begin = std::max(span.begin, std::min(first, second));
    span.end = std::min(span.end, std::max(first, second));
}

std::optional<float> meetBalls(vec3 offset, vec3 way, float reach)
{
    const float outside = glm::dot(offset, offset) - reach * reach;
    if (outside <= 0)
        return 0.0f;
    const float approach = -glm::dot(offset, way);
    const float square = glm::dot(way, way);
    const float root = approach * approach - square * outside;
    // Not approaching includes not moving, which keeps the division below from being by zero.
    if (approach <= 0 || root < 0)
        return {};
    const float time = (approach - std::sqrt(root)) / square;
    return time <= 1 ? std::optional(time) : std::nullopt;
}

} // namespace

float Sweep::reach(vec3 direction) const
{
    // Needs no unit vector: offset, speed and reach grow alike with its length.
    float result = radius * glm::length(direction);
    for (const vec3& axis : axes)
        result += std::abs(glm::dot(axis, direction));
    return result;
}

std::optional<float> meet(const Sweep& a, const Sweep& b)
{
    const vec3 offset = a.from - b.from;
    const vec3 way = (a.to - b.to) - offset;
    if (!a.isBox() && !b.isBox())
        return meetBalls(offset, way, a.radius + b.radius);

    // Two boxes are apart as long as they are apart along one of these directions.
    Span span;
    const auto cutAlong = [&](vec3 direction) {
        // Parallel edges and the zero axes of a ball give no direction to test.
        const bool isDirection = glm::dot(direction, direction) > 1e-10f;
        if (isDirection && !span.isEmpty())
            cut(span, glm::dot(offset, direction), glm::dot(way, direction),
                a.reach(direction) + b.reach(direction));
    };
    for (int i = 0; i < 3; ++i) {
        cutAlong(a.axes[i]);
        cutAlong(b.axes[i]);
    }
    for (const vec3& first : a.axes)
        for (const vec3& second : b.axes)
            cutAlong(glm::cross(first, second));
    return span.isEmpty() ? std::nullopt : std::optional(span.begin);
}

} // namespace engine

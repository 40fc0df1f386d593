#pragma once

#include <array>

#include "engine/core/Math.h"
#include "game/app/core/clTimerBetweenValue.h"

// Moves a point from the first of four to the last, on a curve that the two between pull towards them.
class clTimerBezierCurve
{
public:
    clTimerBezierCurve(float fAllTime, const std::array<engine::vec3, 4>& points)
        : part(fAllTime, 0, 1), points(points)
    {
    }

    engine::vec3 run(float dt) { return At(part.Run(dt)); }
    engine::vec3 runReverse(float dt) { return At(1 - part.Run(dt)); }
    void reset() { part.reset(); }

    float GetRate() const { return part.getRate(); }
    bool isFinished() const { return part.isFinished(); }

private:
    engine::vec3 At(float t) const
    {
        const float rest = 1 - t;
        return rest * rest * (rest * points[0] + 3 * t * points[1]) +
               t * t * (3 * rest * points[2] + t * points[3]);
    }

    clTimerBetweenValue<float> part;
    std::array<engine::vec3, 4> points;
};

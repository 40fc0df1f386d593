#pragma once

#include <span>

#include "engine/core/Math.h"

class RandomExtension
{
public:
    // --- for rules
    // True in so many cases against so many others; in so many of all; in so many of a hundred.
    static bool RandomResultWithDoubleInt(int leftPoint, int rightPoint);
    static bool RandomResultWithSingleInt(int resultPoint, int TotalPoint);
    static bool RandomPercentResult(int expectEventRate);
    // The index of a choice by weights; their number where all are 0.
    static int RandomMultiItem(std::span<const int> rateList);

    // --- for looks, in the plane of the screen
    // One unit long, at a whole number of degrees.
    static engine::vec3 RandomVector3In2D();
    static engine::vec3 RandomRangePosInCircle(engine::vec3 pos, float radius);
};

#pragma once

#include "engine/core/Math.h"

// How a burst of icons flies. Distances are units of the world, times are seconds; each icon draws its own
// between the two ends.
struct FlyCourse
{
    engine::vec3 startPos{0};
    engine::vec3 endPos{0};

    // How far the icons burst apart at first. Without any distance they pop up in place.
    float minDis = 0;
    float maxDis = 0;
    float disRatio = 0;
    float minTime1 = 0;
    float maxTime1 = 0.25f;
    // Of the way to the counter.
    float minTime2 = 0.25f;
    float maxTime2 = 0.8f;

    // The wide burst of coins that a battle brings.
    static FlyCourse Wide(engine::vec3 from, engine::vec3 to)
    {
        return {.startPos = from,
                .endPos = to,
                .minDis = 0.15f,
                .maxDis = 0.55f,
                .disRatio = 10,
                .minTime1 = 0.25f};
    }
};

#pragma once

#include "engine/core/Math.h"

class Extension
{
public:
    // Degrees between two directions; below 0 where the second one lies to the left, seen from above.
    static float GetIncludedAngleInXZ(engine::vec3 vec, engine::vec3 otherVec);
    static float GetIncludedAngleInXZWithABS(engine::vec3 vec, engine::vec3 otherVec);

    // What a picture of that shape, as high as the screen, has to shrink to so that it fits; 1 at most.
    static float VerticalScreenGetScaleRate(float standWidth, float standHeight);
};

#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// Rings of light where the finger has come down. While all of them glow, a tap gets none.
class AwardClickGlows
{
public:
    // Its children are the rings.
    explicit AwardClickGlows(engine::Object& rings);

    void Reset();
    // At a point of the canvas.
    void ShowAwardClickEff(engine::vec2 point);
    void Run(float SecTime);

private:
    engine::Object& rings;
    std::vector<float> secondsLeft;
};

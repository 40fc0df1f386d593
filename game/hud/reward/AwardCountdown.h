#pragma once

#include <string>

#include "engine/core/Math.h"

namespace engine {
class Object;
}

// The seconds that are left on the range. The last ten are large, and grow redder.
class AwardCountdown
{
public:
    explicit AwardCountdown(engine::Object& label) : label(label) {}

    void Reset();
    void ShowGo();
    void Show(int seconds);

private:
    // It jumps whenever it says something else.
    void Write(const std::string& words, float size, engine::Colour colour);

    engine::Object& label;
};

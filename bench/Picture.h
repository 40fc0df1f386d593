#pragma once

#include "engine/render/gpu/Target.h"

// A picture as a player without a GPU gets it, 540 x 960.
class BenchPicture
{
public:
    BenchPicture();

    // Each returns when the picture is finished.
    void draw() const;
    void drawNothing() const;

    // 60 a second.
    static constexpr double longest = 1000 / 60.0;

private:
    const engine::Target target;
};

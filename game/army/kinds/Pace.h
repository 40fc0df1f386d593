#pragma once

#include "engine/core/Math.h"

// Notices when somebody hardly gets on in a crowd, so that he stands instead of running on the spot.
class Pace
{
public:
    // He sets out.
    void Start(engine::vec3 place, float speed);
    // Each tick. True when isStuck has changed.
    bool Watch(engine::vec3 place, float SecTime);

    bool isStuck = false;

private:
    // Metres a second, lately.
    float speed = 0;
    engine::vec3 lastPlace{0};
};

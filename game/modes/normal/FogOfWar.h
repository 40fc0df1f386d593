#pragma once

#include <vector>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"

class Army;

namespace engine {
class Object;
}

// Fog over all the battlefield but the player's home. It parts around his troops and closes behind them, and
// monsters in it can't be seen. It only hides: everybody fights as he does on a clear day.
class FogOfWar
{
public:
    FogOfWar(const Army& explorers, const Army& tracked);

    // Each tick.
    void Run(float SecTime);

private:
    struct Cloud
    {
        engine::Handle<engine::Object> object;
        engine::vec3 place;
        float size;
        // Of its size.
        float share = 1;
    };

    // At that place: 0 is clear, 1 is as thick as it gets.
    float Density(engine::vec3 place) const;

    const Army& explorers;
    const Army& tracked;
    std::vector<Cloud> clouds;
    // Where the explorers are in this tick.
    std::vector<engine::vec3> lights;
};

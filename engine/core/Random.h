#pragma once

#include <cstdint>

namespace engine {

// A seeded stream of numbers. The game and its decoration draw from two streams, so that drawing more
// or fewer effects never changes a battle.
class Random
{
public:
    static Random& game();
    static Random& decoration();

    void seed(uint64_t value);

    // From low up to, but not including, high; low when there is nothing between them.
    int range(int low, int high);
    // From low to high, both possible.
    float range(float low, float high);

private:
    uint64_t next();

    uint64_t state = 0x9E3779B97F4A7C15ull;
};

} // namespace engine

#include "engine/core/Random.h"

namespace engine {

Random& Random::game()
{
    static Random stream;
    return stream;
}

Random& Random::decoration()
{
    static Random stream;
    return stream;
}

void Random::seed(uint64_t value)
{
    // All seeds walk the same ring of states. Scrambled, neighbours start far apart on it.
    state = value;
    state = next();
}

uint64_t Random::next()
{
    state += 0x9E3779B97F4A7C15ull;
    uint64_t z = state;
    z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9ull;
    z = (z ^ (z >> 27)) * 0x94D049BB133111EBull;
    return z ^ (z >> 31);
}

int Random::range(int low, int high)
{
    if (high <= low)
        return low;
    return int(low + int64_t(next() % uint64_t(int64_t(high) - low)));
}

float Random::range(float low, float high)
{
    const double part = double(next() >> 40) / double((1ull << 24) - 1);
    return float(low + (double(high) - low) * part);
}

} // namespace engine

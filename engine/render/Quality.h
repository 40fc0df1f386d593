#pragma once

namespace engine {

// How finely the world is drawn. Nobody chooses it by hand: the window measures its own pictures and goes
// down a step when the machine can't keep up. Pictures for a script always have the best.
struct Quality
{
    // The share of their sides that round parts keep, never fewer than four.
    float sides = 1;
    // The same for the flattened shadows of figures; 0 leaves only the soft ellipses.
    float shadowSides = 1;
    // The most pixels from top to bottom; larger views stretch the world, never the interface.
    int height = 1 << 16;

    bool operator==(const Quality&) const = default;

    // Can change between two pictures.
    static const Quality& get();
    static void set(const Quality& quality);
};

} // namespace engine

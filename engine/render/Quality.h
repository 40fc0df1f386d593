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
    // Of every pixel; several of them smoothe the edges.
    int samples = 4;
    // Large windows stretch a smaller world. The interface stays sharp.
    bool savesPixels = false;

    // Can change between two pictures.
    static const Quality& get();

    // What a machine without a GPU begins with.
    static void beginCoarse();
    // False when there is nothing left to save.
    static bool goDown();
};

} // namespace engine

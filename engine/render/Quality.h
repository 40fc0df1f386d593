#pragma once

namespace engine {

// How finely the world is drawn. Nobody chooses it by hand: the window measures its own pictures and goes
// down a step when the machine can't keep up. Pictures for a script always have the best.
struct Quality
{
    // The share of their sides that round parts keep, never fewer than four.
    float sides = 1;
    // The same for what is so far away that nobody can count them.
    float farSides = 1;
    // Without them, only the soft ellipses under everything are left.
    bool shadows = true;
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

#pragma once

#include <cstddef>

namespace engine {

// How finely the world is drawn. Nobody chooses it by hand; see SpeedWatch.
struct Quality
{
    // The share of their sides that round parts keep, never fewer than four.
    float sides = 1;
    // The same for what is so far away that nobody can count them.
    float farSides = 1;
    // Without them, only the soft ellipses under everything are left.
    bool shadows = true;
    // The pieces of a joint that measures fewer metres throw one shadow together.
    float oneShadowBelow = 0;
    // Of every pixel; several of them smoothe the edges.
    int samples = 4;
    // Of the world, in pixels; 0 for as many as the window has. The interface stays sharp.
    int mostHeight = 0;

    // Can change between two pictures.
    static const Quality& get();

    // What a machine without a GPU begins with. It never gets finer.
    static void beginCoarse();
    // Both are false when there is no further step.
    static bool goDown();
    static bool goUp();
};

// While one exists, every picture has the best quality: for those that are kept.
class BestQuality
{
public:
    BestQuality();
    ~BestQuality();
    BestQuality(const BestQuality&) = delete;
    BestQuality& operator=(const BestQuality&) = delete;

private:
    const size_t before;
};

} // namespace engine

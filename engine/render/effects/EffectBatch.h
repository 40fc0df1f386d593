#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

// Coloured triangles that blend, each over those before it: the ground, soft shadows, rings, sparks, bars.
class EffectBatch
{
public:
    EffectBatch();
    ~EffectBatch();
    EffectBatch(const EffectBatch&) = delete;
    EffectBatch& operator=(const EffectBatch&) = delete;

    struct Point
    {
        Point(vec3 at, const Colour& colour);

        vec3 at;
        std::array<uint8_t, 4> colour;
    };

    void triangle(const Point& a, const Point& b, const Point& c);
    // Its corners in order round it.
    void quad(const Point& a, const Point& b, const Point& c, const Point& d);
    // Triangles from the first point to each two neighbours among the others.
    void fan(std::span<const Point> corners);
    // A flat ellipse whose colour changes from the middle to the rim.
    void disc(vec3 centre, vec2 radius, const Colour& middle, const Colour& rim, int sides = 20);

    // The darkness under something that stands there.
    void softShadow(vec3 at, vec2 foot);

    void clear();
    void draw();

private:
    std::vector<Point> points;
    std::vector<uint32_t> indices;
    bool changed = false;
    unsigned layout = 0;
    std::array<unsigned, 2> buffers{};
};

} // namespace engine

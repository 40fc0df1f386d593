#pragma once

#include <span>

#include "engine/render/WorldShaders.h"
#include "engine/render/effects/EffectBatch.h"

namespace engine {

struct MeshVertex;

// The shadows that solid things throw onto the ground. Each piece of a thing is taken for a body without
// dents, whose shadow is a single polygon.
class Shadows
{
public:
    // Those points of a piece that can become corners of its shadow; none when it is too small to matter.
    static std::vector<vec3> cornersOf(std::span<const MeshVertex> piece);
    // These pieces are so small that the Quality gives them one shadow together.
    static bool isOneBody(std::span<const MeshVertex> pieces);

    void begin(const WorldView& seen);
    void add(std::span<const vec3> corners, const mat4& place);
    void draw();

private:
    EffectBatch polygons;
    WorldView view;
    // Of the piece that is being added.
    std::vector<vec2> fallen;
    std::vector<vec2> outline;
    std::vector<EffectBatch::Point> polygon;
};

} // namespace engine

#pragma once

#include <cstdint>

#include "engine/core/Math.h"

namespace engine {

class MeshBuilder;

// One of the places in which a mesh is drawn.
struct MeshInstance
{
    explicit MeshInstance(const mat4& place, Colour tint = {1, 1, 1, 0});

    std::array<vec4, 3> rows;
    // Covers the mesh's own colours as far as its alpha says.
    std::array<uint8_t, 4> tint;
};

// Triangles on the GPU that are drawn in many places at once.
class Mesh
{
public:
    explicit Mesh(const MeshBuilder& built);
    ~Mesh();
    Mesh(const Mesh&) = delete;
    Mesh& operator=(const Mesh&) = delete;

    // Draws instances of the buffer that is bound for vertices.
    void draw(size_t firstInstance, size_t instanceCount) const;

private:
    unsigned layout = 0;
    std::array<unsigned, 2> buffers{};
    int indexCount = 0;
};

} // namespace engine

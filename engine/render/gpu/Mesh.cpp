/*
 * Keeps triangles in GPU buffers and draws them many times with one call. The constructor uploads
 * vertices and indices and records their layout; attributes 0 to 2 come from the mesh, 3 to 6 from
 * a buffer of instances that the caller binds before drawing.
 */
#include "engine/render/gpu/Mesh.h"

#include <GLES3/gl3.h>

#include "engine/render/models/MeshBuilder.h"

namespace engine {

MeshInstance::MeshInstance(const mat4& place, Colour colour)
{
    // glm stores columns. Turned into rows, the last one is 0, 0, 0, 1 for an affine place and can
    // be left out; a shift by 5 along x ends up in rows[0].w.
    const mat4 byRows = glm::transpose(place);
    rows = {byRows[0], byRows[1], byRows[2]};
    // Clamped first, since a float out of range must not be converted to a byte. 0.5 becomes 128.
    for (int i = 0; i < 4; ++i)
        tint[size_t(i)] = uint8_t(std::clamp(colour[i], 0.0f, 1.0f) * 255 + 0.5f);
}

static const void* offset(size_t bytes)
{
    return reinterpret_cast<const void*>(bytes);
}

Mesh::Mesh(const MeshBuilder& built) : indexCount(int(built.indices.size()))
{
    glGenVertexArrays(1, &layout);
    glBindVertexArray(layout);
    glGenBuffers(2, buffers.data());

    glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(built.vertices.size() * sizeof(MeshVertex)),
                 built.vertices.data(), GL_STATIC_DRAW);
    // The bound vertex array remembers this buffer, so drawing need not bind it again.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(built.indices.size() * sizeof(uint32_t)),
                 built.indices.data(), GL_STATIC_DRAW);

    constexpr GLsizei stride = sizeof(MeshVertex);
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, stride, offset(offsetof(MeshVertex, at)));
    glVertexAttribPointer(1, 3, GL_SHORT, GL_TRUE, stride, offset(offsetof(MeshVertex, normal)));
    glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, offset(offsetof(MeshVertex, colour)));
    for (GLuint i = 0; i < 7; ++i)
        glEnableVertexAttribArray(i);
    // These advance once per instance instead of once per vertex.
    for (GLuint i = 3; i < 7; ++i)
        glVertexAttribDivisor(i, 1);
    glBindVertexArray(0);
}

Mesh::~Mesh()
{
    glDeleteBuffers(2, buffers.data());
    glDeleteVertexArrays(1, &layout);
}

void Mesh::draw(size_t first, size_t count) const
{
    glBindVertexArray(layout);
    constexpr GLsizei stride = sizeof(MeshInstance);
    // OpenGL ES 3.0 has no first instance for a draw call, so the pointers are moved to it
    // instead. They refer to the buffer bound at this moment.
    const size_t start = first * sizeof(MeshInstance);
    for (GLuint row = 0; row < 3; ++row)
        glVertexAttribPointer(3 + row, 4, GL_FLOAT, GL_FALSE, stride, offset(start + row * sizeof(vec4)));
    glVertexAttribPointer(6, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride,
                          offset(start + offsetof(MeshInstance, tint)));
    glDrawElementsInstanced(GL_TRIANGLES, indexCount, GL_UNSIGNED_INT, nullptr, GLsizei(count));
}

} // namespace engine

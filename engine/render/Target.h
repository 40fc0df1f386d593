#pragma once

#include "engine/core/Math.h"

namespace engine {

// Memory to draw into, with depth and stencil.
class Target
{
public:
    explicit Target(glm::ivec2 size);
    ~Target();
    Target(const Target&) = delete;
    Target& operator=(const Target&) = delete;

    unsigned framebuffer() const { return frame; }
    void bindTexture(int unit) const;

    const glm::ivec2 size;

private:
    unsigned frame = 0;
    unsigned colour = 0;
    unsigned depth = 0;
};

} // namespace engine

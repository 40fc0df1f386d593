#pragma once

#include "engine/core/Math.h"

namespace engine {

// Memory to draw into, with depth and stencil.
class Target
{
public:
    // More than one sample a pixel smoothes the edges.
    explicit Target(glm::ivec2 size, int samples = 1);
    ~Target();
    Target(const Target&) = delete;
    Target& operator=(const Target&) = delete;

    // Where to draw.
    unsigned framebuffer() const { return drawn; }
    // What was drawn, with one sample a pixel: ready to be copied, or as a texture.
    unsigned finish() const;
    void bindResult(int unit) const;

    const glm::ivec2 size;
    const int samples;

private:
    unsigned drawn = 0;
    unsigned depth = 0;
    unsigned result = 0;
    // Only with several samples: their colours, and the way from them to the result.
    unsigned sampled = 0;
    unsigned resolved = 0;
};

} // namespace engine

#pragma once

#include <vector>

#include "engine/core/Math.h"

namespace engine {

class Texture;

// A picture on the GPU, with premultiplied alpha, so that edges blend cleanly at every size.
class GpuTexture
{
public:
    // Decodes and copies the picture when it is drawn for the first time. A damaged one is an error line
    // and stays invisible.
    static const GpuTexture& of(const Texture& texture);

    // Four bytes each, premultiplied.
    using Pixels = std::vector<unsigned char>;
    GpuTexture(glm::ivec2 size, Pixels pixels);
    ~GpuTexture();
    GpuTexture(const GpuTexture&) = delete;
    GpuTexture& operator=(const GpuTexture&) = delete;

    void bind(int unit) const;

private:
    unsigned id = 0;
};

} // namespace engine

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
    // and stays invisible. Density is the number of pixels for each canvas unit: a small window needs only a
    // quarter of the memory.
    static const GpuTexture& of(const Texture& texture, float density);
    // Does that for one texture that nobody has drawn yet, so that later no picture waits for several. Not
    // after a picture that has waited already.
    static void readAhead(float density);

    // Four bytes each, premultiplied.
    using Pixels = std::vector<unsigned char>;
    GpuTexture(glm::ivec2 size, Pixels pixels, bool isHalved);
    ~GpuTexture();
    GpuTexture(const GpuTexture&) = delete;
    GpuTexture& operator=(const GpuTexture&) = delete;

    void bind(int unit) const;

private:
    static bool isReady(const Texture& texture, float density);

    unsigned id = 0;
    const bool isHalved;
};

} // namespace engine

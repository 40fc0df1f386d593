#pragma once

#include <future>
#include <string>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

class Texture;

// A picture on the GPU, with premultiplied alpha, so that edges blend cleanly at every size.
class GpuTexture
{
public:
    // Waits for the picture when it is drawn for the first time. A damaged one is an error line and stays
    // invisible. Density is the number of pixels for each canvas unit: a small window needs only a quarter of
    // the memory.
    static const GpuTexture& of(const Texture& texture, float density);
    // Gets the textures ready that nobody has drawn yet, one after the other, so that later no picture waits.
    // Another thread decodes them. Adds nothing to a picture that has waited already.
    static void readAhead(float density);

    // Begins to decode it.
    GpuTexture(const Texture& texture, bool isHalved);
    ~GpuTexture();
    GpuTexture(const GpuTexture&) = delete;
    GpuTexture& operator=(const GpuTexture&) = delete;

    void bind(int unit) const;

private:
    // Four bytes each, premultiplied.
    using Pixels = std::vector<unsigned char>;
    struct Decoded
    {
        glm::ivec2 size{1};
        // Each half as large as the one before.
        std::vector<Pixels> levels{Pixels(4)};
        std::string fault{};
    };

    static Decoded decode(const std::vector<unsigned char>& png, bool isHalved);
    static Pixels halve(const Pixels& pixels, glm::ivec2 size);
    static bool isBegun(const Texture& texture, float density);
    // Onto the GPU, as soon as it is decoded.
    void copy(const std::string& name) const;

    const bool isHalved;
    // Until it is on the GPU.
    mutable std::future<Decoded> decoded;
    mutable unsigned id = 0;
};

} // namespace engine

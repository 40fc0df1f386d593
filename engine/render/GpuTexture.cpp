/*
 * Turns a PNG held in memory into an OpenGL texture with premultiplied alpha. The first call of
 * "of" decodes the picture, and the result stays in the Texture for later calls. The constructor
 * uploads the full size and up to two halved levels. A picture that can't be read is logged and
 * replaced by a single pixel, so the caller still has something to bind.
 */
#include "engine/render/GpuTexture.h"

#include <epoxy/gl.h>
#include <png.h>

#include "engine/assets/Assets.h"
#include "engine/core/Log.h"
#include "engine/render/Device.h"

namespace engine {

// Colour is scaled by alpha before any pixels are mixed, so that see-through ones add none of
// theirs to the smaller levels or to filtered edges.
static void premultiply(GpuTexture::Pixels& pixels)
{
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const unsigned alpha = pixels[i + 3];
        if (alpha == 255)
            continue;
        for (size_t channel = i; channel < i + 3; ++channel)
            pixels[channel] = static_cast<unsigned char>((pixels[channel] * alpha + 127) / 255);
    }
}

static std::shared_ptr<const GpuTexture> decode(const Texture& texture)
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (png_image_begin_read_from_memory(&image, texture.png.data(), texture.png.size())) {
        image.format = PNG_FORMAT_RGBA;
        GpuTexture::Pixels pixels(PNG_IMAGE_SIZE(image));
        if (png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr)) {
            premultiply(pixels);
            return std::make_shared<GpuTexture>(glm::ivec2(image.width, image.height), std::move(pixels));
        }
    }
    log::error("picture " + texture.name + " is damaged: " + image.message);
    png_image_free(&image);
    return std::make_shared<GpuTexture>(glm::ivec2(1), GpuTexture::Pixels(4));
}

const GpuTexture& GpuTexture::of(const Texture& texture)
{
    if (!texture.gpu)
        texture.gpu = decode(texture);
    return *texture.gpu;
}

// Half as large: each pixel is the mean of four.
static GpuTexture::Pixels halve(const GpuTexture::Pixels& pixels, glm::ivec2 size)
{
    const size_t line = size_t(size.x) * 4;
    // An odd last column or row is dropped: 5 by 3 becomes 2 by 1.
    const glm::ivec2 half = size / 2;
    GpuTexture::Pixels result(size_t(half.x) * size_t(half.y) * 4);
    unsigned char* to = result.data();
    for (int y = 0; y < half.y; ++y) {
        const unsigned char* from = &pixels[size_t(y) * 2 * line];
        for (int x = 0; x < half.x; ++x, from += 8)
            for (int channel = 0; channel < 4; ++channel) {
                // The pixel, its right neighbour and the two below them, a line further on. Adding
                // 2 rounds: 10, 10, 11 and 11 give 11.
                const unsigned char* at = from + channel;
                *to++ = static_cast<unsigned char>((at[0] + at[4] + at[line] + at[line + 4] + 2) / 4);
            }
    }
    return result;
}

GpuTexture::GpuTexture(glm::ivec2 size, Pixels pixels)
{
    glGenTextures(1, &id);
    bind(0);
    // Further levels would mix neighbours of an atlas.
    constexpr int smallestLevel = 2;
    int level = 0;
    for (;; ++level) {
        glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, size.x, size.y, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                     pixels.data());
        // Stops before a side would shrink to 0: 256 by 3 gets one more level, 128 by 1.
        if (level == smallestLevel || std::min(size.x, size.y) < 2)
            break;
        pixels = halve(pixels, size);
        size /= 2;
    }
    // Without this limit OpenGL expects levels down to a single pixel and takes the texture for
    // incomplete.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, level);
    // Mixing two levels costs a processor half as much again.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                    Device::get().isSoftware() ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

GpuTexture::~GpuTexture()
{
    glDeleteTextures(1, &id);
}

void GpuTexture::bind(int unit) const
{
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, id);
}

} // namespace engine

#include "engine/render/gpu/GpuTexture.h"

#include <GLES3/gl3.h>
#include <png.h>

#include "engine/assets/Assets.h"
#include "engine/core/Log.h"
#include "engine/render/gpu/Device.h"

namespace engine {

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

// Half as large: each pixel is the mean of four.
static GpuTexture::Pixels halve(const GpuTexture::Pixels& pixels, glm::ivec2 size)
{
    const size_t line = size_t(size.x) * 4;
    const glm::ivec2 half = size / 2;
    GpuTexture::Pixels result(size_t(half.x) * size_t(half.y) * 4);
    unsigned char* to = result.data();
    for (int y = 0; y < half.y; ++y) {
        const unsigned char* from = &pixels[size_t(y) * 2 * line];
        for (int x = 0; x < half.x; ++x, from += 8)
            for (int channel = 0; channel < 4; ++channel) {
                const unsigned char* at = from + channel;
                *to++ = static_cast<unsigned char>((at[0] + at[4] + at[line] + at[line + 4] + 2) / 4);
            }
    }
    return result;
}

static std::shared_ptr<const GpuTexture> decode(const Texture& texture, bool isHalved)
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (png_image_begin_read_from_memory(&image, texture.png.data(), texture.png.size())) {
        image.format = PNG_FORMAT_RGBA;
        GpuTexture::Pixels pixels(PNG_IMAGE_SIZE(image));
        if (png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr)) {
            premultiply(pixels);
            glm::ivec2 size(image.width, image.height);
            if (isHalved) {
                pixels = halve(pixels, size);
                size /= 2;
            }
            return std::make_shared<GpuTexture>(size, std::move(pixels), isHalved);
        }
    }
    log::error("picture " + texture.name + " is damaged: " + image.message);
    png_image_free(&image);
    return std::make_shared<GpuTexture>(glm::ivec2(1), GpuTexture::Pixels(4), false);
}

static bool canBeHalved(float density)
{
    return density <= 0.5f;
}

bool GpuTexture::isReady(const Texture& texture, float density)
{
    return texture.gpu && (!texture.gpu->isHalved || canBeHalved(density));
}

// The picture that is being drawn has had to wait for a texture.
static bool hasWaited = false;

const GpuTexture& GpuTexture::of(const Texture& texture, float density)
{
    if (!isReady(texture, density)) {
        texture.gpu = decode(texture, canBeHalved(density));
        hasWaited = true;
    }
    return *texture.gpu;
}

void GpuTexture::readAhead(float density)
{
    if (std::exchange(hasWaited, false))
        return;
    for (const Texture* texture : Texture::all())
        if (!isReady(*texture, density)) {
            texture->gpu = decode(*texture, canBeHalved(density));
            return;
        }
}

GpuTexture::GpuTexture(glm::ivec2 size, Pixels pixels, bool isHalved) : isHalved(isHalved)
{
    glGenTextures(1, &id);
    bind(0);
    // Further levels would mix neighbours of an atlas.
    const int levels = size.x < 4 || size.y < 4 ? 1 : isHalved ? 2 : 3;
    glTexStorage2D(GL_TEXTURE_2D, levels, GL_RGBA8, size.x, size.y);
    for (int level = 0; level < levels; ++level) {
        if (level > 0) {
            pixels = halve(pixels, size);
            size /= 2;
        }
        glTexSubImage2D(GL_TEXTURE_2D, level, 0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    }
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

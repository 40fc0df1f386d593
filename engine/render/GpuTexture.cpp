#include "engine/render/GpuTexture.h"

#include <epoxy/gl.h>
#include <png.h>

#include "engine/assets/Assets.h"
#include "engine/core/Log.h"
#include "engine/render/Device.h"

namespace engine {

static void premultiply(std::vector<unsigned char>& pixels)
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
    std::vector<unsigned char> pixels;
    if (png_image_begin_read_from_memory(&image, texture.png.data(), texture.png.size())) {
        image.format = PNG_FORMAT_RGBA;
        pixels.resize(PNG_IMAGE_SIZE(image));
        if (png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr)) {
            premultiply(pixels);
            return std::make_shared<GpuTexture>(glm::ivec2(image.width, image.height), pixels.data());
        }
    }
    log::error("picture " + texture.name + " is damaged: " + image.message);
    png_image_free(&image);
    constexpr unsigned char clear[4] = {};
    return std::make_shared<GpuTexture>(glm::ivec2(1), clear);
}

const GpuTexture& GpuTexture::of(const Texture& texture)
{
    if (!texture.gpu)
        texture.gpu = decode(texture);
    return *texture.gpu;
}

GpuTexture::GpuTexture(glm::ivec2 size, const unsigned char* premultipliedPixels)
{
    // Further levels would mix neighbours of an atlas.
    constexpr int smallestLevel = 2;
    glGenTextures(1, &id);
    bind(0);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, size.x, size.y, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                 premultipliedPixels);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, smallestLevel);
    // Mixing two levels costs a processor half as much again.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                    Device::get().isSoftware() ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    glGenerateMipmap(GL_TEXTURE_2D);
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

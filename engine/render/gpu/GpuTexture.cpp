/*
 * Brings PNG pictures onto the GPU in two stages. Another thread decodes, premultiplies and
 * shrinks them, and the drawing thread then copies the levels into a texture. The future links the
 * stages: it is valid until the copy has taken its result, so its state tells whether a texture is
 * still to be copied. Drawing waits for the picture it needs, while reading ahead moves on only
 * when nothing has to be waited for.
 */
#include "engine/render/gpu/GpuTexture.h"

#include <GLES3/gl3.h>
#include <png.h>

#include "engine/assets/Assets.h"
#include "engine/core/Log.h"
#include "engine/render/gpu/Device.h"

namespace engine {

// --- decoding, on any thread

static void premultiply(std::vector<unsigned char>& pixels)
{
    for (size_t i = 0; i < pixels.size(); i += 4) {
        const unsigned alpha = pixels[i + 3];
        if (alpha == 255)
            continue;
        // Adding 127 rounds to the nearest: 200 at alpha 128 is 25727 / 255, which gives 100.
        for (size_t channel = i; channel < i + 3; ++channel)
            pixels[channel] = static_cast<unsigned char>((pixels[channel] * alpha + 127) / 255);
    }
}

// Half as large: each pixel is the mean of four.
GpuTexture::Pixels GpuTexture::halve(const Pixels& pixels, glm::ivec2 size)
{
    const size_t line = size_t(size.x) * 4;
    // An odd last row or column is dropped, which matches how OpenGL sizes its levels.
    const glm::ivec2 half = size / 2;
    Pixels result(size_t(half.x) * size_t(half.y) * 4);
    unsigned char* to = result.data();
    for (int y = 0; y < half.y; ++y) {
        const unsigned char* from = &pixels[size_t(y) * 2 * line];
        for (int x = 0; x < half.x; ++x, from += 8)
            for (int channel = 0; channel < 4; ++channel) {
                // The pixel, its right neighbour and the two below them. Adding 2 before the
                // division rounds the mean.
                const unsigned char* at = from + channel;
                *to++ = static_cast<unsigned char>((at[0] + at[4] + at[line] + at[line + 4] + 2) / 4);
            }
    }
    return result;
}

GpuTexture::Decoded GpuTexture::decode(const std::vector<unsigned char>& png, bool isHalved)
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    if (!png_image_begin_read_from_memory(&image, png.data(), png.size()))
        return {.fault = image.message};
    // Must be set before the size is asked for, which depends on the format. A failed read returns
    // the defaults of Decoded: a single transparent pixel.
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels(PNG_IMAGE_SIZE(image));
    if (!png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr))
        return {.fault = image.message};

    // Comes before any halving, so that the colour of transparent pixels does not bleed into the
    // mean.
    premultiply(pixels);
    glm::ivec2 size(image.width, image.height);
    if (isHalved) {
        pixels = halve(pixels, size);
        size /= 2;
    }
    Decoded result{.size = size, .levels = {std::move(pixels)}};
    // Further levels would mix neighbours of an atlas.
    const size_t levels = size.x < 4 || size.y < 4 ? 1 : isHalved ? 2 : 3;
    // A picture 1024 wide gets levels of 1024, 512 and 256, or 512 and 256 when halved: both end
    // at a quarter of the original.
    for (; result.levels.size() < levels; size /= 2)
        result.levels.push_back(halve(result.levels.back(), size));
    return result;
}

// The thread reads the PNG bytes in place, so they must stay unchanged until it is done.
// Destroying the future of std::async waits for that.
GpuTexture::GpuTexture(const Texture& texture, bool isHalved)
    : isHalved(isHalved), decoded(std::async(std::launch::async, [&png = texture.png, isHalved] {
          return decode(png, isHalved);
      }))
{
}

// --- on the drawing thread

static bool canBeHalved(float density)
{
    return density <= 0.5f;
}

bool GpuTexture::isBegun(const Texture& texture, float density)
{
    // A full picture serves any density, a halved one just the low ones. When the window grows,
    // the halved one is therefore replaced; when it shrinks, the full one stays.
    return texture.gpu && (!texture.gpu->isHalved || canBeHalved(density));
}

// The picture that is being drawn has had to wait for a texture.
static bool hasWaited = false;

const GpuTexture& GpuTexture::of(const Texture& texture, float density)
{
    if (!isBegun(texture, density))
        texture.gpu = std::make_shared<GpuTexture>(texture, canBeHalved(density));
    // Copying takes the result out of the future, so this happens once for each GpuTexture.
    if (texture.gpu->decoded.valid()) {
        texture.gpu->copy(texture.name);
        hasWaited = true;
    }
    return *texture.gpu;
}

void GpuTexture::readAhead(float density)
{
    // Clears the mark as well, so the next call goes on reading ahead.
    if (std::exchange(hasWaited, false))
        return;
    for (const Texture* texture : Texture::all()) {
        if (!isBegun(*texture, density)) {
            texture->gpu = std::make_shared<GpuTexture>(*texture, canBeHalved(density));
            return;
        }
        const std::future<Decoded>& decoded = texture->gpu->decoded;
        if (!decoded.valid())
            continue;
        // A wait of zero seconds merely asks. If the thread is still busy, no second decoding is
        // begun beside it.
        if (decoded.wait_for(std::chrono::seconds(0)) != std::future_status::ready)
            return;
        texture->gpu->copy(texture->name);
    }
}

void GpuTexture::copy(const std::string& name) const
{
    const Decoded picture = decoded.get();
    // Goes on after the error, with the transparent pixel that stands in for the picture.
    if (!picture.fault.empty())
        log::error("picture " + name + " is damaged: " + picture.fault);

    glGenTextures(1, &id);
    bind(0);
    glm::ivec2 size = picture.size;
    // Storage of a fixed number of levels makes the texture complete although the chain stops
    // before one pixel.
    glTexStorage2D(GL_TEXTURE_2D, GLsizei(picture.levels.size()), GL_RGBA8, size.x, size.y);
    for (size_t level = 0; level < picture.levels.size(); ++level, size /= 2)
        glTexSubImage2D(GL_TEXTURE_2D, GLint(level), 0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE,
                        picture.levels[level].data());
    // Mixing two levels costs a processor half as much again.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                    Device::get().isSoftware() ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR_MIPMAP_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    // Repeating, the default of OpenGL, would blend each edge with the opposite one.
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}

GpuTexture::~GpuTexture()
{
    // The id is 0 as long as nothing has been copied.
    if (id)
        glDeleteTextures(1, &id);
}

void GpuTexture::bind(int unit) const
{
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, id);
}

} // namespace engine

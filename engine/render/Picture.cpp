/*
 * Puts a picture together: the world goes into a target of its own size, from there to its place,
 * and the interface is drawn on top. draw runs these steps and keeps its GPU objects in Tools from
 * one picture to the next. save sends the same steps into a target of its own, reads the pixels
 * back and writes them as a PNG.
 */
#include "engine/render/Picture.h"

#include <stdexcept>

#include <GLES3/gl3.h>
#include <png.h>

#include "engine/gui/Canvas.h"
#include "engine/platform/Screen.h"
#include "engine/render/GuiDrawer.h"
#include "engine/render/Quality.h"
#include "engine/render/Veil.h"
#include "engine/render/WorldDrawer.h"
#include "engine/render/gpu/Device.h"
#include "engine/render/gpu/GpuTexture.h"
#include "engine/render/gpu/Target.h"

namespace engine::picture {

namespace {

// Brings a finished world to its place: stretched, and through the veil if there is one.
class Stretcher
{
public:
    // The vertex array stays empty, since the vertex program makes its corners from gl_VertexID.
    Stretcher() : shader("veil", vertexProgram, fragmentProgram) { glGenVertexArrays(1, &noVertices); }

    // A plain copy does only when neither size nor colours change. Without a veil, grey 0 and
    // darkness 1 leave the colours as they are.
    void copy(const Target& world, const Place& place)
    {
        const Veil* const veil = Veil::current();
        if (!veil && world.size == place.size)
            copyAsItIs(world, place);
        else
            stretch(world, place, veil ? veil->grey : 0, veil ? veil->darkness : 1);
    }

    void stretch(const Target& world, const Place& place, float grey, float darkness)
    {
        world.bindResult(0);
        glBindFramebuffer(GL_FRAMEBUFFER, place.framebuffer);
        glViewport(place.corner.x, place.corner.y, place.size.x, place.size.y);
        glDisable(GL_DEPTH_TEST);
        glDisable(GL_STENCIL_TEST);
        glDisable(GL_CULL_FACE);
        // The world replaces what the place held, so nothing may be blended.
        glDisable(GL_BLEND);
        glBindVertexArray(noVertices);
        shader.use();
        shader.set("world", 0);
        shader.set("grey", grey);
        // Darkness 2 gives a light of 0.5. Values below 1 count as 1, so a veil can't brighten.
        shader.set("light", 1 / std::max(1.0f, darkness));
        // The vertices 0, 1 and 2 land at (-1, -1), (3, -1) and (-1, 3), which encloses the whole
        // clip square without a seam.
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }

private:
    // Costs next to nothing, also without a GPU.
    static void copyAsItIs(const Target& world, const Place& place)
    {
        const glm::ivec2 from = place.corner;
        const glm::ivec2 to = place.corner + place.size;
        glBindFramebuffer(GL_READ_FRAMEBUFFER, world.finish());
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, place.framebuffer);
        glBlitFramebuffer(0, 0, world.size.x, world.size.y, from.x, from.y, to.x, to.y, GL_COLOR_BUFFER_BIT,
                          GL_NEAREST);
        // Joins reading and drawing again, so that the interface drawn next lands in the place.
        glBindFramebuffer(GL_FRAMEBUFFER, place.framebuffer);
    }

    // One triangle that covers the whole place.
    static constexpr const char* vertexProgram = R"(
out vec2 at;

void main()
{
    at = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
    gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
}
)";

    // The weights add up to 1, so a grey pixel keeps its brightness when its colour is taken.
    static constexpr const char* fragmentProgram = R"(
in vec2 at;
uniform sampler2D world;
uniform float grey;
uniform float light;
out vec4 result;

void main()
{
    vec3 colour = texture(world, at).rgb;
    float brightness = dot(colour, vec3(0.299, 0.587, 0.114));
    result = vec4(mix(colour, vec3(brightness), grey) * light, 1.0);
}
)";

    Shader shader;
    unsigned noVertices = 0;
};

// All that stays on the GPU from picture to picture.
struct Tools
{
    Stretcher stretcher;
    GuiDrawer interface;
    DrawList list;
    std::unique_ptr<Target> world;
    // Counts every call of draw, those from save included; the second one triggers the rehearsal.
    int pictures = 0;

    static Tools& get()
    {
        // The device comes first because the members already call OpenGL in their constructors.
        // The tools are never deleted, so no such call happens at exit.
        Device::get();
        static Tools& tools = *new Tools;
        return tools;
    }
};

void makeWorld(Tools& tools, glm::ivec2 worldSize)
{
    const int samples = Quality::get().samples;
    if (!tools.world || tools.world->size != worldSize || tools.world->samples != samples) {
        // Freed before the new one is made, so that both never take memory at once.
        tools.world.reset();
        tools.world = std::make_unique<Target>(worldSize, samples);
    }
}

void showWorld(Tools& tools, const Place& place, glm::ivec2 worldSize)
{
    makeWorld(tools, worldSize);
    glBindFramebuffer(GL_FRAMEBUFFER, tools.world->framebuffer());
    drawWorld(worldSize);
    tools.stretcher.copy(*tools.world, place);
}

// A driver compiles its programs when they are first drawn with, which takes far longer than a picture may. So
// everything is drawn once below a picture of the loader's.
void rehearse(Tools& tools, const Place& place, glm::ivec2 worldSize)
{
    makeWorld(tools, worldSize);
    glBindFramebuffer(GL_FRAMEBUFFER, tools.world->framebuffer());
    rehearseWorld();
    // Calls stretch directly, as copy might choose the plain copy and leave the veil's program
    // undrawn.
    tools.stretcher.stretch(*tools.world, place, 0, 1);

    // Repaints the textured batches of a copy with the paints that the list may lack. The list
    // itself stays as it was built, for the real drawing that follows.
    for (const DrawList::Paint paint : {DrawList::Paint::Plain, DrawList::Paint::GreyTexture}) {
        DrawList list = tools.list;
        for (DrawList::Batch& batch : list.batches)
            if (batch.paint == DrawList::Paint::Texture)
                batch.paint = paint;
        tools.interface.draw(list, Screen::get().canvasSize(), place.corner, place.size);
    }
}

} // namespace

void draw(const Place& place, glm::ivec2 worldSize)
{
    Tools& tools = Tools::get();
    // Pixels for each unit of the canvas: a place twice as wide as the canvas gives 2.
    const float density = float(place.size.x) / Screen::canvasWidth;
    const Canvas* const canvas = Canvas::current();
    if (canvas)
        buildDrawList(canvas->object(), tools.list, density);
    // The first picture is there as soon as it can be.
    if (++tools.pictures == 2)
        rehearse(tools, place, worldSize);

    // An interface that covers everything saves drawing the world. The framebuffer is then bound
    // here, which otherwise happens while the world is brought to its place.
    if (canvas && tools.list.coversWorld)
        glBindFramebuffer(GL_FRAMEBUFFER, place.framebuffer);
    else
        showWorld(tools, place, worldSize);
    if (canvas)
        tools.interface.draw(tools.list, Screen::get().canvasSize(), place.corner, place.size);
    GpuTexture::readAhead(density);
    Device::get().checkErrors("drawing a picture");
}

// Works in place from front to back: pixel 2 moves from bytes 8 to 10 to bytes 6 to 8, so nothing
// unread is overwritten. The vector keeps its length, and its last quarter no longer matters.
static void removeAlpha(std::vector<unsigned char>& pixels)
{
    const size_t count = pixels.size() / 4;
    for (size_t i = 0; i < count; ++i)
        std::copy_n(&pixels[i * 4], 3, &pixels[i * 3]);
}

static void write(const std::string& file, glm::ivec2 size, const std::vector<unsigned char>& pixels)
{
    // Zeroed, as libpng demands of a structure that it hasn't seen yet.
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = unsigned(size.x);
    image.height = unsigned(size.y);
    image.flags = PNG_IMAGE_FLAG_FAST;
    image.format = PNG_FORMAT_RGB;
    // The rows come from the GPU with the lowest first.
    const int upwards = -size.x * 3;
    // A negative stride tells libpng that the image is stored bottom up, while the pointer still
    // names the start of the memory. A width of 1080 gives -3240.
    if (!png_image_write_to_file(&image, file.c_str(), 0, pixels.data(), upwards, nullptr))
        throw std::runtime_error("picture " + file + ": " + image.message);
}

void save(const std::string& file, int width)
{
    const vec2 canvas = Screen::get().canvasSize();
    // Keeps the shape of the canvas: 1000 by 2000 at a width of 500 gives a height of 1000.
    const glm::ivec2 size(width, std::lround(float(width) * canvas.y / canvas.x));
    Device::get();
    const Target target(size);
    // Lasts until the function returns, so draw sees the finest step and the former one comes back
    // even after an exception.
    const BestQuality best;
    draw({target.framebuffer(), {0, 0}, size}, size);

    // Four bytes a pixel is a format that OpenGL ES can always read from such a target, and its
    // rows need no padding.
    std::vector<unsigned char> pixels(size_t(size.x) * size.y * 4);
    glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer());
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    removeAlpha(pixels);
    write(file, size, pixels);
}

} // namespace engine::picture

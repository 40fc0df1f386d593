/*
 * Draws through real GL and reads pixels back. SmallPicture is the common tool: fill its list with
 * rectangles and batches, draw() it into a target of its own, then ask at() for colours. The tests
 * with textures also cover how PNG data is decoded, filtered and, when damaged, left out. Each
 * test calls Device::get() first, since everything else here needs GL to be up.
 */
#include "tests/Common.h"

#include <GLES3/gl3.h>
#include <png.h>

#include "engine/assets/Assets.h"
#include "engine/render/GuiDrawer.h"
#include "engine/render/gpu/Device.h"
#include "engine/render/gpu/Target.h"

TEST(Device, NamesTheFaultOfAShader)
{
    Device::get();
    const std::string vertex = "void main()\n{\n    gl_Position = vec4(0);\n}\n";
    EXPECT_NO_THROW(Shader("fine", vertex, "out vec4 c; void main() { c = vec4(1); }"));
    try {
        Shader("broken", vertex, "out vec4 c;\nvoid main()\n{\n    c = vec3(1);\n}\n");
        FAIL();
    } catch (const std::runtime_error& e) {
        const std::string words = e.what();
        // The fault is in the fourth line of the text passed in, so anything put before the source
        // must not shift the count.
        EXPECT_NE(words.find("broken, fragment: 0:4"), std::string::npos) << words;
    }
}

namespace {

// A canvas of 4 x 8 units, drawn one pixel a unit with an empty pixel around it.
struct SmallPicture
{
    static constexpr glm::ivec2 size{6, 10};

    Target target{size};
    DrawList list;

    void addRectangle(Box2 box, uint32_t colour)
    {
        const auto first = uint32_t(list.vertices.size());
        for (const vec2 corner : {vec2(0, 0), vec2(1, 0), vec2(1, 1), vec2(0, 1)})
            list.vertices.push_back({box.min + corner * box.size(), corner, colour});
        // Both triangles share the diagonal from corner 0 to corner 2, and first moves them past
        // the rectangles already in the list.
        for (const uint32_t i : {0, 1, 2, 0, 2, 3})
            list.indices.push_back(first + i);
    }

    void draw()
    {
        glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer());
        glClearColor(0, 0, 0, 1);
        glClear(GL_COLOR_BUFFER_BIT);
        GuiDrawer().draw(list, {4, 8}, {1, 1}, {4, 8});
    }

    // Red, green and blue as a number; y counts down from the canvas' upper edge.
    uint32_t at(int x, int y) const
    {
        unsigned char pixel[4];
        glBindFramebuffer(GL_FRAMEBUFFER, target.framebuffer());
        // GL counts rows from the lower edge: y 0 reads row 10 - 2 - 0 = 8, just under the empty
        // top row 9. The added 1 skips the empty column on the left, so x -1 and 4 read the
        // border.
        glReadPixels(x + 1, size.y - 2 - y, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, pixel);
        return uint32_t(pixel[0]) << 16 | uint32_t(pixel[1]) << 8 | pixel[2];
    }
};

} // namespace

TEST(GuiDrawer, ClipsAndBlends)
{
    Device::get();
    SmallPicture picture;
    // Reaches past the canvas on three sides to show that nothing spills into the border.
    picture.addRectangle({{-5, -5}, {9, 4}}, 0xFF0000FF);
    picture.addRectangle({{0, 1}, {4, 7}}, 0x80FFFFFF);
    picture.list.batches = {
        {.texture = nullptr, .clip = {{0, 0}, {4, 8}}, .firstIndex = 0, .indexCount = 6},
        {.texture = nullptr, .clip = {{1, 2}, {4, 99}}, .firstIndex = 6, .indexCount = 6},
    };
    picture.draw();

    EXPECT_EQ(picture.at(0, 0), 0xFF0000u);
    EXPECT_EQ(picture.at(0, 3), 0xFF0000u);
    EXPECT_EQ(picture.at(0, 4), 0x000000u);
    EXPECT_EQ(picture.at(1, 1), 0xFF0000u);
    // White at half strength leaves red full and lifts green and blue to 0x80; on black it gives
    // 0x808080.
    EXPECT_EQ(picture.at(1, 2), 0xFF8080u);
    EXPECT_EQ(picture.at(3, 6), 0x808080u);
    EXPECT_EQ(picture.at(3, 7), 0x000000u);
    // Beyond the canvas' own place.
    EXPECT_EQ(picture.at(-1, 0), 0x000000u);
    EXPECT_EQ(picture.at(4, 0), 0x000000u);
}

static std::shared_ptr<const Texture> textureOf(int width, const std::vector<unsigned char>& pixels)
{
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = unsigned(width);
    // Four bytes make a pixel, so 8 bytes at a width of 2 are one row.
    image.height = unsigned(pixels.size() / 4) / image.width;
    image.format = PNG_FORMAT_RGBA;
    png_alloc_size_t size = 10000;
    std::vector<unsigned char> png(size);
    // size goes in as the room in the buffer and comes back as the length written, so the buffer
    // is cut to it afterwards. 10000 bytes are plenty for the few pixels used here.
    png_image_write_to_memory(&image, png.data(), &size, 0, pixels.data(), 0, nullptr);
    png.resize(size);
    return std::make_shared<Texture>("test", png);
}

TEST(GuiDrawer, HasNoHalosRoundPictures)
{
    Device::get();
    const std::vector<unsigned char> redBesideClearWhite = {255, 0, 0, 255, 255, 255, 255, 0};
    SmallPicture picture;
    picture.addRectangle({{0, 0}, {4, 4}}, 0xFFFFFFFF);
    picture.list.batches = {
        {DrawList::Paint::Texture, textureOf(2, redBesideClearWhite), {{0, 0}, {4, 8}}, 0, 6}};
    picture.draw();
    EXPECT_EQ(picture.at(0, 0), 0xFF0000u);
    // Between the two pixels the filter mixes red with clear white. Unless colours are weighted by
    // their alpha before that, white would show in the low 16 bits, which hold green and blue. Red
    // alone may fade towards the right.
    for (int x = 1; x < 4; ++x)
        EXPECT_EQ(picture.at(x, 0) & 0xFFFF, 0u);
    EXPECT_GT(picture.at(1, 0), picture.at(2, 0));
}

TEST(GuiDrawer, GoesOnWithoutADamagedPicture)
{
    Device::get();
    // One error for two draws: the second must not report the fault again, although draw() makes a
    // new GuiDrawer each time.
    expectErrors(1);
    SmallPicture picture;
    picture.addRectangle({{0, 0}, {4, 4}}, 0xFFFFFFFF);
    picture.list.batches = {{DrawList::Paint::Texture,
                             std::make_shared<Texture>("torn", std::vector<unsigned char>(50)),
                             {{0, 0}, {4, 8}},
                             0,
                             6}};
    picture.draw();
    picture.draw();
    EXPECT_EQ(picture.at(0, 0), 0u);
    EXPECT_NE(log::lastError().find("torn"), std::string::npos);
}

/*
 * Checks saved pictures by their pixels: SavedPicture has one written as a PNG, reads it back and
 * removes the file. The test takes a pixel of the interface and one of the world, then adds a Veil
 * and takes both again. Only the world's may change.
 */
#include "tests/engine/gui/CanvasTest.h"

#include <filesystem>

#include <png.h>
#include <unistd.h>

#include "engine/render/Camera.h"
#include "engine/render/Picture.h"
#include "engine/render/Veil.h"

namespace {

struct SavedPicture
{
    int width = 0;
    int height = 0;
    std::vector<unsigned char> pixels;

    explicit SavedPicture(int wantedWidth)
    {
        const std::string file =
            std::filesystem::temp_directory_path() / ("picture-" + std::to_string(getpid()) + ".png");
        picture::save(file, wantedWidth);
        png_image image{};
        image.version = PNG_IMAGE_VERSION;
        png_image_begin_read_from_file(&image, file.c_str());
        // The format has to be set before PNG_IMAGE_SIZE, which depends on it. The row stride of 0
        // below stands for rows without gaps, on which at() relies.
        image.format = PNG_FORMAT_RGB;
        pixels.resize(PNG_IMAGE_SIZE(image));
        png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr);
        width = int(image.width);
        height = int(image.height);
        std::filesystem::remove(file);
    }

    glm::ivec3 at(int x, int y) const
    {
        const unsigned char* const pixel = &pixels[size_t(y * width + x) * 3];
        return {pixel[0], pixel[1], pixel[2]};
    }
};

} // namespace

using Pictures = CanvasTest;

TEST_F(Pictures, ShowTheInterfaceOverTheWorld)
{
    show(R"(<Image name="Plate" box="0 1820 540 100" anchor="bottom" colour="#FF8000"/>)");
    Object::create("camera").add<Camera>();
    Screen::get().setSize(1080, 2160);
    step();
    const SavedPicture picture(108);
    EXPECT_EQ(picture.width, 108);
    EXPECT_EQ(picture.height, 216);
    // The picture is a tenth of the screen, so row 212 is about row 2120 of 2160, on the plate at
    // the lower edge.
    EXPECT_EQ(picture.at(10, 212), glm::ivec3(255, 128, 0));
    const glm::ivec3 sky = picture.at(90, 2);
    // Were the sky grey already, equal red and blue under the veil would prove nothing.
    EXPECT_NE(sky.r, sky.b);

    Veil& veil = Object::create("veil").add<Veil>();
    veil.grey = 1;
    veil.darkness = 2;
    const SavedPicture veiled(108);
    EXPECT_EQ(veiled.at(10, 212), glm::ivec3(255, 128, 0));
    const glm::ivec3 grey = veiled.at(90, 2);
    EXPECT_EQ(grey.r, grey.b);
    // A sky of 100, 150, 200 weighs 140.75 and would have to come out near 70.
    EXPECT_NEAR(grey.g, glm::dot(vec3(sky), vec3(0.299f, 0.587f, 0.114f)) / 2, 2);

    EXPECT_THROW(picture::save("/nowhere/at/all.png"), std::runtime_error);
}

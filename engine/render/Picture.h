#pragma once

#include <string>

#include "engine/core/Math.h"

namespace engine {

// What a player sees at this moment: the world and the interface over it.
namespace picture {

// A part of a framebuffer, counted in pixels from its lower left corner.
struct Place
{
    unsigned framebuffer = 0;
    glm::ivec2 corner{0};
    glm::ivec2 size{0};
};

// The world is drawn at its own size and stretched, the interface always as sharp as the place allows.
void draw(const Place& place, glm::ivec2 worldSize);

// Writes the picture into a PNG file that wide, as high as the shape of the screen makes it. Throws when
// nothing here can draw or the file can't be written.
void save(const std::string& file, int width = 1080);

} // namespace picture

} // namespace engine

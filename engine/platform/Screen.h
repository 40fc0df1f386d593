#pragma once

#include <cstdint>

#include "engine/core/Math.h"

namespace engine {

// The portrait view of the game. Its canvas is always 1080 units wide; the height follows the shape of
// the screen. Wide windows show it centred.
class Screen
{
public:
    static Screen& get();

    static constexpr float canvasWidth = 1080;
    static constexpr float designHeight = 1920;

    // The device's pixels, as the game's rules see them.
    int width() const { return pixels.x; }
    int height() const { return pixels.y; }
    void setSize(int width, int height) { pixels = {width, height}; }

    vec2 canvasSize() const { return {canvasWidth, canvasWidth * float(pixels.y) / float(pixels.x)}; }
    // How far controls at the upper edge of a canvas of that height make room for a phone's camera.
    static float notch(float canvasHeight);

    // The size at which pictures are drawn; the window stretches them.
    glm::ivec2 renderSize() const { return renderPixels.x > 0 ? renderPixels : pixels; }
    void setRenderSize(int width, int height) { renderPixels = {width, height}; }

    // How many pictures the player has seen, and in how many seconds of his watch. None without a window.
    struct Shown
    {
        int64_t pictures = 0;
        double seconds = 0;
    };
    Shown shown() const { return seen; }
    void countPicture(double seconds) { seen = {seen.pictures + 1, seen.seconds + seconds}; }

private:
    Shown seen;
    glm::ivec2 pixels{1080, 1920};
    glm::ivec2 renderPixels{0, 0};
};

} // namespace engine

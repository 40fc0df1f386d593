/*
 * Holds the one screen and works out the room for a phone's camera.
 */
#include "engine/platform/Screen.h"

#include <algorithm>

namespace engine {

Screen& Screen::get()
{
    static Screen screen;
    return screen;
}

float Screen::notch(float canvasHeight)
{
    constexpr float tallHeight = 2340;
    constexpr float deepestNotch = 46;
    const float extra = canvasHeight - designHeight;
    // Gives 0 up to a height of 1920, 23 at 2130, and 46 from 2340 on.
    return deepestNotch * std::clamp(extra / (tallHeight - designHeight), 0.0f, 1.0f);
}

} // namespace engine

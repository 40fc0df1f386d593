/*
 * Projects a world position through the main camera and turns it into an offset from the canvas
 * centre, with y negated.
 */
#include "game/app/core/Global.h"

#include "engine/platform/Screen.h"
#include "engine/render/Camera.h"

vec2 Global::ShowPos2DUI(vec3 position)
{
    const Camera* const camera = Camera::main();
    const auto point = camera ? camera->canvasPoint(position) : std::nullopt;
    // The fallback is the centre itself, so callers can't tell it from a real hit there.
    if (!point)
        return vec2(0);
    // On a canvas of 800 by 600, the point (500, 200) gives (100, 100).
    const vec2 fromCentre = *point - Screen::get().canvasSize() * 0.5f;
    return {fromCentre.x, -fromCentre.y};
}

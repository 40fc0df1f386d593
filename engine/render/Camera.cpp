/*
 * Keeps a list of the living cameras and converts between the world and the canvas. toClip builds
 * the whole way from the world to clip space and canvasPoint sends a point through it. ray goes
 * the opposite way without that matrix, so a change to view, shift or aspect in one has to be made
 * in the other.
 */
#include "engine/render/Camera.h"

#include <pugixml.hpp>

#include "engine/platform/Screen.h"
#include "engine/scene/Object.h"

namespace engine {

static std::vector<Camera*> cameras;

Camera::Camera()
{
    cameras.push_back(this);
}

Camera::~Camera()
{
    std::erase(cameras, this);
}

Camera* Camera::main()
{
    for (Camera* camera : cameras)
        if (camera->isEnabled() && camera->object().isActive())
            return camera;
    return nullptr;
}

mat4 Camera::toClip(float aspect) const
{
    const mat4 fromWorld = glm::inverse(glm::translate(mat4(1), object().worldPosition()) *
                                        glm::mat4_cast(object().worldRotation()));
    // Clip space is two units wide, so a shift of 0.1 becomes 0.2 there, a tenth of the picture.
    const mat4 shifted = glm::translate(mat4(1), vec3(shift * 2.0f, 0));
    return shifted * glm::perspectiveLH_NO(glm::radians(view), aspect, 1.0f, 250.0f) * fromWorld;
}

static float aspectOf(vec2 size)
{
    return size.x / size.y;
}

std::optional<vec2> Camera::canvasPoint(vec3 world) const
{
    const vec2 canvas = Screen::get().canvasSize();
    const vec4 clip = toClip(aspectOf(canvas)) * vec4(world, 1);
    if (clip.w <= 0)
        return {};
    const vec2 upwards = vec2(clip) / clip.w * 0.5f + 0.5f;
    return vec2(upwards.x, 1 - upwards.y) * canvas;
}

Ray Camera::ray(vec2 point) const
{
    const vec2 canvas = Screen::get().canvasSize();
    const vec2 upwards = vec2(point.x, canvas.y - point.y) / canvas - shift;
    const float slope = std::tan(glm::radians(view) / 2);
    // The middle of an unshifted picture is 0.5, 0.5 and gives 0, 0, 1: straight ahead.
    const vec3 way((upwards.x * 2 - 1) * slope * aspectOf(canvas), (upwards.y * 2 - 1) * slope, 1);
    return {object().worldPosition(), glm::normalize(object().worldRotation() * way)};
}

void Camera::read(const pugi::xml_node& node)
{
    view = node.attribute("view").as_float(view);
}

} // namespace engine

#pragma once

#include <optional>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

struct Ray
{
    vec3 origin{0};
    vec3 direction{0, 0, 1};
};

// Looks along the z axis of its object. The first one that is switched on shows the world.
class Camera : public Component
{
public:
    Camera();
    ~Camera() override;

    // Nothing while no camera is on.
    static Camera* main();

    // Degrees from the bottom to the top of the picture.
    float view = 26;
    // Moves the picture sideways and up, in parts of its size; for shaking.
    vec2 shift{0};

    // Points of the canvas are units from its upper left corner, y down, as the pointer's. What lies behind
    // the camera has no such point.
    std::optional<vec2> canvasPoint(vec3 world) const;
    Ray ray(vec2 canvasPoint) const;

    // From the world to OpenGL's clip space, for a picture of that width for each unit of height.
    mat4 toClip(float aspect) const;

    void read(const pugi::xml_node& node) override;
};

} // namespace engine

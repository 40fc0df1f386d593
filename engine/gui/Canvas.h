#pragma once

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// The flat space of the interface: 1080 units wide, as high as the screen's shape makes it. Its object's
// scale of 0.01 makes 100 units one unit of the world. Points on it are counted from the upper left corner,
// y down, as for Input.
class Canvas : public Behaviour
{
public:
    Canvas();

    // The active one; nothing before a scene has one. Throws instead when asked through get.
    static Canvas* current();
    static Canvas& get();

    // Between points of the canvas and places in the world.
    vec3 toWorld(vec2 point) const;
    vec2 fromWorld(vec3 position) const;
    // Between points of the canvas and an object's own space, y up from its pivot.
    vec2 toLocal(const Object& object, vec2 point) const;
    vec2 fromLocal(const Object& object, vec2 position) const;

    // Children are placed by its size, so it has to be right before they come.
    void read(const pugi::xml_node& node) override;
    void wake() override;
    void activated() override;
    void deactivated() override;
    void update(float) override;

private:
    void fitScreen();
};

} // namespace engine

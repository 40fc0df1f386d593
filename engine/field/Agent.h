#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "engine/scene/Component.h"

namespace engine {

// Walks its object over the ground to a destination, around obstacles and past other agents. While it is
// switched on it turns its object only when it walks, and keeps it on the ground wherever it is put.
class Agent : public Component
{
public:
    // Where to go; its own position stops it. Cheap enough for every tick.
    void setDestination(vec3 place);
    // The place that it can really reach: the nearest free one when an obstacle covers what was asked for.
    vec3 destination() const;
    // Whether it stands there, or beside it because somebody else does.
    bool arrived() const;

    // In metres and seconds; may change at any time.
    float speed = 3;
    float acceleration = 20;
    float radius = 0.25f;

    void setEnabled(bool on) override;
    void read(const pugi::xml_node& node) override;
    void activated() override;
    void deactivated() override;
};

} // namespace engine

#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Something round that agents walk around while it is switched on.
class Obstacle : public Component
{
public:
    Obstacle();
    ~Obstacle() override;

    float radius = 0.6f;

    void read(const pugi::xml_node& node) override;
};

} // namespace engine

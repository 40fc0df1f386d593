#pragma once

#include "engine/scene/Component.h"

namespace engine {

// Takes colour and light out of the world while its object is active. The interface keeps its own.
class Veil : public Component
{
public:
    ~Veil() override;

    // 0 leaves the colours, 1 takes them all.
    float grey = 0;
    // 1 leaves the light; at 2 half of it is left.
    float darkness = 1;

    // The one that counts now, or nothing.
    static const Veil* current();

    void read(const pugi::xml_node& node) override;
    void activated() override;
    void deactivated() override;
};

} // namespace engine

#pragma once

#include <vector>

#include "engine/core/Math.h"

#include "engine/scene/Component.h"

namespace engine {

// Puts the active children into rows, from the upper left corner, whenever one has come, gone or changed its
// place among them. In between they may be moved.
class Grid : public Behaviour
{
public:
    vec2 cell{100};
    vec2 gap{0};
    // As many as fit for 0.
    int columns = 0;

    // At once, for whoever needs the places before the end of the tick.
    void layOut();

    void read(const pugi::xml_node& node) override;
    void activated() override { layOut(); }
    void lateUpdate(float) override;

private:
    std::vector<Object*> activeChildren() const;

    std::vector<Object*> placed;
    vec2 placedIn{0};
};

} // namespace engine

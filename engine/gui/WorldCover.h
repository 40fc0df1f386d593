#pragma once

#include "engine/gui/GuiPart.h"
#include "engine/gui/Painter.h"
#include "engine/scene/Component.h"

namespace engine {

// Promises that its object's picture fills the screen and lets nothing through. While that shows, the world
// behind it is not drawn.
class WorldCover : public Component, public GuiPart
{
public:
    GuiPart* onCanvas() override { return this; }
    void paint(Painter& painter) override
    {
        if (painter.branch.alpha == 1)
            painter.coverWorld();
    }
};

} // namespace engine

#pragma once

#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// One alpha for a whole branch. At 0 the branch is there, with all its updates and tweens, but neither seen
// nor touched.
class Group : public Component, public GuiPart
{
public:
    float alpha() const { return opacity; }
    void setAlpha(float alpha) { opacity = alpha; }

    GuiPart* onCanvas() override { return this; }
    void read(const pugi::xml_node& node) override;
    void prepare(Painter& painter) override;
    bool admitsTouch(vec2) const override { return opacity > 0 && !open; }

private:
    float opacity = 1;
    // Touches reach what lies behind the branch.
    bool open = false;
};

} // namespace engine

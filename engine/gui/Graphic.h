#pragma once

#include "engine/core/Math.h"
#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// Something visible on a canvas: a picture or a text.
class Graphic : public Component, public GuiPart
{
public:
    Colour colour() const { return tint; }
    void setColour(Colour colour) { tint = colour; }
    float alpha() const { return tint.a; }
    void setAlpha(float alpha) { tint.a = alpha; }

    GuiPart* onCanvas() override { return this; }

protected:
    Colour tint = white;
};

} // namespace engine

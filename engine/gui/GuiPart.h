#pragma once

#include "engine/gui/touch/PointerEvent.h"

namespace engine {

class Painter;

// What a component does on a canvas. A component that is also a GuiPart returns itself from onCanvas().
class GuiPart
{
public:
    enum class Touch
    {
        Ignores,
        // The object catches touches within its rectangle, unless another of its parts lets them through.
        Catches,
        LetsThrough,
    };

    // Changes how the object and everything below it is drawn: painter.branch. Comes before paint.
    virtual void prepare(Painter&) {}
    virtual void paint(Painter&) {}

    virtual Touch touch() const { return Touch::Ignores; }
    // False keeps touches at this point of the object's own space from it and from everything below it.
    virtual bool admitsTouch(vec2) const { return true; }

    virtual bool handles(PointerEvent::Kind) const { return false; }
    virtual void handle(const PointerEvent&) {}

protected:
    ~GuiPart() = default;
};

} // namespace engine

#pragma once

#include "engine/core/Math.h"
#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// A window onto its child "Content" (or "Viewport/Content"), which follows the finger, glides on after it
// and springs back when it was pulled past its end. It also moves while the game stands still.
class ScrollView : public Behaviour, public GuiPart
{
public:
    enum class Way
    {
        Vertical,
        Horizontal,
    };

    // Seconds that the content takes to spring back; 0 for at once.
    float elasticity = 0.1f;
    // How fast the content glides on after a drag, compared with the finger.
    float glide = 1;

    Object* content() const;
    // Where the view stands: 1 at the top, 0 at the bottom; or 0 at the left end, 1 at the right one.
    float position() const;
    void setPosition(float part);
    bool isDragged() const { return dragging; }

    void read(const pugi::xml_node& node) override;
    void setEnabled(bool on) override;
    void deactivated() override { halt(); }
    void lateUpdate(float) override;

    GuiPart* onCanvas() override { return this; }
    void prepare(Painter& painter) override;
    Touch touch() const override { return Touch::Catches; }
    bool admitsTouch(vec2 point) const override;
    bool handles(PointerEvent::Kind kind) const override;
    void handle(const PointerEvent& event) override;

private:
    // How far the content has left its beginning, and how far it can.
    float scrolled() const;
    float end() const;
    void scrollTo(float distance);
    float finger(const PointerEvent& event) const;
    void follow(float distance);
    void halt();

    Way way = Way::Vertical;
    bool dragging = false;
    float speed = 0;
    // When the drag began, and at the last tick of it.
    float startFinger = 0;
    float startScrolled = 0;
    float lastScrolled = 0;
};

} // namespace engine

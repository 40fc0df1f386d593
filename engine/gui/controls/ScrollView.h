#pragma once

#include <functional>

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

    // What happens at the content's ends.
    enum class MovementType
    {
        Unrestricted,
        Elastic,
        Clamped,
    };

    MovementType movementType = MovementType::Elastic;
    // A finger also moves the content across its way. There it neither glides nor springs back.
    bool movesAcross = false;
    // Seconds that the content takes to spring back; 0 for at once.
    float elasticity = 0.1f;
    // How fast the content glides on after a drag, compared with the finger.
    float glide = 1;
    // The part of its speed that a gliding content has left after a second; with 0 it doesn't glide.
    float decelerationRate = 0.135f;
    // Of the wheel.
    float scrollSensitivity = 1;
    // After a tick in which the content has moved, with its position along x and y.
    std::function<void(vec2)> onValueChanged;

    Object* content() const;
    // Where the view stands: 1 at the top, 0 at the bottom; or 0 at the left end, 1 at the right one.
    float position() const { return positionAlong(way); }
    void setPosition(float part) { setPositionAlong(way, part); }
    float positionAlong(Way axis) const;
    void setPositionAlong(Way axis, float part);
    bool moves(Way axis) const { return axis == way || movesAcross; }
    // How much of the content is seen, up to 1; less while it is pulled past its end.
    float seenPart(Way axis) const;
    bool isLongerThanView(Way axis) const { return end(axis) > 0.01f; }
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
    float scrolled(Way axis) const;
    float end(Way axis) const;
    // The nearest distance at which it may rest.
    float allowed(Way axis, float distance) const;
    void scrollTo(Way axis, float distance);
    vec2 finger(const PointerEvent& event) const;
    void follow(Way axis, vec2 fingerNow);
    void coast();
    void tellPosition();
    void halt();

    Way way = Way::Vertical;
    bool dragging = false;
    float speed = 0;
    // When the drag began, and at the last tick of it.
    vec2 startFinger{0};
    vec2 startScrolled{0};
    float lastScrolled = 0;
    vec2 toldPosition{0, 1};
};

// What a size or a place has along that way.
inline float along(ScrollView::Way axis, vec2 both)
{
    return axis == ScrollView::Way::Vertical ? both.y : both.x;
}

} // namespace engine

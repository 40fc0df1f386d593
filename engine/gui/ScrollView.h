#pragma once

#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// A window onto its child "Content" (or "Viewport/Content"), which follows the finger, glides on after it
// and springs back when it was pulled past its end.
class ScrollView : public Behaviour, public GuiPart
{
public:
    enum class Way
    {
        Vertical,
        Horizontal,
    };

    ScrollView();

    void setWay(Way newWay) { way = newWay; }
    // Seconds that the content takes to spring back; 0 for hard ends.
    float elasticity = 0.1f;
    // Whether it glides on after a drag.
    bool inertia = true;

    Object* content() const;
    // Where the view stands: 1 at the top or at the right end, 0 at the bottom or at the left one.
    float position() const;
    void setPosition(float part);
    // Canvas units a second.
    float velocity() const { return speed; }
    void stop() { speed = 0; }

    void setEnabled(bool on) override;
    GuiPart* onCanvas() override { return this; }
    void read(const pugi::xml_node& node) override;
    void lateUpdate(float delta) override;

    void prepare(Painter& painter) override;
    Touch touch() const override { return Touch::Catches; }
    bool admitsTouch(vec2 point) const override;
    bool handles(PointerEvent::Kind kind) const override;
    void handle(const PointerEvent& event) override;

private:
    Way way = Way::Vertical;
    float speed = 0;
    bool dragging = false;
};

} // namespace engine

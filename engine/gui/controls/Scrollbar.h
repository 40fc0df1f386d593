#pragma once

#include "engine/gui/controls/ScrollView.h"

namespace engine {

// Shows where the scroll view above its object stands, and takes it to where a finger is. Its child "Track"
// is what comes and goes, and has the child "Handle".
class Scrollbar : public Behaviour, public GuiPart
{
public:
    // After the view has moved.
    Scrollbar() : Behaviour(1) {}

    void read(const pugi::xml_node& node) override;
    void lateUpdate(float) override;

    GuiPart* onCanvas() override { return this; }
    bool handles(PointerEvent::Kind kind) const override;
    void handle(const PointerEvent& event) override;

private:
    enum class Visibility
    {
        Permanent,
        AutoHide,
        // The view's "Viewport" is narrower for as long as the bar shows.
        AutoHideAndExpandViewport,
    };

    ScrollView& view() const;
    // 1 along the bar, 0 across it.
    vec2 direction() const;
    void makeRoom(bool isShown) const;

    ScrollView::Way way = ScrollView::Way::Vertical;
    Visibility visibility = Visibility::Permanent;
    // Between the viewport and the bar.
    float spacing = 0;
};

} // namespace engine

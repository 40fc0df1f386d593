#pragma once

#include <functional>
#include <vector>

#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// Makes its object's picture a button: its face gives way under the finger.
class Button : public Component, public GuiPart
{
public:
    // Listeners are called in the order in which they came.
    void onClick(std::function<void()> listener) { listeners.push_back(std::move(listener)); }

    // Grey and dead when not. To lock a button for a moment without a change of its looks, use setEnabled.
    bool isInteractable() const { return interactable; }
    void setInteractable(bool on);

    GuiPart* onCanvas() override { return this; }
    void read(const pugi::xml_node& node) override;
    void deactivated() override;

    void prepare(Painter& painter) override;
    Touch touch() const override { return Touch::Catches; }
    bool handles(PointerEvent::Kind kind) const override;
    void handle(const PointerEvent& event) override;

private:
    void press(bool on);
    // How far the face is pushed down now, from 0 to a little beyond 1.
    float depth() const;

    std::vector<std::function<void()>> listeners;
    bool interactable = true;
    bool pressed = false;
    // Real seconds, since buttons also answer while the game stands still.
    double changedAt = -1;
};

} // namespace engine

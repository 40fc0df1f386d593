#pragma once

#include <array>
#include <functional>

#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// Hands the pointer events of its object to whoever asked for them: one callback for each kind. Kinds
// without a callback go on to the object's parents.
class PointerRelay : public Component, public GuiPart
{
public:
    using Callback = std::function<void(const PointerEvent&)>;

    // The object's relay, which it gets if it has none.
    static PointerRelay& of(Object& object);

    // Takes the place of the callback that was set before. An empty one ends it.
    void set(PointerEvent::Kind kind, Callback callback) { callbacks[kind] = std::move(callback); }

    GuiPart* onCanvas() override { return this; }
    Touch touch() const override { return Touch::Catches; }
    bool handles(PointerEvent::Kind kind) const override { return bool(callbacks[kind]); }
    void handle(const PointerEvent& event) override;

private:
    std::array<Callback, PointerEvent::kinds> callbacks;
};

} // namespace engine

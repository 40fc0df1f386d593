#pragma once

#include <functional>
#include <string>

#include "engine/gui/GuiPart.h"
#include "engine/scene/Component.h"

namespace engine {

// A line that the player types. It shows in the child "Text"; the child "Placeholder" is seen while it is
// empty. A touch begins the typing; a touch elsewhere or Enter ends it.
class InputField : public Behaviour, public GuiPart
{
public:
    // The one being typed into.
    static InputField* focused();

    const std::string& text() const { return typed; }
    void setText(const std::string& text);
    // The most characters that fit.
    int limit = 32;

    std::function<void(const std::string&)> onChanged;
    std::function<void(const std::string&)> onEnded;

    GuiPart* onCanvas() override { return this; }
    void read(const pugi::xml_node& node) override;
    void start() override;
    void update(float) override;
    void deactivated() override;

    Touch touch() const override { return Touch::Catches; }
    bool handles(PointerEvent::Kind kind) const override { return kind == PointerEvent::Click; }
    void handle(const PointerEvent& event) override;

private:
    void show();
    void end();

    std::string typed;
};

} // namespace engine

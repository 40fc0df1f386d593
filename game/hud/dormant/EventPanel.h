#pragma once

class UIBase;

namespace engine {
class Object;
}

// Tells a story with two ways to act, in place of a choice of buffs. No level asks for one yet.
class EventPanel
{
public:
    explicit EventPanel(UIBase& screen);

    // Draws the next story; false when all were told.
    bool ShowChoosePanel();
    void Hide() const;

private:
    void OnClickChooseItem(int way);

    engine::Object& Root_Choose;
    bool isAsking = false;
};

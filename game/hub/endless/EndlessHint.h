#pragma once

#include "engine/core/Handle.h"

class GUI_CompoundPanel;
class HubTabs;

namespace engine {
class Object;
}

// Points at the mode button, once, when the endless mode has just opened.
class EndlessHint : public engine::Tracked
{
public:
    EndlessHint(GUI_CompoundPanel& hub, HubTabs& tabs);

    // It follows the salary of the last level before the mode.
    void ShowAfter(float seconds);

private:
    void Tutorial_endless();
    void Hide() const;

    engine::Object& tutorial_endless;
};

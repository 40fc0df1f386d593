#pragma once

#include <array>

#include "engine/core/Handle.h"
#include "engine/core/Math.h"
#include "game/app/HubDoor.h"
#include "game/app/Listeners.h"

class GUI_CompoundPanel;

namespace engine {
class Object;
}

// The three plates at the lower edge, and the pages that they open. The chosen plate stands higher.
class HubTabs : public engine::Tracked
{
public:
    explicit HubTabs(GUI_CompoundPanel& hub);

    void ButtonSwitch(HubTab tab);
    HubTab Current() const { return current; }

    // Another tab has opened; its page is shown by then.
    Listeners<HubTab> Switched;

private:
    struct Tab
    {
        Tab(engine::Object& plate, engine::Object* page);

        engine::Object& plate;
        engine::Object& icon;
        engine::Object& label;
        // Where they stand while the tab is not chosen.
        engine::vec3 place;
        engine::vec3 iconPlace;
        engine::vec3 labelPlace;
        // Nothing for the challenge, which shows the scenery.
        engine::Object* page;
    };

    void Raise(const Tab& tab, bool isChosen) const;
    void ShowPage(engine::Object& page, bool isShown) const;

    GUI_CompoundPanel& hub;
    std::array<Tab, 3> tabs;
    HubTab current = HubTab::Merge;
};

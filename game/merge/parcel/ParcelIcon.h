#pragma once

#include "engine/anim/Tween.h"
#include "engine/core/Math.h"
#include "game/app/HubDoor.h"

class BoardHost;

// The button that shows that a parcel is due: on the challenge and the board, while no window is open.
class ParcelIcon
{
public:
    ParcelIcon(engine::Object& hub, const BoardHost& host);

    void TabOpened(HubTab tab);
    // Shows or hides it, as things stand now.
    void Judge();
    void Hide() { ShowHideExpress(false); }
    // Shows it again, if it is due. A player who is merging is not disturbed: he finds it on the next tab.
    void Return();
    // Notices a parcel that has come due, or was collected.
    void Run();

private:
    void ShowHideExpress(bool isLargen);

    engine::Object& Root_express;
    // Over the board it is smaller and stands in the menu's place.
    engine::Object& boardPlace;
    const engine::vec3 fromBoardPlace;

    HubTab tab = HubTab::Challenge;
    bool isDue = false;
    bool isShown = false;
    engine::TweenHandle growth;
};

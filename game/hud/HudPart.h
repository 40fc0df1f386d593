#pragma once

#include "engine/core/Handle.h"
#include "game/army/ArmyStateType.h"

class GUI_GamePanel;

// A part of the battle screen: the recruit bar, the dice, the stances… The screen owns its parts and tells
// all of them what concerns them, in the order in which they were made. A part binds its own objects then.
// Others may add one of their own, which the screen forgets when it is gone.
class HudPart : public engine::Tracked
{
public:
    explicit HudPart(GUI_GamePanel& panel);
    virtual ~HudPart() = default;

    // A battle begins, for the first time or again. Its object isn't there yet.
    virtual void ReSetGame() {}
    // Each tick while the battle goes on.
    virtual void Run(float) {}
    // Each tick while it is paused.
    virtual void Paused(float) {}
    // The controls go for a pause, an offer or the end, and come back.
    virtual void ShowStateImg(bool) {}
    // The player's gold or army has changed.
    virtual void Refresh() {}
    // The player has pressed a stance, maybe the one that his army has.
    virtual void StanceChosen(ArmyStateType) {}
    // He has bought somebody with that button of the recruit bar.
    virtual void Recruited(int /*uiId*/) {}
    // The last blow has been dealt, though a relive may take it back.
    virtual void Decided() {}

protected:
    GUI_GamePanel& panel;
};

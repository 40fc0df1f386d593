#pragma once

class GUI_GamePanel;

// A part of the battle screen: the recruit bar, the dice, the stances… The screen owns its parts and tells
// all of them what concerns them; a part binds its own objects when it is made.
class HudPart
{
public:
    explicit HudPart(GUI_GamePanel& panel) : panel(panel) {}
    virtual ~HudPart() = default;
    HudPart(const HudPart&) = delete;

    // A battle begins, for the first time or again.
    virtual void ReSetGame() {}
    // Each tick while the battle goes on.
    virtual void Run(float) {}
    // The controls go for a pause, an offer or the end, and come back.
    virtual void ShowStateImg(bool) {}
    // The player's gold or army has changed.
    virtual void Refresh() {}

protected:
    GUI_GamePanel& panel;
};

#pragma once

#include "engine/anim/Tween.h"
#include "engine/core/Handle.h"

class GUI_CompoundPanel;

// What stands over the scenery: the level, the chests, the menu, and the buttons that start a battle.
class ChallengePage : public engine::Tracked
{
public:
    explicit ChallengePage(GUI_CompoundPanel& hub) : hub(hub) {}

    // Shows what belongs to the open tab and the chosen mode, and hides the rest.
    void Show();
    // The ring of modes has the screen to itself: the page and both bars make way.
    void ShowHideBottomTop(bool isShow);
    // The endless mode's level button steps back for an offer, until the page is next shown.
    void ShowHideBtnAward(bool isShow) const;

private:
    void ShowRootMenuFadeAnim(bool isShow);

    GUI_CompoundPanel& hub;
    bool areBarsShown = true;
    engine::TweenHandle menuFade;
};

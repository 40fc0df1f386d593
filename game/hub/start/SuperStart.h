#pragma once

#include "engine/core/Handle.h"

class BattleStart;
class GUI_CompoundPanel;

// A start with a stronger army and without stamina, for a video. It is free once, after a loss.
class SuperStart : public engine::Tracked
{
public:
    SuperStart(GUI_CompoundPanel& hub, BattleStart& start);

    // The player has had one.
    static bool WasGranted();
    // His first one, after a loss. A hand points at it.
    static bool IsFree();

    // The hub opens, or another tab does.
    void PosSuperStart();
    // The challenge tab has opened.
    void ExposeSoon() const;
    void OnClickSuperStartBtn();

private:
    void ShowPointer(bool isShown) const;
    void CloseTutorial() const;
    void SuperGameVideoSucceed();

    GUI_CompoundPanel& hub;
    BattleStart& start;
};

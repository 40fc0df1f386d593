#pragma once

#include "game/app/saving/StoredInt.h"
#include "game/hud/Fading.h"
#include "game/progression/tutorial/DragHand.h"
#include "game/progression/tutorial/Patience.h"

class GUI_CompoundPanel;
class TutorialMask;

// Step 6: open the board, buy until two cards are alike, merge them. Its hint follows from the hub as it
// stands in each tick, so nothing that the player does, and no card that comes by itself, leaves a wrong one.
class MergeLesson : public engine::Tracked
{
public:
    MergeLesson(UIBase& panel, GUI_CompoundPanel& hub, TutorialMask& mask);

    void Step6();
    void HideStep6();
    void CloseGreeting();
    void Run(float SecTime);

private:
    enum class Hint
    {
        None,
        Guide,
        Spawn,
        Drag,
    };

    Hint Step6CheckItem() const;
    void Show(Hint hint);
    void OnClickStep6GuideBtn();
    void OnClickStep6Spawn() const;

    GUI_CompoundPanel& hub;
    TutorialMask& mask;
    engine::Object& group;
    Spotlight guide;
    Spotlight spawn;
    DragHand hand;
    Fading greeting;
    Patience patience;

    // No hint shows before it has run down.
    float wait = 0;
    StoredInt wasGreeted{"TutorialStep6Anim", {.most = 1}};
};

#pragma once

#include "game/app/HubDoor.h"
#include "game/progression/tutorial/Patience.h"

class GUI_CompoundPanel;

// Step 7: back to the challenge, and into the next battle.
class StartLesson
{
public:
    StartLesson(UIBase& panel, GUI_CompoundPanel& hub);

    void Step7();
    void HideStep7();
    void Run(float SecTime);

private:
    void CheckStep7Show() const;
    void OnClickCStartPanelBtn() const;
    void OnClickStep7Btn();

    GUI_CompoundPanel& hub;
    engine::Object& group;
    Spotlight challenge;
    Spotlight start;
    Patience patience;

    // No hint shows before it has run down; another tab winds it up.
    float wait = 0;
    HubTab tab = HubTab::Challenge;
};

#pragma once

#include "game/app/panels/UI_UIBase.h"
#include "game/hub/HubDialog.h"

class ChallengePage;
class GUI_CompoundPanel;
class ModeCarousel;

// The choice of the battle mode, a ring of cards. So far only the classic mode can be chosen.
class UI_GameMode : public UI_UIBase
{
public:
    UI_GameMode(GUI_CompoundPanel& hub, ChallengePage& page);

    // The hub opens: the stored choice follows the mode that stands.
    void ShowStartGameMode();
    void OnClickBtn_GameMode();

private:
    void OnClickNormal();
    void Close();

    ChallengePage& page;
    HubDialog dialog;
    ModeCarousel& carousel;
};

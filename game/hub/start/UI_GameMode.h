#pragma once

#include "game/ui/dialogs/PopupDialog.h"

class GUI_CompoundPanel;
class ModeCarousel;

// The choice of the battle mode, a ring of cards. So far only the classic mode can be chosen.
class UI_GameMode
{
public:
    explicit UI_GameMode(GUI_CompoundPanel& hub);

private:
    void OnClickBtn_GameMode();
    void OnClickNormal();
    void Close();

    GUI_CompoundPanel& hub;
    PopupDialog dialog;
    ModeCarousel& carousel;
};

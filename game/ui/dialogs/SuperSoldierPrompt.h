#pragma once

#include "game/ui/dialogs/PopupDialog.h"

// Asks in a battle before the player watches a video that brings super soldiers.
class SuperSoldierPrompt
{
public:
    explicit SuperSoldierPrompt(UIBase& panel);

    void Show();
    void HideAtOnce() { dialog.HideAtOnce(); }

private:
    void OnClickBuffAdPushShowBtn();

    PopupDialog dialog;
};

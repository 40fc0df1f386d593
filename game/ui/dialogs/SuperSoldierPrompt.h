#pragma once

#include "game/app/host/VideoOffer.h"
#include "game/ui/dialogs/PopupDialog.h"

// Asks in a battle before the player watches a video that brings super soldiers.
class SuperSoldierPrompt
{
public:
    explicit SuperSoldierPrompt(UIBase& panel);

    // The battle screen answers it.
    static const VideoOffer offer;

    void Show();
    void HideAtOnce() { dialog.HideAtOnce(); }

private:
    void OnClickBuffAdPushShowBtn();

    PopupDialog dialog;
};

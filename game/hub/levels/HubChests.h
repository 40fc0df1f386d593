#pragma once

#include <array>
#include <string>

#include "engine/core/Handle.h"
#include "game/hub/HubDialog.h"
#include "game/hub/levels/BoxPropItem.h"
#include "game/hub/levels/ChestKind.h"

class GUI_CompoundPanel;

// The chests that the player has won: their buttons, and the window in which one waits or opens.
class HubChests : public engine::Tracked
{
public:
    explicit HubChests(GUI_CompoundPanel& hub);

    void BoxPropUpdateShow();
    // This chest has become ready.
    void ChangeBoxPropUpdateOpenState(int id);
    // Every tick.
    void UpdateBoxPopupTime();

private:
    // What a ready chest promises is drawn anew for each look.
    void ShowBoxPopup(int id);
    void ShowWaiting();
    void ShowReady();
    // The window stays when it shows the other chest.
    void HideBoxPopup(int id);
    void OnClickBoxPopupVideo();
    void VideoSucceed(int id);
    void OnClickOpenBtn();

    GUI_CompoundPanel& hub;
    std::array<BoxPropItem, ChestKind::count> mBoxPropItems;
    HubDialog popup;
    int mCurShowBoxPopupId = 0;
    // What the window promises.
    std::string mBoxPopupCoinCount = "0";
};

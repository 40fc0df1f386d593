#pragma once

#include <string>

#include "engine/core/Handle.h"
#include "game/hub/HubDialog.h"

class GUI_CompoundPanel;

// Coins for a player who has opened the game from a notification.
class PushReward : public engine::Tracked
{
public:
    explicit PushReward(GUI_CompoundPanel& hub);

    // The player has followed one, and hasn't seen his coins yet.
    static bool IsWaiting();
    void Show();

private:
    void OnClickPushGetBtn();

    GUI_CompoundPanel& hub;
    HubDialog dialog;
    std::string coins;
};

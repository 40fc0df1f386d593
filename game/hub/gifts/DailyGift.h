#pragma once

#include <string>

#include "engine/core/Handle.h"
#include "game/hub/HubDialog.h"

class GUI_CompoundPanel;

// Coins for everybody, once on each day of the network's calendar.
class DailyGift : public engine::Tracked
{
public:
    explicit DailyGift(GUI_CompoundPanel& hub);

    // Every tick: the button's dot follows the date.
    void Run(float SecTime);

private:
    static std::string DailyGiftCoinCount();
    static bool IsDailyGiftTaken();

    void Show();
    void ShowState() const;
    void Claim();
    void SendCoin();

    GUI_CompoundPanel& hub;
    HubDialog dialog;
    float untilNextLook = 0;
};

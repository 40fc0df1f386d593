#pragma once

#include <string>

#include "game/app/Listeners.h"
#include "game/hub/offers/coins/CoinOffer.h"

// Coins for a video, after every fifth level that was won.
class UI_Salary : public CoinOffer
{
public:
    enum class Answer
    {
        Taken,
        Declined,
    };

    explicit UI_Salary(GUI_CompoundPanel& hub);

    // It is earned and has no answer yet.
    static bool IsWaiting();
    void ShowHideSalaryPanel(bool isShow);

    // In the tick of the answer; the window is still on the screen then.
    Listeners<Answer> Answered;

private:
    void OnClickBackBtn();
    void VideoSucceed();

    std::string coinStr;
};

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

    // At each opening of the hub.
    void JudgeShowSalary();

    // In the tick of the answer; the window is still on the screen then.
    Listeners<Answer> Answered;

private:
    void ShowHideSalaryPanel(bool isShow);
    void OnClickBackBtn();
    void VideoSucceed();

    std::string coinStr;
};

#pragma once

#include <string>

#include "game/app/saving/StoredTime.h"
#include "game/hub/offers/coins/CoinOffer.h"

// What the army has earned while the game was not running, offered once after its start.
class UI_OutLineReward : public CoinOffer
{
public:
    explicit UI_OutLineReward(GUI_CompoundPanel& hub);

    // There is an income, and the hub has stood long enough to tell about it.
    bool IsWaiting() const { return isWaiting; }
    void JudgeOutline();

    // The player leaves, if only for a video. An absence that is still unpaid goes on instead.
    void BeginAbsence();

private:
    void Move(bool isShow, Action done) override;
    // The seconds of absence that count.
    int OutLineTime() const;
    void OnClickRecvBtn();
    void VideoSucceed();
    // Whichever way it was collected. The answer closes the window.
    Action UseUp();

    StoredTime outlineTime{"outlineTime"};
    int unpaidSeconds = OutLineTime();
    bool isWaiting = false;
    std::string coins;
    std::string timeCoins;
};

#pragma once

#include <string>

#include "game/hub/offers/cards/UnpaidUnlocks.h"
#include "game/hub/offers/coins/CoinOffer.h"

// Celebrates an army that has reached a multiple of five, and pays for it. Several are shown in turn.
class UI_ShowUnlockLevel : public CoinOffer
{
public:
    explicit UI_ShowUnlockLevel(GUI_CompoundPanel& hub);

    // The reward is safe from now on, but its window waits for the card that has earned it.
    void Earn(BoardCard unlock);
    void CardHasArrived() { isCardOnItsWay = false; }

    bool IsWaiting() const { return !unpaid.IsEmpty() && !isCardOnItsWay && !IsOpen(); }
    // Shows the oldest one that waits.
    void ShowHideUnLockLevel(bool isShow);

private:
    void ChangeRoleInfo(BoardCard card);
    void OnBtnExpressClick();

    UnpaidUnlocks unpaid;
    bool isCardOnItsWay = false;
    std::string coinStr;
};

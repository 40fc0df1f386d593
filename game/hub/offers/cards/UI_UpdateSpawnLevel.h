#pragma once

#include "game/hub/offers/OfferWindow.h"

// Suggests paying for the buy button's next level, when the army has outgrown its cards.
class UI_UpdateSpawnLevel : public OfferWindow
{
public:
    explicit UI_UpdateSpawnLevel(GUI_CompoundPanel& hub);

    // Suggests it if the shop's cards are well above the buy button's.
    void JudgeUpSpawnCondition();
    // A moment later the suggestion waits for its turn.
    void Suggest();
    bool IsWaiting() const { return isWaiting; }

    // It shows only over the board, and only to a player who can pay.
    void ShowHidePanel(bool isShow);

private:
    void Uplevel() const;
    void OnBtnClickPay();
    void OnBtnClickBack();

    bool isWaiting = false;
};

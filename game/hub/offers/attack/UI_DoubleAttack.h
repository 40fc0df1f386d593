#pragma once

#include "game/hub/offers/OfferWindow.h"
#include "game/hub/offers/attack/AttackCountdown.h"

namespace engine {
class Button;
}

// Double attack and a rich start of the next battle, for a video; with its button on the hub.
class UI_DoubleAttack : public OfferWindow
{
public:
    explicit UI_DoubleAttack(GUI_CompoundPanel& hub);

    void OnClickAttackBtn();
    // Follows the boost, wherever it came from.
    void UpdateAttackCountdown_txt();

private:
    void ShowHideDoubleAttack(bool isShow);
    void Btn_AttackVideoSucceed();

    AttackCountdown countdown;
    engine::Button& Btn_adDoubleAttack;
};

#pragma once

#include "game/app/saving/StoredInt.h"
#include "game/hub/offers/OfferWindow.h"
#include "game/hub/offers/attack/AttackCountdown.h"

class BattleStart;

// The quick mode's offer: a video starts a battle at once, rich in crystals. Its countdown is only shown.
class UI_NewNomalDoubleAttack : public OfferWindow
{
public:
    UI_NewNomalDoubleAttack(GUI_CompoundPanel& hub, BattleStart& start);

    void OnClickNewNomalAttackBtn();

private:
    // Stored, the full time says that the countdown doesn't run.
    static constexpr int fullSeconds = 180;

    void ShowHideNewNomalDoubleAttack(bool isShow);
    void Btn_NewNomalAttackVideoSucceed();
    void newDouble_attackCallBreak();
    void CountSecond();

    BattleStart& start;
    AttackCountdown countdown;
    StoredInt newDoubleVideoInt{"SetNewDoubleTime",
                                {.least = 1, .most = fullSeconds, .initial = fullSeconds}};
    int secondsCall = 0;
};

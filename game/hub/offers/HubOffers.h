#pragma once

#include "game/hub/dormant/UI_NewNomalDoubleAttack.h"
#include "game/hub/gifts/PushReward.h"
#include "game/hub/offers/attack/UI_DoubleAttack.h"
#include "game/hub/offers/attack/UI_levelOne.h"
#include "game/hub/offers/cards/UI_FreeUpLevel.h"
#include "game/hub/offers/cards/UI_ShowUnlockLevel.h"
#include "game/hub/offers/cards/UI_UpdateSpawnLevel.h"
#include "game/hub/offers/coins/UI_Express.h"
#include "game/hub/offers/coins/UI_NoEnoughCoins.h"
#include "game/hub/offers/coins/UI_OutLineReward.h"
#include "game/hub/offers/coins/UI_Salary.h"

class ChallengePage;

// The hub's offers, and what opens them. One that the player hasn't asked for waits until the hub is idle,
// all coins have arrived and no other window is open, so that they come one by one.
class HubOffers
{
public:
    HubOffers(GUI_CompoundPanel& hub, BattleStart& start, const ChallengePage& page);
    ~HubOffers();

    // The hub opens.
    void Enter();
    // Each tick while it is open.
    void Run();

    UI_Salary& Salary() { return salary; }
    UI_levelOne& HeadStart() { return headStart; }

private:
    void Register();
    void ListenToBoard();
    void ShowWhatWaits();

    GUI_CompoundPanel& hub;
    PushReward pushReward{hub};
    UI_Express parcel{hub};
    UI_OutLineReward offline{hub};
    UI_Salary salary{hub};
    UI_NoEnoughCoins lackOfCoins{hub};
    UI_ShowUnlockLevel unlock{hub};
    UI_FreeUpLevel freeUpgrade{hub};
    UI_UpdateSpawnLevel buyLevel{hub};
    UI_DoubleAttack doubleAttack{hub};
    UI_NewNomalDoubleAttack quickAttack;
    UI_levelOne headStart{hub};
};

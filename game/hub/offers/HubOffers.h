#pragma once

#include "game/hub/gifts/PushReward.h"
#include "game/hub/offers/attack/UI_DoubleAttack.h"
#include "game/hub/offers/attack/UI_NewNomalDoubleAttack.h"
#include "game/hub/offers/attack/UI_levelOne.h"
#include "game/hub/offers/cards/UI_FreeUpLevel.h"
#include "game/hub/offers/cards/UI_ShowUnlockLevel.h"
#include "game/hub/offers/cards/UI_UpdateSpawnLevel.h"
#include "game/hub/offers/coins/UI_Express.h"
#include "game/hub/offers/coins/UI_NoEnoughCoins.h"
#include "game/hub/offers/coins/UI_OutLineReward.h"
#include "game/hub/offers/coins/UI_Salary.h"

class ChallengePage;

// The hub's offers, and what opens them. One that the player hasn't asked for waits until the hub is idle, all
// coins have arrived and no other window is open, so that they come one by one.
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
    PushReward pushReward;
    UI_Express parcel;
    UI_OutLineReward offline;
    UI_Salary salary;
    UI_NoEnoughCoins lackOfCoins;
    UI_ShowUnlockLevel unlock;
    UI_FreeUpLevel freeUpgrade;
    UI_UpdateSpawnLevel buyLevel;
    UI_DoubleAttack doubleAttack;
    UI_NewNomalDoubleAttack quickAttack;
    UI_levelOne headStart;
};

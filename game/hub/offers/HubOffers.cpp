/*
 * Owns the hub's offer windows and decides when each may appear. Register makes them known to
 * UIManager, and ListenToBoard ties events of the board to them: some open a window at once,
 * others only tell an offer what has happened. Run is called each tick and, when the hub is idle,
 * lets ShowWhatWaits open the first waiting offer by a fixed order of rank.
 */
#include "game/hub/offers/HubOffers.h"

#include "game/app/host/SDKManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/hub/start/ChallengePage.h"
#include "game/merge/BoardHooks.h"
#include "game/merge/UIManager.h"
#include "game/result/offers/GUI_PowerReset.h"
#include "game/ui/dialogs/HubWindows.h"

HubOffers::HubOffers(GUI_CompoundPanel& hub, BattleStart& start, const ChallengePage& page)
    : hub(hub), quickAttack(hub, start)
{
    Register();
    ListenToBoard();
    // An attack offer that is asking takes the place of the page's award button. The page is held
    // by reference, so it has to outlive the calls of this listener.
    const auto makeWay = [this, &page] {
        if (doubleAttack.IsAsking() || quickAttack.IsAsking() || headStart.IsAsking())
            page.ShowHideBtnAward(false);
    };
    HubWindows::Instance().Changed.Add(makeWay, &headStart);
}

HubOffers::~HubOffers()
{
    // The hooks hold this object's address; emptying them keeps the board from calling into offers
    // that are gone.
    BoardHooks::get() = {};
}

void HubOffers::Register()
{
    UIManager& windows = UIManager::Instance();
    // These are plain addresses of members, so they hold only while this object stays alive and in
    // place.
    windows.UI_Express = &parcel;
    windows.UI_OutLineReward = &offline;
    windows.UI_Salary = &salary;
    windows.UI_NoEnoughCoins = &lackOfCoins;
    windows.UI_ShowUnlockLevel = &unlock;
    windows.UI_FreeUpLevel = &freeUpgrade;
    windows.UI_UpdateSpawnLevel = &buyLevel;
    windows.UI_DoubleAttack = &doubleAttack;
    windows.UI_NewNomalDoubleAttack = &quickAttack;
    windows.UI_levelOne = &headStart;
}

void HubOffers::ListenToBoard()
{
    BoardHooks& board = BoardHooks::get();
    board.CoinsLacking = [this] { lackOfCoins.ShowHideNoCoinPanel(true); };
    board.FreeUpgradeDue = [this](const FreeUpgrade& purchase) { freeUpgrade.Offer(purchase); };
    board.MilestoneEarned = [this](BoardCard army) { unlock.Earn(army); };
    board.MilestoneShown = [this] { unlock.CardHasArrived(); };
    board.TopLevelReached = [this] { buyLevel.JudgeUpSpawnCondition(); };
    board.SpawnLevelLags = [this] { buyLevel.Suggest(); };
    board.ParcelTapped = [this] {
        SDKManager::ServiceEvent("Intensify_Express");
        parcel.ShowHideExpressPanel(true);
    };
}

void HubOffers::Enter()
{
    doubleAttack.UpdateAttackCountdown_txt();
}

void HubOffers::Run()
{
    // The countdown goes on even while a video, flying coins or a locked hub hold the offers back.
    doubleAttack.UpdateAttackCountdown_txt();
    if (hub.IsCanOnClick() && !SDKManager::IsVideoPending() && !hub.Counters().AreCoinsArriving())
        ShowWhatWaits();
}

void HubOffers::ShowWhatWaits()
{
    // A reward that is certain goes before the offers around a purchase.
    if (unlock.IsWaiting()) {
        // Both windows make room for the unlock. While one is still on its way out, the check for
        // open windows below puts the unlock off to a later tick.
        if (lackOfCoins.IsAsking())
            lackOfCoins.ShowHideNoCoinPanel(false);
        if (freeUpgrade.IsAsking())
            freeUpgrade.ShowHideADFree(false);
    }

    if (HubWindows::Instance().IsAnyOpen())
        return;
    // At most one branch runs per tick. If offline pay and salary both wait, offline pay comes
    // first, and salary follows on a tick when no window is open. The power reset gets its turn
    // only when nothing else waits.
    if (PushReward::IsWaiting())
        pushReward.Show();
    else if (offline.IsWaiting())
        offline.JudgeOutline();
    else if (unlock.IsWaiting())
        unlock.ShowHideUnLockLevel(true);
    else if (UI_Salary::IsWaiting())
        salary.ShowHideSalaryPanel(true);
    else if (buyLevel.IsWaiting())
        buyLevel.ShowHidePanel(true);
    else
        GUI_PowerReset::OfferIfDue();
}

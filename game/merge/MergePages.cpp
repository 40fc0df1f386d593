/*
 * Builds the parts of the board and the shop, and passes events between them. The hub calls in
 * with changes of tab and window and with each Run, while NewCompositeManager calls the BoardView
 * methods once its rules have stored a change. Both ways often end in JudgeAutoCompositeAgain,
 * which sets automatic merging going again. The current tab decides which parts are run and where
 * a message appears.
 */
#include "game/merge/MergePages.h"

#include <utility>

#include "game/app/host/Analyze.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/merge/BoardHost.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/UIManager.h"
#include "game/merge/army/UI_ItemShow.h"
#include "game/merge/boosts/UI_AutoTimerDown.h"
#include "game/merge/boosts/UI_CountDownTime.h"
#include "game/merge/buying/AutoSpawnFree.h"
#include "game/merge/buying/BuyButton.h"
#include "game/merge/cards/CardIncome.h"
#include "game/merge/cards/CardMoves.h"
#include "game/merge/cards/SlideJudgeRecycle.h"
#include "game/merge/cards/SliderJudgeItem.h"
#include "game/merge/dormant/UI_ADInfo.h"
#include "game/merge/frame/UI_ShrinkPanel.h"
#include "game/merge/hints/BinHint.h"
#include "game/merge/hints/PairHint.h"
#include "game/merge/parcel/ParcelIcon.h"
#include "game/merge/shop/UI_CompositeShop.h"
#include "game/ui/dialogs/HubWindows.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/hints/HintColours.h"

static constexpr int fullHintSize = 40;
// By then the boosts have popped in.
static constexpr float boostsSeenAfter = 0.5f;

// Members are built in the order in which they are declared, whatever the initialiser list says,
// and many take references to earlier ones: moves needs slots and armies, buyButton needs binHint,
// and fiveTimes needs income and automatic. A new part has to be declared below all that it uses.
struct MergePages::Parts
{
    Parts(Object& hub, BoardHost& host)
        : frame(hub, host), page(frame.ui_compoment), slots(bindSlots(page.get("CompositeBoard"))),
          armies(page), moves(host, slots, armies), bin(page.get("RecycleBin"), host),
          finger(frame, slots, moves, bin), income(host, frame, slots, armies), pairHint(slots),
          binHint(frame, slots, bin), buyButton(host, frame, binHint),
          automatic(page.get("Btn_AutoComposite"), host, buyButton, binHint),
          fiveTimes(page.get("Btn_double"), host, income, automatic), parcel(hub, host),
          statistics(hub.get("Root_adInfo")), shop(hub, host)
    {
    }

    UI_ShrinkPanel frame;
    Object& page;
    BoardSlots slots;
    UI_ItemShow armies;
    CardMoves moves;
    SlideJudgeRecycle bin;
    SliderJudgeItem finger;
    CardIncome income;
    PairHint pairHint;
    BinHint binHint;
    BuyButton buyButton;
    AutoSpawnFree freeCards;
    UI_AutoTimerDown automatic;
    UI_CountDownTime fiveTimes;
    ParcelIcon parcel;
    UI_ADInfo statistics;
    UI_CompositeShop shop;
};

MergePages::MergePages(Object& hub, BoardHost& host) : host(host), parts(std::make_unique<Parts>(hub, host))
{
    parts->moves.cardReturned = [this] { JudgeAutoCompositeAgain(); };
    parts->automatic.begun = [this] { parts->pairHint.Clear(); };
    // A card in the finger makes both hints pointless, so they go as soon as it is picked up.
    parts->finger.cardPickedUp = [this] {
        parts->pairHint.Clear();
        parts->binHint.ClosemEffAnimtor();
    };
    // Comes after the parts and their callbacks, because from here on the manager and UIManager
    // can reach them.
    Connect();

    // The hub has to stand before the board plays by itself.
    const auto resume = [this] {
        parts->automatic.Resume();
        parts->fiveTimes.Resume();
    };
    Scheduler::get().afterTicks(1, resume, this);
}

// Defined here, where Parts is complete; the unique_ptr couldn't delete it from the header.
MergePages::~MergePages() = default;

void MergePages::Connect()
{
    // Also resets the manager's busy slots, flights and pause, so nothing is left over from a
    // former view.
    NewCompositeManager::Instance().SetView(*this);

    UIManager& windows = UIManager::Instance();
    // Plain pointers into Parts: they hold only as long as these pages live.
    windows.UI_ShrinkPanel = &parts->frame;
    windows.ui_compositeShop = &parts->shop;
    windows.UI_ItemShow = &parts->armies;
    windows.UI_AutoTimerDown = &parts->automatic;
    windows.UI_CountDownTime = &parts->fiveTimes;
    windows.UI_ADInfo = &parts->statistics;
    windows.CardIncome = &parts->income;
    windows.AutoSpawnFree = &parts->freeCards;
}

// --- what the hub tells

void MergePages::HubEntered()
{
    RefreshBoard();
    parts->shop.HubEntered();
    parts->parcel.Judge();
    // Comes last, so that automatic merging starts on a board that has been refreshed.
    JudgeAutoCompositeAgain();
}

void MergePages::TabOpened(HubTab opened)
{
    // The new tab is stored before anything else, because the calls below read it; the shop still
    // needs the one that was left.
    const HubTab left = std::exchange(tab, opened);
    // A card in the finger goes back to its slot before the pages change under it.
    parts->finger.SelectItemReback();
    parts->binHint.ClosemEffAnimtor();
    parts->parcel.TabOpened(tab);
    // Closed is told on every change to another tab than the board, even when the board wasn't
    // open before.
    tab == HubTab::Merge ? BoardOpened() : parts->frame.Closed();
    if (tab == HubTab::Shop) {
        parts->shop.ShowShopAnmin();
        // A window that leads here speaks for itself.
        if (!HubWindows::Instance().IsAnyOpen())
            parts->shop.ShowHideShopPanelByEvent(left);
    }
    // Stands at the end because it comes back through Resumed, which looks at the new tab: with
    // the shop open nothing starts, and leaving the shop sets automatic merging going again.
    NewCompositeManager::Instance().Resume();
}

void MergePages::BoardOpened()
{
    parts->frame.Opened();
    RefreshBoard();
    const auto expose = [this] {
        parts->automatic.Expose();
        parts->fiveTimes.Expose();
    };
    Scheduler::get().after(boostsSeenAfter, expose, this);
}

void MergePages::WindowsChanged()
{
    // The parcel is judged when windows open and when they close; the card and the bin's hint are
    // only concerned while one is open.
    parts->parcel.Judge();
    if (!HubWindows::Instance().IsAnyOpen())
        return;
    parts->finger.SelectItemReback();
    parts->binHint.ClosemEffAnimtor();
}

void MergePages::Run(float seconds)
{
    // The parcel runs on every tab, the shop's prices only in the shop, and all the rest only on
    // the board.
    parts->parcel.Run();
    if (tab == HubTab::Shop)
        parts->shop.FollowPurse();
    if (tab != HubTab::Merge)
        return;
    parts->buyButton.FollowPurse();
    parts->income.FollowBoard();
    // No pair is pointed out to the player while automatic merging does the work.
    if (!parts->automatic.IsRunning())
        parts->pairHint.OnUpdateCheckOpenComposite(seconds);
    parts->finger.KeepCardOnTop();
}

void MergePages::RefreshBoard()
{
    // The old hint goes first, since it may point at cards that are no longer a pair.
    parts->pairHint.Clear();
    parts->armies.UIlEVEUpdate();
    parts->buyButton.UpdateCoinsShow();
    parts->automatic.Refresh();
    parts->fiveTimes.Refresh();
}

void MergePages::OnClickBtn_spawn()
{
    parts->buyButton.OnClickBtn_spawn();
}

bool MergePages::IsCardHeld() const
{
    return parts->finger.isPointDown();
}

void MergePages::SelectItemReback()
{
    parts->finger.SelectItemReback();
}

void MergePages::ShowHideExpress()
{
    parts->parcel.Return();
}

void MergePages::HideExpress()
{
    parts->parcel.Hide();
}

// --- what the board's rules tell

void MergePages::CardSpawned(const Arrival& arrival)
{
    // Asks for automatic merging without a look at the tab, unlike JudgeAutoCompositeAgain.
    parts->moves.Spawn(arrival, [this] { parts->automatic.AutoCompositeEnter(); });
}

void MergePages::CardsMerged(int origin, const Arrival& arrival, Merger merger)
{
    // The merger is captured by value, as the callback may run after this method has returned. An
    // automatic merge is settled before the next one is judged.
    parts->moves.Merge(origin, arrival, merger, [this, merger] {
        if (merger == Merger::Automatic)
            parts->automatic.MergeSettled();
        JudgeAutoCompositeAgain();
    });
    Analyze::Instance().adsEvent_1("category", "merge", "sub_category",
                                   parts->automatic.IsRunning() ? "auto_merge" : "user_merge");
}

void MergePages::BoardIsFull()
{
    // The shop has a hint of its own; on the other tabs the common hint panel opens.
    if (tab == HubTab::Shop)
        parts->shop.Hint().Warn(localText("board-full"));
    else
        GUI_HintPanel::Open().ShowCompositeFullHint(localText("board-full"), hintColours::red, fullHintSize);
}

void MergePages::CoinsSpent()
{
    host.PopCoins();
}

void MergePages::OffersChanged()
{
    // Shop and buy button both show offers, so they are updated together even if only one has
    // changed.
    parts->shop.UpdateCompositeShopInfo();
    parts->buyButton.UpdateCoinsShow();
}

void MergePages::Resumed()
{
    JudgeAutoCompositeAgain();
}

void MergePages::JudgeAutoCompositeAgain()
{
    // Only the shop holds automatic merging back; it goes on while the challenge tab is open.
    if (tab != HubTab::Shop)
        parts->automatic.AutoCompositeEnter();
}

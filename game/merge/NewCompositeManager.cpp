/*
 * Keeps the rules of the merge board: buying, merging, moving and recycling cards, and what they
 * do to the army levels. New and merged cards both pass through Settle, which writes the slot and
 * the levels and sums up the result as an Arrival. Only after that is the slot held and the view
 * told, so a view finds finished data. Without a view the rules work just the same, but no slot is
 * held.
 */
#include "game/merge/NewCompositeManager.h"

#include "game/app/core/Utils.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/BoardHooks.h"

// Every so many army levels bring a reward.
static constexpr int milestoneLevels = 5;

// Saves on every single change, so a merge or an exchange saves more than once. A slot outside the
// board throws.
static void put(int slot, BoardCard card)
{
    BoardCards::cards.at(size_t(slot)) = card;
    BoardCards::Save();
}

// Tries each pair once, lower slot first: 0 and 1, 0 and 2, and so on. Of several matches the one
// with the lowest first slot wins.
template <class Test> static std::optional<NewCompositeManager::Pair> firstPair(Test test)
{
    for (int first = 0; first < NewCompositeManager::MAX_GRID_COUNT; ++first)
        for (int second = first + 1; second < NewCompositeManager::MAX_GRID_COUNT; ++second)
            if (test(first, second))
                return {{first, second}};
    return {};
}

void NewCompositeManager::SetView(BoardView& shown)
{
    view = &shown;
    busy = {};
    flights = {};
    isPaused = false;
}

// --- new cards

std::optional<int> NewCompositeManager::FreeSlot() const
{
    // An empty slot that is still busy doesn't count: after a merge the origin is empty, but held
    // for the view.
    for (int slot = 0; slot < MAX_GRID_COUNT; ++slot)
        if (Card(slot).IsEmpty() && !isUsing(slot))
            return slot;
    return {};
}

bool NewCompositeManager::JudgeRoom() const
{
    if (IsFullGrid() && view)
        view->BoardIsFull();
    return !IsFullGrid();
}

bool NewCompositeManager::SpawnItem(const std::string& price, BoardCard card)
{
    // Room is checked before the price, so nobody pays for a card that has no place. An empty
    // price means a free card and skips the payment.
    if (!JudgeRoom() || (!price.empty() && !Pay(price)))
        return false;

    // Stands in for what the caller left open: an empty card becomes kind 2, and a level of -1
    // becomes 3.
    static constexpr BoardCard anyCard{.kind = 2, .level = 3};
    card = {card.IsEmpty() ? anyCard.kind : card.kind, card.level == -1 ? anyCard.level : card.level};
    // The slot is taken without another check, which is why JudgeRoom has to come first. The level
    // to beat is the army's own.
    const Arrival arrival = Settle(*FreeSlot(), card, ArmyLevels::Of(card.kind));
    if (view) {
        Hold(arrival.slot);
        view->CardSpawned(arrival);
    }
    return true;
}

void NewCompositeManager::AddBuyCompositeAllCount()
{
    buyCompositeAllCount = buyCompositeAllCount + 1;
    // The step is an index into the table of thresholds. With thresholds 10 and 25, the 10th
    // purchase leads to step 1 and the 25th to step 2. One call goes up by one step at most, and
    // past the table's end the step stays.
    const size_t step = size_t(int(UpCoinsPriceCount));
    if (step < Utils::BuyCountUpCoinsAry.size() && buyCompositeAllCount >= Utils::BuyCountUpCoinsAry[step])
        UpCoinsPriceCount = UpCoinsPriceCount + 1;
}

// --- a card meets its army

static void reportArmyLevels()
{
    // Army levels 3, 5, 2 and 1 at play level 12 are sent as "3_5_2_1_12".
    std::string levels;
    for (const int level : ArmyLevels::itemMaxLevelAry)
        levels += std::to_string(level) + "_";
    SDKManager::ServiceLevelEvent("ArmyLevel", levels + std::to_string(PlayerDate::mPlayLevel));
}

static Arrival::Fate fateOf(BoardCard card, int levelToBeat)
{
    if (card.level > levelToBeat)
        return Arrival::Fate::Swaps;
    // A card at the highest level can't feed, since there is no level above it to raise the army
    // to.
    const bool feeds = card.level == levelToBeat && card.level < ArmyLevels::highest;
    return feeds ? Arrival::Fate::Feeds : Arrival::Fate::Stays;
}

// For a new card with the army at 5: level 4 stays; level 5 feeds, so its slot is emptied and the
// army becomes 6; level 6 swaps, so the army becomes 6 and a card of level 5 lies in the slot.
Arrival NewCompositeManager::Settle(int slot, BoardCard card, int levelToBeat)
{
    const int kind = card.kind;
    const int before = ArmyLevels::Of(kind);
    // While flights counts anything for this kind, the card stays whatever its level; the army's
    // level is still brought up to it below.
    const Arrival::Fate fate =
        flights.at(size_t(kind)) > 0 ? Arrival::Fate::Stays : fateOf(card, levelToBeat);

    if (fate == Arrival::Fate::Feeds) {
        put(slot, {});
        ArmyLevels::RaiseTo(kind, card.level + 1);
        CardLevels::JudgeUpdateShopLevel(kind);
        reportArmyLevels();
    } else {
        put(slot, fate == Arrival::Fate::Swaps ? BoardCard{kind, before} : card);
        // Reached for cards below their army as well, so this relies on RaiseTo never lowering a
        // level.
        ArmyLevels::RaiseTo(kind, card.level);
    }

    const int after = ArmyLevels::Of(kind);
    // Both halves are needed: going from 9 to 10 earns the reward, but another card that arrives
    // while the army stands at 10 doesn't earn it again.
    const bool isMilestone = after > before && after % milestoneLevels == 0;
    if (isMilestone)
        BoardHooks::get().MilestoneEarned({kind, after});
    if (after > before && view)
        view->OffersChanged();
    return {slot, card, fate, after > before, isMilestone};
}

// --- coins

bool NewCompositeManager::IsEnoughCoins(const std::string& price)
{
    return CoinUnit::CompareTwoStringNum(PlayerDate::mCoinCount, price) == 1;
}

bool NewCompositeManager::Pay(const std::string& price) const
{
    // The change itself tells whether the coins were enough, so no separate check goes before it.
    if (!PlayerDate::ChangeCoinCount(price, false)) {
        BoardHooks::get().CoinsLacking();
        return false;
    }
    if (view)
        view->CoinsSpent();
    return true;
}

bool NewCompositeManager::BuySpawnBtnLevel() const
{
    const int level = CardLevels::spawnBtnLevel();
    // The highest level is ruled out before Pay, so nothing is spent there. The price is read
    // before the level goes up.
    if (level >= ArmyLevels::highest || !Pay(CardStats::SpawnLevelPrice()))
        return false;
    CardLevels::SetSpawnBtnLevel(level + 1);
    if (view)
        view->OffersChanged();
    return true;
}

// --- cards on the board

BoardCard NewCompositeManager::Card(int slot)
{
    return BoardCards::cards.at(size_t(slot));
}

bool NewCompositeManager::CanMerge(int origin, int target)
{
    // Says nothing about busy slots; whoever needs that has to ask isUsing too.
    const BoardCard card = Card(origin);
    return origin != target && !card.IsEmpty() && card == Card(target) && card.level < ArmyLevels::highest;
}

// Checks nothing itself, so the pair must have passed CanMerge. Two cards of level 4 make a 5;
// with the army at 4 or 5 the level to beat is 5, so the card feeds and the army becomes 6. With
// the army at 7 the card stays in the target slot. A merged card never swaps, because the level to
// beat is at least its own.
void NewCompositeManager::CompositeItem(int origin, int target, Merger merger)
{
    // Worked out before the origin is emptied, as it is read from there.
    const BoardCard merged{Card(origin).kind, Card(origin).level + 1};
    put(origin, {});
    // A merged card that is better than its army raises it first, and then feeds it all the same.
    const Arrival arrival = Settle(target, merged, std::max(ArmyLevels::Of(merged.kind), merged.level));
    if (view) {
        // Both slots are held before the view is told, so a release during that call isn't undone
        // afterwards.
        Hold(origin);
        Hold(target);
        view->CardsMerged(origin, arrival, merger);
    }
    BoardHooks::get().CardsMerged();
}

void NewCompositeManager::ExchangeItem(int origin, int target)
{
    // The copy keeps the card that the next line overwrites. With an empty target this is a plain
    // move.
    const BoardCard moved = Card(origin);
    put(origin, Card(target));
    put(target, moved);
}

std::string NewCompositeManager::RecycleItem(int slot)
{
    // The refund depends on the card, so it is worked out before the slot is emptied.
    const std::string refund = CardStats::Refund(Card(slot));
    put(slot, {});
    PlayerDate::ChangeCoinCount(refund, true);
    Analyze::Instance().gainCoinEvent("coin", "merge", "drop_soilder", "free", "0", refund);
    SDKManager::ServiceEvent("Button_1_Intensify_Recycle");
    return refund;
}

std::optional<NewCompositeManager::Pair> NewCompositeManager::FirstPair()
{
    // Busy slots are included here, while DetectedComposite leaves them out.
    return firstPair(CanMerge);
}

std::optional<NewCompositeManager::Pair> NewCompositeManager::DetectedComposite() const
{
    return firstPair([this](int a, int b) { return CanMerge(a, b) && !isUsing(a) && !isUsing(b); });
}

bool NewCompositeManager::IsCanCompound()
{
    return firstPair([](int a, int b) { return Card(a) == Card(b); }).has_value();
}

// --- automatic work

void NewCompositeManager::Resume()
{
    // Cleared before the view is told, because the view may start automatic work within that call.
    isPaused = false;
    if (view)
        view->Resumed();
}

/*
 * Pays coins for the cards on the board and for the unlocked armies, each on its own repeating
 * timer set up in the constructor. Both kinds of payment go through Credit, which decides between
 * the purse and the sum set aside. Card income is also gathered in coinSting and reported in
 * batches, whereas an army's payment is reported at once. FollowBoard is separate from the
 * payments: it reckons the displayed rate from the stored cards.
 */
#include "game/merge/cards/CardIncome.h"

#include "game/app/core/Utils.h"
#include "game/app/host/Analyze.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/BoardHost.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/army/UI_ItemShow.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/frame/UI_ShrinkPanel.h"

static const char* const DoubleCoinsCount = "5";
static constexpr float reportSeconds = 30;
// What a card waits for beside the common time; each draws its own.
static constexpr float leastDelay = 1;
static constexpr float mostDelay = 2;

// Drawn once, so that the cards don't all pay in the same moment.
static std::function<float()> beat(float least, float most)
{
    const float seconds = Utils::compositeUpCoinsTimer + Utils::GetRandomFloat(least, most);
    return [seconds] { return seconds; };
}

static std::string incomeOf(BoardCard card, bool isBoosted)
{
    const std::string coins = CardStats::Income(card);
    return isBoosted ? CoinUnit::GetStringMultiply(coins, DoubleCoinsCount) : coins;
}

CardIncome::CardIncome(BoardHost& host, const UI_ShrinkPanel& frame, const BoardSlots& slots,
                       UI_ItemShow& armies)
    : host(host), frame(frame), slots(slots), armies(armies)
{
    // A timer belongs to a slot and not to a card, so it keeps running while the slot is empty,
    // and a new card is first paid at the slot's next beat.
    for (int slot = 0; slot < NewCompositeManager::MAX_GRID_COUNT; ++slot)
        repeat(*this, beat(leastDelay, mostDelay), [this, slot] { PayCard(slot); });
    for (int kind = 0; kind < ArmyLevels::kinds; ++kind)
        repeat(*this, beat(0, 1), [this, kind] { PayArmy(kind); });
    repeat(
        *this, [] { return reportSeconds; }, [this] { Report(); });
}

void CardIncome::SetDoubleCoins(bool isOn)
{
    if (isOn == isDoubleCoins)
        return;
    // What has been earned so far must be reported before the flag changes, or it would be booked
    // under the wrong mode.
    Report();
    isDoubleCoins = isOn;
}

void CardIncome::PayCard(int slot)
{
    const NewCompositeManager& board = NewCompositeManager::Instance();
    const BoardCard card = NewCompositeManager::Card(slot);
    // A card that is held or moving misses this beat; the payment isn't made up later.
    if (card.IsEmpty() || board.isUsing(slot))
        return;

    const std::string coins = incomeOf(card, isDoubleCoins && !board.IsPaused());
    Credit(coins);
    coinSting = CoinUnit::GetStringAdd(coinSting, coins);
    // The coins are credited in any case; only the rising label depends on the board being in
    // view.
    if (frame.CompositeIsShow())
        slots[size_t(slot)].income.Show(coins);
}

// Of all cards in ten seconds, whose beats are their average.
static std::string incomeRate(bool isBoosted)
{
    // The drawn delays average (1 + 2) / 2 = 1.5 seconds on top of the common time. If that were
    // 3.5 seconds, a card would pay 10 / 5 = 2 times.
    constexpr float payments = 10 / (Utils::compositeUpCoinsTimer + (leastDelay + mostDelay) / 2);
    std::string once = "0";
    for (const BoardCard card : BoardCards::cards)
        if (!card.IsEmpty())
            once = CoinUnit::GetStringAdd(once, incomeOf(card, isBoosted));
    // Amounts are strings, so the factor goes in as whole thousandths: 2.5 payments become "2500",
    // with 3 decimal places.
    return CoinUnit::GetStringMultiplyDecimal(once, std::to_string(int(payments * 1000)), 3);
}

void CardIncome::FollowBoard()
{
    // The sum is reckoned anew only when a card or the mode has changed, so this can be called
    // often. An empty board equals the initial shownCards, and the frame then keeps its first
    // figure.
    if (shownCards == BoardCards::cards && isShownDouble == isDoubleCoins)
        return;
    shownCards = BoardCards::cards;
    isShownDouble = isDoubleCoins;
    frame.ShowCoin(incomeRate(isDoubleCoins));
}

void CardIncome::PayArmy(int kind) const
{
    if (!ArmyLevels::IsUnlocked(kind))
        return;

    // An army earns what a card of its kind and level would.
    const std::string coins = incomeOf({kind, ArmyLevels::Of(kind)}, isDoubleCoins);
    Credit(coins);
    Analyze::Instance().gainCoinEvent("coin", "merge", "online_coin", "free", "0", coins);
    if (frame.CompositeIsShow())
        armies.Of(kind).SpawnUpCoins(coins);
}

void CardIncome::Credit(const std::string& coins) const
{
    if (!host.IsOpen())
        return PlayerDate::AddmOutCompositeCoinCount(coins);
    PlayerDate::ChangeCoinCount(coins, true);
    host.PopCoins();
}

void CardIncome::Report()
{
    if (coinSting == "0")
        return;
    // The exchange hands over the total and starts the next batch in one step. The new value must
    // be "0", which the check above takes for nothing earned.
    Analyze::Instance().gainCoinEvent("coin", "merge", "online_coin", isDoubleCoins ? "ad" : "free",
                                      isDoubleCoins ? "1" : "0", std::exchange(coinSting, std::string("0")));
}

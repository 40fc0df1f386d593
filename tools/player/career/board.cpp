#include "tools/player/career/board.h"

#include "game/Common.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/shop/recruits/TowerRow.h"
#include "tools/player/Options.h"
#include "tools/player/career/Hand.h"
#include "tools/player/career/hub.h"

namespace {

using Board = NewCompositeManager;

const std::string tabs = "GUI_CompoundPanel:Root_Bottom/Buttom/";
const std::string board = "GUI_CompoundPanel:CompositeBG/";
const std::string shop = "GUI_CompoundPanel:Root_shop/Root_scale/Root_hero/List/Shop_item";
const std::string buyLevelButton = shop + " (5)/Root_unLock/Btn_upLevel";

// With his armies so far ahead of the buy button he stops buying, and saves for its next level.
constexpr float savingLead = 3;
// He lets the board buy by itself when he can pay so many cards.
const char* const automaticCards = "20";
// His towers are to be half as good as his buy button.
constexpr int buyLevelsPerTower = 2;
constexpr int mostShopCards = 4;
constexpr int mostMoves = 400;

std::string slot(int number)
{
    return board + "CompositeBoard/Slot" + std::to_string(number);
}

std::string shopRow(int number)
{
    return number == 0 ? shop : shop + " (" + std::to_string(number) + ")";
}

bool isBoardFull()
{
    return std::ranges::none_of(BoardCards::cards, &BoardCard::IsEmpty);
}

int laggingKind()
{
    const auto& levels = ArmyLevels::itemMaxLevelAry;
    return int(std::min_element(levels.begin(), levels.begin() + ArmyLevels::UnlockedKinds()) -
               levels.begin());
}

bool mayRaiseBuyLevel()
{
    return ArmyLevels::JudgeAllUnlock() && CardLevels::spawnBtnLevel() < ArmyLevels::GetMinLevel();
}

bool isSaving()
{
    return mayRaiseBuyLevel() &&
           ArmyLevels::GetShowListAverageLVAll() >= float(CardLevels::spawnBtnLevel()) + savingLead;
}

// For the kind that lags behind, if the shop's card is as good as the buy button's.
bool tryShopCard(Hand& hand)
{
    const int kind = laggingKind();
    const BoardCard card{kind, CardLevels::ShopLevel(kind)};
    const bool isWanted =
        ArmyLevels::Of(kind) + 1 < ArmyLevels::GetMaxLevel() && card.level >= CardLevels::spawnBtnLevel();
    return isWanted && !isSaving() && !Board::Instance().IsFullGrid() &&
           Board::IsEnoughCoins(CardStats::Price(card)) &&
           hand.TryTap(shopRow(kind) + "/Root_unLock/Btn_buy/Root_unlock");
}

void browseShop(Hand& hand)
{
    hand.TryVideo(shopRow(4) + "/Btn_buy/Root_unlock");
    for (int cards = 0; cards < mostShopCards && tryShopCard(hand); ++cards)
        hand.Wait(0.4f);
}

void inShop(Hand& hand, void (*deed)(Hand&))
{
    hand.PressFor(tabs + "Btn_shop", buyLevelButton);
    deed(hand);
    hand.PressFor(tabs + "Btn_guide", board + "Btn_spawn");
}

void raiseBuyLevel(Hand& hand)
{
    hand.Press(buyLevelButton);
    const bool lags = PlayerDate::playjianTaLevel < CardLevels::spawnBtnLevel() / buyLevelsPerTower;
    if (lags && Board::IsEnoughCoins(TowerRow::Price()))
        hand.TryTap(shopRow(6) + "/Root_updates");
}

void sellWorstCard(Hand& hand)
{
    const auto& cards = BoardCards::cards;
    const auto worst = std::ranges::min_element(cards, {}, &BoardCard::level);
    hand.Drag(slot(int(worst - cards.begin())), board + "RecycleBin");
}

bool tryAutomatic(Hand& hand)
{
    const std::string button = board + "Btn_AutoComposite";
    const bool isFree = Hand::Sees(button + "/Txt_IOS") && !Hand::Sees(button + "/Txt_IOS/Img_ad");
    return isFree && !isBoardFull() &&
           Board::IsEnoughCoins(CoinUnit::GetStringMultiply(CardStats::GetSpawnCoins(), automaticCards)) &&
           hand.TryTap(button);
}

bool tryRaiseBuyLevel(Hand& hand)
{
    if (!Board::IsEnoughCoins(CardStats::SpawnLevelPrice()))
        return false;
    inShop(hand, raiseBuyLevel);
    return true;
}

// On a full board he first makes room for it.
bool tryBuyCard(Hand& hand)
{
    if (!Board::IsEnoughCoins(CardStats::GetSpawnCoins()))
        return false;
    isBoardFull() ? sellWorstCard(hand) : hand.Press(board + "Btn_spawn");
    return true;
}

// Unmerged, a card raises only an army that is no better than it.
bool tryCardToFeed(Hand& hand)
{
    const bool isOfUse = !isBoardFull() || ArmyLevels::Of(laggingKind()) <= CardLevels::spawnBtnLevel();
    return isOfUse && tryBuyCard(hand);
}

// False when his coins buy nothing that he wants.
bool spend(Hand& hand, const Options& options)
{
    if (isSaving() || (options.rushesBuyLevel && mayRaiseBuyLevel()))
        return tryRaiseBuyLevel(hand);
    return options.neverMerges ? tryCardToFeed(hand) : tryAutomatic(hand) || tryBuyCard(hand);
}

// False when there is nothing left to do.
bool move(Hand& hand, const Options& options)
{
    hand.AwaitReach(board + "Btn_spawn");
    if (options.neverMerges || !Board::FirstPair())
        return spend(hand, options);

    // One of the two may still be on its way.
    if (const auto pair = Board::Instance().DetectedComposite())
        hand.Drag(slot(pair->second), slot(pair->first));
    else
        hand.Wait(0.2f);
    return true;
}

} // namespace

void playCards(Hand& hand, const Options& options)
{
    inShop(hand, browseShop);
    for (int moves = 0; moves < mostMoves && move(hand, options); ++moves) {}
    awaitHub(hand);
}

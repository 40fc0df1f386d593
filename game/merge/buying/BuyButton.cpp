/*
 * Turns coins into cards, at the player's tap or quietly for the automatic boost. Both ways
 * require an idle host, room and enough coins, and differ in what they tell the player when
 * something is lacking; then they share Buy. Buy draws the kind, counts the purchase and either
 * passes it on as an upgrade offer or has the board take the coins and place the card.
 */
#include "game/merge/buying/BuyButton.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/BoardHooks.h"
#include "game/merge/BoardHost.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/frame/UI_ShrinkPanel.h"
#include "game/merge/hints/BinHint.h"
#include "game/ui/InputArea.h"

using Board = NewCompositeManager;

BuyButton::BuyButton(const BoardHost& host, const UI_ShrinkPanel& frame, BinHint& binHint)
    : host(host), frame(frame), binHint(binHint), root(frame.ui_compoment.get("Btn_spawn")),
      price(root.get<Text>("Txt_coins"))
{
    onTap(host, root, [this] { OnClickBtn_spawn(); });
    InputArea::AttachGUIOnDown(root, [] { SDKManager::ImpactFeedBack(0); });
    UpdateCoinsShow();
}

void BuyButton::UpdateCoinsShow()
{
    const std::string level = std::to_string(CardLevels::spawnBtnLevel());
    root.get<Text>("Level/Img_Lv").setText(localText("board-buy-level", {level}));
    price.Show(CardStats::GetSpawnCoins());
}

void BuyButton::OnClickBtn_spawn()
{
    // While the host is busy the tap is dropped without even a click sound.
    if (!host.IsIdle())
        return;
    GameAudio::PlayClick();
    // Room is checked before coins, so a player who lacks both is told about the board.
    if (Board::Instance().IsFullGrid())
        return ShowFullBoard();
    if (!Board::IsEnoughCoins(CardStats::GetSpawnCoins()))
        return BoardHooks::get().CoinsLacking();
    Buy();
    SDKManager::ServiceEvent("Button_1_Intensify_QuickToBuy");
}

void BuyButton::BuyQuietly()
{
    // All conditions are checked beforehand because SpawnItem reports a lack to the player, and
    // this buyer has to stay silent.
    if (host.IsIdle() && !Board::Instance().IsFullGrid() && Board::IsEnoughCoins(CardStats::GetSpawnCoins()))
        Buy();
}

// Merging helps, or a slot is about to be free; otherwise only the bin does.
void BuyButton::ShowFullBoard() const
{
    // The board counted as full a moment ago, yet an entry can be empty already while its slot is
    // still busy. JudgeRoom is called for its message; its answer is not needed.
    if (Board::IsCanCompound() || std::ranges::any_of(BoardCards::cards, &BoardCard::IsEmpty))
        Board::Instance().JudgeRoom();
    else
        binHint.MoveTavline();
}

void BuyButton::Buy()
{
    // Read once before anything changes, so that the offer, the payment and the analytics all name
    // the same amount.
    const std::string coins = CardStats::GetSpawnCoins();
    const int kind = kinds.GetControlledItemType();
    // Counted before the offer is considered, so a purchase that turns into an offer counts as
    // well.
    Board::Instance().AddBuyCompositeAllCount();
    if (OfferUpgrade(kind, coins))
        return;
    Board::Instance().SpawnItem(coins, {kind, CardLevels::spawnBtnLevel()});
    Analyze::Instance().consumeCoinEvent("coin", "merge", "buy_card", "购买随机卡牌", "1", coins, "");
}

bool BuyButton::OfferUpgrade(int kind, const std::string& coins)
{
    const int level = CardLevels::spawnBtnLevel();
    // The order matters: at the highest level JudgeShowADFree is not even asked.
    if (level >= ArmyLevels::highest || !upgrades.JudgeShowADFree())
        return false;
    // Where nobody sees the board, the offer lapses, and with it this one purchase.
    if (frame.CompositeIsShow()) {
        const int AddLevel = FreeUpgradeRoll::DrawAddLevel();
        // The resulting level is capped but AddLevel is passed on as drawn: if the highest were
        // 80, level 79 with 3 more would give 80.
        BoardHooks::get().FreeUpgradeDue(
            {{kind, level}, AddLevel, std::min(level + AddLevel, ArmyLevels::highest), coins});
    }
    // Ends Buy before SpawnItem, so no coins are taken here; the price travels with the offer.
    return true;
}

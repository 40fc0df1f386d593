/*
 * Suggests the next level of the buy button in two steps. The first, after a short delay, only
 * marks the suggestion as waiting; the second is a call from outside that opens the window if the
 * player can still use it. Paying and declining both close it again.
 */
#include "game/hub/offers/cards/UI_UpdateSpawnLevel.h"

#include <string>

#include "game/app/host/Analyze.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/NewCompositeManager.h"

// By so many levels the shop has to be ahead on average.
static constexpr float shopLead = 2;
static constexpr float suggestAfter = 0.1f;

static StoredInt skipCount("skipCount");
static constexpr int skipsAfterDecline = 40;

UI_UpdateSpawnLevel::UI_UpdateSpawnLevel(GUI_CompoundPanel& hub) : OfferWindow(hub, "Root_updateSpawnLevel")
{
    OnButton("Btn_ad", [this] { OnBtnClickPay(); });
    OnButton("Btn_back", [this] { OnBtnClickBack(); });
}

void UI_UpdateSpawnLevel::JudgeUpSpawnCondition()
{
    // With a shop average of 7.5 and a button at level 5 the lead is 2.5, enough for a suggestion;
    // at level 6 it is 1.5 and nothing happens.
    const float lead = CardLevels::GetShopAverageLV() - float(CardLevels::spawnBtnLevel());
    if (ArmyLevels::JudgeAllUnlock() && !CardLevels::JugdeShopLowBtnLv() && lead >= shopLead)
        Suggest();
}

void UI_UpdateSpawnLevel::Suggest()
{
    // The conditions are tested when the delay is over, not when it starts, since the player may
    // have left the board by then.
    Scheduler::get().after(
        suggestAfter, [this] { isWaiting = IsOverBoard() && !IsOpen(); }, this);
}

void UI_UpdateSpawnLevel::ShowHidePanel(bool isShow)
{
    // Cleared before the checks below, so a suggestion that can't be shown is dropped and not
    // tried again.
    isWaiting = false;
    if (!isShow)
        return Hide();

    const int level = CardLevels::spawnBtnLevel();
    const std::string coinsStr = CardStats::SpawnLevelPrice();
    if (!IsOverBoard() || level >= ArmyLevels::highest || !NewCompositeManager::IsEnoughCoins(coinsStr))
        return;
    Write("Txt_title1/Txt_coins", shortCoins(coinsStr));
    Write("Txt_title2/Txt_from", "Lv." + std::to_string(level));
    Write("Txt_title2/Txt_level", std::to_string(level + 1));
    Show();
}

void UI_UpdateSpawnLevel::Uplevel() const
{
    // Read before buying, because the price belongs to the current level and would be that of the
    // next one afterwards.
    const std::string coinsStr = CardStats::SpawnLevelPrice();
    if (NewCompositeManager::Instance().BuySpawnBtnLevel())
        Analyze::Instance().consumeCoinEvent("coin", "merge", "card_levelup", "卡牌升级", "1", coinsStr, "");
}

void UI_UpdateSpawnLevel::OnBtnClickPay()
{
    Uplevel();
    ShowHidePanel(false);
}

void UI_UpdateSpawnLevel::OnBtnClickBack()
{
    skipCount = skipsAfterDecline;
    ShowHidePanel(false);
}

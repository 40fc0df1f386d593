/*
 * Shows and sells the next level of the spawn button, and points a glove at it until the lesson is
 * taken. A tap either buys or tells the player what stands in the way. The glove needs its calls
 * in order: InitTutorial_Shop decides whether it is due and shows it on the tab, then ShopOpened
 * moves it from the tab to the row. The first tap on the button while the glove is due stores the
 * lesson as taken, and the glove does not come back.
 */
#include "game/merge/shop/recruits/SpawnLevelRow.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/panels/UIBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/shop/ShopContext.h"

SpawnLevelRow::SpawnLevelRow(Object& row, Object& tabGlove, const ShopContext& shop)
    : face(row.get("Root_unLock")), tutorial_Shop(tabGlove), shop(shop), price(face.get<Text>("Txt_coins"))
{
    onTap(shop.host, face.get("Btn_upLevel"), [this] { OnUpLevelClick(); });
}

bool SpawnLevelRow::IsAvailable()
{
    // The lock list must have at least one entry, since back() is not defined for an empty one.
    return PlayerDate::mEventValueMaxLevel > PlayerDate::mGameCreteLockList.back();
}

void SpawnLevelRow::UpdateUpLevelInfo()
{
    const int level = CardLevels::spawnBtnLevel();
    // At the highest level the text stays at that number instead of naming one beyond it.
    const std::string next = std::to_string(std::min(level + 1, ArmyLevels::highest));
    face.get<Text>("Txt_level").setText(localText("shop-level", {next}));
    face.get<Text>("Txt_level (1)")
        .setKey(level < ArmyLevels::highest ? "shop-buy-level-next" : "shop-buy-level-max");
    face.get<Button>("Btn_upLevel").setInteractable(IsAvailable());
    price.Show(CardStats::SpawnLevelPrice());
}

void SpawnLevelRow::OnUpLevelClick()
{
    UIBase::PlayBtnSound();
    // Reads and clears the flag in one step, so that later taps do not end the lesson again.
    if (std::exchange(isShowTutorialUpLevel, false)) {
        lessonTaken = 1;
        face.get("Tutorial_UpLevel").setActive(false);
    }

    const int level = CardLevels::spawnBtnLevel();
    // The button has to stay behind the armies. At level 3 it can be bought while GetMinLevel
    // gives 4 or more; at 3 the tap only brings a hint, to unlock armies or, if all are unlocked,
    // to raise them.
    if (level >= ArmyLevels::highest)
        shop.hint.Tell(localText("shop-buy-level-max"));
    else if (level < ArmyLevels::GetMinLevel())
        Buy();
    else
        shop.hint.Tell(localText(ArmyLevels::JudgeAllUnlock() ? "shop-raise-armies" : "shop-unlock-armies"));
}

void SpawnLevelRow::Buy() const
{
    // Kept from before the purchase, because the price belongs to the level that is about to
    // change.
    const std::string coins = CardStats::SpawnLevelPrice();
    if (!NewCompositeManager::Instance().BuySpawnBtnLevel())
        return;
    Analyze::Instance().consumeCoinEvent("coin", "shop", "card_levelup", "卡牌升级", "1", coins, "");
    SDKManager::ServiceEvent("Button_1_Shop_LV");
}

// --- the glove

void SpawnLevelRow::InitTutorial_Shop()
{
    // The last three conditions make sure that the tap the glove asks for would really buy: the
    // level is still 1, the armies allow a second one, and the coins suffice.
    isShowTutorialUpLevel = lessonTaken == 0 && IsAvailable() &&
                            TutorialProgress::Step() == TutorialStep::Done &&
                            CardLevels::spawnBtnLevel() == 1 && ArmyLevels::GetMinLevel() > 1 &&
                            NewCompositeManager::IsEnoughCoins(CardStats::SpawnLevelPrice());
    tutorial_Shop.setActive(isShowTutorialUpLevel);
    face.get("Tutorial_UpLevel").setActive(false);
}

void SpawnLevelRow::ShopOpened() const
{
    tutorial_Shop.setActive(false);
    face.get("Tutorial_UpLevel").setActive(isShowTutorialUpLevel);
}

/*
 * Raises the arrow tower's level for coins or for nothing, and shows the row in one of four
 * states. Both ways end in Raise, which counts, saves and redraws. The free way also starts a
 * rest, during which a countdown stands in place of the buttons; its callback is the same
 * UpdateGuardTower that everything else redraws with.
 */
#include "game/merge/shop/recruits/TowerRow.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/panels/UIBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/JianTaLevel.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/shop/ShopContext.h"

static const char* const UpLevelJiantaCount = "3000";
static constexpr int restSeconds = 30;
static const char* const leftKey = "OutLineFYTTime";

static bool isAtLimit()
{
    // A tower above the average counts as at the limit too: level 7 with an average of 6 has to
    // wait for the armies.
    return PlayerDate::playjianTaLevel >= ArmyLevels::GetCardAverageLevel();
}

TowerRow::TowerRow(Object& row, const ShopContext& shop)
    : row(row), shop(shop), price(row.get<Text>("Root_updates/Txt_coins")),
      rest("shopFYTcountDown", restSeconds, [this] { UpdateGuardTower(); })
{
    onTap(shop.host, row.get("Root_updates"), [this] { OnClickRoot_updates(); });
    onTap(shop.host, row.get("Root_max"), [this] { OnClickMax(); });
    onTap(shop.host, row.get("Root_mianFei"), [this] { OnClickMianFei(); });
    // Resumed only here in the body, because the callback reads isMianFei, which is declared after
    // the countdown and is set up later than it.
    rest.Resume();
}

std::string TowerRow::Price()
{
    return UIStringCounter::GetCoinsByFormulaPurpose(UpLevelJiantaCount, float(PlayerDate::playjianTaLevel),
                                                     true, FormulaPurpose::ShopUpLvCoins);
}

void TowerRow::UpdateGuardTower()
{
    const std::string level = std::to_string(PlayerDate::playjianTaLevel);
    const JianTaLevel tower = JianTaLevel::Play(float(PlayerDate::playjianTaLevel));
    row.get<Text>("Root_floor/Txt_hp").setText(std::to_string(int(tower.hp)));
    row.get<Text>("Root_floor/Txt_attack").setText(std::to_string(int(tower.attack)));
    row.get<Text>("Root_floor/Image/dengji/Text").setText(level);
    row.get<Text>("Root_max/Txt_MAX").setText(localText("shop-level", {level}));
    row.get<Text>("Root_unlock/Txt_countDown").setText("00:" + Global::FormatIntToStringDate(rest.Left()));
    price.Show(Price());

    // The order decides: a rest hides everything else, and the limit hides a free level. That free
    // level is not lost, since isMianFei stays set and its button shows once the limit has risen.
    const std::string_view shown = rest.IsRunning() ? "Root_unlock"
                                   : isAtLimit()    ? "Root_max"
                                   : isMianFei      ? "Root_mianFei"
                                                    : "Root_updates";
    // One side is a string_view, so this compares the text and not the pointers.
    for (const char* button : {"Root_unlock", "Root_max", "Root_mianFei", "Root_updates"})
        row.get(button).setActive(button == shown);
}

void TowerRow::OnClickRoot_updates()
{
    UIBase::PlayBtnSound();
    // Raise changes the level that the price comes from, so the price is kept for the report.
    const std::string coins = Price();
    if (!NewCompositeManager::Instance().Pay(coins))
        return;
    Raise();
    Analyze::Instance().consumeCoinEvent("coin", "shop", "tower_levelup", "防御塔升级", "1", coins, "");
}

void TowerRow::OnClickMax() const
{
    // The same button stands for two limits: the highest level there is, or the armies' average,
    // which the player can still raise.
    const bool isHighest = PlayerDate::playjianTaLevel >= ArmyLevels::highest;
    shop.hint.Tell(localText(isHighest ? "shop-tower-max" : "shop-raise-armies"));
}

void TowerRow::OfferFreeLevel()
{
    isMianFei = true;
    UpdateGuardTower();
}

void TowerRow::SetOutGameTime(int64_t time)
{
    Settings::get().set(leftKey, std::to_string(time));
}

int64_t TowerRow::GetOutGameTime()
{
    // Text that holds no number is read as 0, and a negative number is lifted to 0, so callers get
    // 0 or more.
    return std::max(std::strtoll(Settings::get().getText(leftKey).c_str(), nullptr, 10), 0LL);
}

void TowerRow::OnClickMianFei()
{
    UIBase::PlayBtnSound();
    // Flag and rest come before Raise, because Raise redraws the row. The other way round it would
    // show the free button again for a moment.
    isMianFei = false;
    rest.Start();
    Raise();
}

void TowerRow::Raise()
{
    // The limit is not checked here. It is kept by UpdateGuardTower, which shows the buttons that
    // lead here only below it.
    ++PlayerDate::playjianTaLevel;
    PlayerDate::SavePlayJianTaLevel();
    UpdateGuardTower();
}

/*
 * Draws one army's card and spreads its change over time when a card flies in. The stored level
 * may already be higher during the flight, so Level and powerValue are copies that lag behind, and
 * awaited counts the arrivals still due. Each AwaitCard needs one ReceiveCard, which takes over
 * the new level in steps: the look at once, the number after a delay, the power when the animation
 * calls back.
 */
#include "game/merge/army/CompositeShowItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/merge/BoardHooks.h"
#include "game/merge/CardLook.h"
#include "game/merge/army/ArmyInfoPopup.h"
#include "game/ui/InputArea.h"
#include "game/ui/movements/AnimationControl.h"

// The new number comes when the badge has stopped pulsing.
static constexpr float levelDelay = 0.5f;
static constexpr float fireworksDelay = 0.6f;
static constexpr float fireworksSeconds = 2;

CompositeShowItem::CompositeShowItem(Object& root, int kind, ArmyInfoPopup& popup)
    : UI_UIBase(root), kind(kind), Img_heart(root.get("Root_heart/Img_heart")), income(root.get("Txt_coin"))
{
    // A locked army gives no popup. The popup gets this card's own Level, which may trail the
    // stored one while a card is on its way.
    InputArea::AttachGUIOnDown(root, [this, &popup] {
        if (ArmyLevels::IsUnlocked(this->kind))
            popup.OnDownItemArmyInfo({this->kind, Level});
    });
    InputArea::AttachGUIOnUp(root, [&popup] { popup.OnUpItemArmyInfo(); });
    UpdetLevel();
}

void CompositeShowItem::UpdetLevel()
{
    // During a flight Level keeps its old value and the calls below redraw the old figures. With
    // two cards due, the first arrival already takes the stored level.
    if (awaited == 0)
        Level = ArmyLevels::Of(kind);
    powerValue = CardStats::GetItemPower({kind, Level});
    ShowLook();
    ShowLevel();
    ShowPower();
}

void CompositeShowItem::ReceiveCard()
{
    --awaited;
    Level = ArmyLevels::Of(kind);
    ShowLook();
    // ShowLevel reads Level when the timer fires, so if two cards arrive within half a second,
    // both timers write the newest number.
    Scheduler::get().after(
        levelDelay, [this] { ShowLevel(); }, this);
    // powerValue stays old until CountPowerUp runs, because that needs it as the number to count
    // from.
    if (ArmyLevels::IsUnlocked(kind))
        AnimationControl::Instance()->P_LargenAnimTwo(Img_heart, ui_compoment.get("Img_hint"),
                                                      [this] { CountPowerUp(); });

    const BoardHooks& hooks = BoardHooks::get();
    hooks.TopLevelReached();
    // A fraction of the average is cut off: at 7.9 a buy level of 7 does not lag yet.
    if (CardLevels::spawnBtnLevel() < int(ArmyLevels::GetMaxLevelAveraLV()))
        hooks.SpawnLevelLags();
}

void CompositeShowItem::ShowFireworks() const
{
    Object& effect = ui_compoment.get("eff_lihua");
    Scheduler::get().after(
        fireworksDelay, [&effect] { effect.setActive(true); }, this);
    // Both timers count from this call, so the effect is on from 0.6 to 2.6 seconds.
    Scheduler::get().after(
        fireworksDelay + fireworksSeconds, [&effect] { effect.setActive(false); }, this);
}

vec3 CompositeShowItem::GetPos() const
{
    return Img_heart.worldPosition();
}

void CompositeShowItem::SpawnUpCoins(const std::string& coins)
{
    // A level can also change without a card flying here; the next income catches up with it.
    // While a card is awaited, UpdetLevel redraws but leaves Level alone.
    if (Level != ArmyLevels::Of(kind))
        UpdetLevel();
    AnimationControl::Instance()->P_LargenSmallAnim(Img_heart, true, {}, 0.12f, 1.04f);
    income.Show(coins);
}

// --- drawing

void CompositeShowItem::ShowHideShowItem(bool isShow) const
{
    for (const char* part : {"Img_hint", "Txt_income", "Root_heart/Txt_power", "Root_heart/Img_heart"})
        ui_compoment.get(part).setActive(isShow);
    // These two parts stand in for the four above while the army is locked.
    for (const char* part : {"Txt_lock", "Root_heart/Img_heartHui"})
        ui_compoment.get(part).setActive(!isShow);
}

void CompositeShowItem::ShowLook() const
{
    ShowHideShowItem(ArmyLevels::IsUnlocked(kind));
    ui_compoment.get<Text>("Txt_lock").setText(CardLook::LockText(kind));
    ui_compoment.get<Text>("Txt_income")
        .setText(CoinUnit::UnitConversion(CardStats::Income({kind, Level}), false));
    // Miners go to work in the same clothes at every level.
    if (!BoardCard{kind, Level}.IsMiner())
        CardLook::ShowPicture(Img_heart.get<Image>(""), {kind, Level});
}

void CompositeShowItem::ShowLevel() const
{
    ui_compoment.get<Text>("Img_hint/Txt_level").setText(std::to_string(Level));
}

void CompositeShowItem::ShowPower() const
{
    const std::string power = CoinUnit::UnitConversion(std::to_string(powerValue), false);
    ui_compoment.get<Text>("Root_heart/Txt_power").setText(power);
}

void CompositeShowItem::CountPowerUp()
{
    // The new power is stored before the counting starts, and the old one is handed back as its
    // start. From 120 to 150 the label climbs while powerValue is already 150, and ShowPower
    // finally writes it in the usual format.
    const int before = std::exchange(powerValue, CardStats::GetItemPower({kind, Level}));
    AnimationControl::Instance()->P_TextContentUpAnimInt(ui_compoment.get<Text>("Root_heart/Txt_power"),
                                                         float(before), float(powerValue),
                                                         [this] { ShowPower(); });
}

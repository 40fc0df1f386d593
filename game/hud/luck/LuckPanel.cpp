/*
 * Compares the troops on the field with multiples of the lucky number and shows the result as
 * stars. UpdateGameIconArmyCount stores the counts and draws the stars; the sheets read the same
 * counts when a finger goes down. Two sheets share one countdown: pressing stops it, letting go
 * starts it, and Run hides them when it ends. Presses are ignored until the die lies.
 */
#include "game/hud/luck/LuckPanel.h"

#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/army/kinds/LuckBonus.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyManager.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/luck/Dice.h"
#include "game/ui/InputArea.h"
#include "game/ui/showSprite.h"

static constexpr int tiers = 3;
static constexpr float staysFor = 1.2f;
static constexpr float fadeSeconds = 0.15f;
// Of a tier that the army has reached, and of one that it hasn't.
static constexpr Colour reached{0.29f, 0.18f, 0.09f, 1};
static constexpr Colour notYet{0.29f, 0.18f, 0.09f, 0.4f};

static std::string nameOf(int armyType)
{
    // Types count from 0 and the objects from 1, so type 0 is "Army1".
    return "Army" + std::to_string(armyType + 1);
}

static std::string decimals(float value, int places)
{
    char text[16];
    std::snprintf(text, sizeof text, "%.*f", places, double(value));
    return text;
}

// What a tier is good for.
static std::string lineOf(int armyType, int tier, int number)
{
    const LuckBonus luck(number);
    const int archers = int(ArmyType::eArmyShooter_2);
    // The gain in range as a share of the archers' own range, shown below as a percentage.
    const float moreRange = luck.range / float(ArmyManager::Instance().GetArmyInfo(archers).AttackRange);
    // One row for each type and one column for each tier, so the row order must match the army
    // types.
    const std::string numbers[][tiers] = {
        {std::to_string(luck.critical), std::to_string(luck.rebound), std::to_string(luck.dodge)},
        {decimals(luck.quickness, 2), std::to_string(luck.archery), decimals(100 * moreRange, 0)},
        {std::to_string(luck.power), std::to_string(luck.protection), decimals(luck.focus, 1)}};

    std::string key = "luck-" + std::to_string(armyType) + "-" + std::to_string(tier);
    // A single arrow has a sentence of its own.
    if (key == "luck-1-2" && luck.arrows == 1)
        key += "-one-arrow";
    return localText(key, {numbers[armyType][tier - 1]});
}

// Slide and both sheets are built from root, which therefore has to stay declared before them.
LuckPanel::LuckPanel(GUI_GamePanel& panel)
    : HudPart(panel), root(panel.resource->get("CreateList/GameState/Anim_Dice/GameIconArmy")),
      slide(root, Ease::InOutQuart), info(root.get("ArmyInfo"), fadeSeconds, fadeSeconds),
      hint(root.get("ShuZiHint"), fadeSeconds, fadeSeconds)
{
    Attach(root.get("shuzi"), hint, [this] { root.get("shuzi/TutorialTips").setActive(false); });
    for (int kind = 0; kind < int(counts.size()); ++kind)
        Attach(root.get(nameOf(kind)), info, [this, kind] { OnClickArmyIconInfo(kind); });
}

void LuckPanel::Attach(Object& icon, Fading& sheet, std::function<void()> fill)
{
    // The callback keeps a reference to the sheet, which holds because both sheets are members of
    // this panel.
    InputArea::AttachGUIOnDown(icon, [this, &sheet, fill = std::move(fill)] {
        if (panel.CheckIsLock() || !panel.LiveBattle() || !panel.Part<Dice>().isStartDice())
            return;
        (&sheet == &info ? hint : info).HideAtOnce();
        // Drops the countdown of an earlier touch, which would otherwise close this sheet under
        // the finger.
        hidesIn.reset();
        sheet.object.get<Text>("Info_Number").setText(localText("luck-number", {std::to_string(number())}));
        fill();
        sheet.Show();
    });
    // Starts the countdown even if the press was ignored; hiding is then all that follows.
    InputArea::AttachGUIOnUp(icon, [this] { hidesIn = staysFor; });
}

int LuckPanel::number()
{
    const ModeLogicBase* const battle = ModeLogicManager::Instance().mCurMode();
    // At least 1, since with 0 every tier would ask for 0 troops and a sheet would show them as
    // reached by an empty army.
    return battle ? std::max(battle->Terms().Dice(), 1) : 1;
}

void LuckPanel::ReSetGame()
{
    // Rows of kinds that the player doesn't have yet stay hidden: with a count of 2, the first two
    // show.
    for (int kind = 0; kind < int(counts.size()); ++kind)
        root.get(nameOf(kind)).setActive(PlayerDate::GetCurArmyCount() > kind);
    UpdateGameIconArmyCount(0, 0, 0);
}

void LuckPanel::Run(float SecTime)
{
    // An empty countdown means nothing is due. HideArmyInfo empties it again, so this fires once
    // for each release.
    if (hidesIn && (*hidesIn -= SecTime) <= 0)
        HideArmyInfo();
}

void LuckPanel::ShowStateImg(bool isShow)
{
    // The sheets go whether the panel slides in or out.
    HideArmyInfo();
    slide.Show(isShow);
}

void LuckPanel::UpdateGameIconArmyCount(int army1, int army2, int army3)
{
    counts = {army1, army2, army3};
    for (int kind = 0; kind < int(counts.size()); ++kind) {
        const int count = counts[size_t(kind)];
        const Object& row = root.get(nameOf(kind));
        row.get<Text>("Count").setText(count ? std::to_string(count) : "");
        // With a lucky number of 4 and 9 troops, two stars light up, as 9 reaches 4 and 8 but not
        // 12. Without troops all stay off.
        for (int tier = 1; tier <= tiers; ++tier)
            showSprite(row.get<Image>("star" + std::to_string(tier)),
                       count && count >= tier * number() ? "star" : "starOff");
    }
}

void LuckPanel::OnClickArmyIconInfo(int armyType)
{
    const int count = counts[size_t(armyType)];
    for (int tier = 1; tier <= tiers; ++tier) {
        Text& line = info.object.get<Text>("Info_Info" + std::to_string(tier - 1));
        line.setText(lineOf(armyType, tier, number()));
        // The same thresholds as the stars, so the dark lines match the lit ones.
        line.setColour(count >= tier * number() ? reached : notYet);
    }
}

void LuckPanel::HideArmyInfo()
{
    hidesIn.reset();
    info.Hide();
    hint.Hide();
}

/*
 * Shows the lucky number that the battle's terms already hold, on a timetable that Run follows by
 * the battle's clock. StartDice fills in the texts and pictures and starts the roll, Lie opens the
 * sheet and frees recruiting, and WatchSheet closes the sheet. After that the die can be folded,
 * by a click or by UpdateFirstShowArmyBuff. ReSetGame must clear the flags before each battle,
 * because they carry the progress from one step to the next.
 */
#include "game/hud/luck/Dice.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "engine/platform/Input.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

// These times are on the battle's clock and their order matters: StartDice has to fill the sheet
// before Lie opens it.
static constexpr float rollsAt = 1.8f;
static constexpr float liesAt = 2.4f;
// It has moved to the edge of the screen.
static constexpr float leavesAt = 3.6f;
static constexpr float canFoldAt = 4.6f;
static constexpr float mMaxFirstShowkArmyBuff = 10;
// What it is good for stands on a sheet. The first one can be read, or tapped away.
static constexpr float sheetGrows = 0.2f;
static constexpr float sheetStays = 0.6f;
static constexpr float firstSheetStays = 3;
// Beside the first one a glove points at the stars, and from then on at the number.
static constexpr float pointsAtNumber = liesAt + 3;

// Written when the first one lies; until then luck is kind to beginners.
static const char* const diceSeen = "DiceTutorial";
// ShowHeroes walks this many children, so the row in the sheet needs at least six.
static constexpr int most = 6;

static bool hasDice()
{
    // Also false when no battle is running, so callers needn't check that first.
    const ModeLogicBase* const battle = ModeLogicManager::Instance().mCurMode();
    return battle && battle->Terms().Dice() > 0 && !TutorialProgress::isFirstBattle();
}

Dice::Dice(GUI_GamePanel& panel)
    : HudPart(panel), mDice(panel.resource->get("CreateList/GameState/Anim_Dice")),
      shade(panel.resource->get("DiceShade")), sheet(mDice.get("Info")),
      number(mDice.get("GameIconArmy/shuzi")),
      mDiceTutorial(panel.resource->get("CreateList/Tutorial_ArmyInfoIcon")),
      mArmyInfoClickTutorial(number.get("TutorialTips"))
{
    InputArea::AttachGUIOnClick(panel, "CreateList/GameState/Btn_ArmyBuff", UIBase::PlayBtnSound);
}

void Dice::ReSetGame()
{
    doesLie = isFirst = isSheetOpen = pointsAtStars = isClickArmyBuff = isFirstClickArmyBuff = isFolded =
        false;
    mCurFirstShowArmyBuff = 0;
    for (Object* const object : {&mDice, &shade, &sheet, &mDiceTutorial, &mArmyInfoClickTutorial})
        object->setActive(false);
}

bool Dice::isStartDice() const
{
    // Once the die lies, this stays true until ReSetGame. A battle without dice doesn't hold
    // anybody up.
    return doesLie || !hasDice();
}

void Dice::Run(float)
{
    if (!hasDice())
        return;
    if (panel.IsNow(rollsAt))
        StartDice();
    if (panel.IsNow(liesAt))
        Lie();
    if (isSheetOpen)
        WatchSheet(panel.LiveBattle()->clock.now);
    if (panel.IsNow(leavesAt))
        number.setActive(true);
    if (panel.IsNow(canFoldAt))
        isClickArmyBuff = true;
    // Taking the flag away also keeps ShowStateImg from bringing the first glove back. For a
    // player who has seen a die it was never set, so no glove appears here.
    if (panel.IsNow(pointsAtNumber) && std::exchange(pointsAtStars, false)) {
        mDiceTutorial.setActive(false);
        mArmyInfoClickTutorial.setActive(true);
    }
}

void Dice::Lie()
{
    doesLie = isSheetOpen = true;
    sheet.setActive(true);
    // Has to be read before the setting is written below, or no player would count as new.
    isFirst = pointsAtStars = !Settings::get().has(diceSeen);
    mDiceTutorial.setActive(isFirst);
    Settings::get().set(diceSeen, 1);
}

void Dice::WatchSheet(float now)
{
    // The sheet opens at 2.4 and takes taps after 2.6. Untouched, it closes at 3.2, or at 5.6 for
    // the first one.
    const float canBeRead = liesAt + sheetGrows;
    const bool isTapped = now > canBeRead && Input::get().wasPressed();
    // A pause takes it away.
    if (sheet.isActiveSelf() && !isTapped && now < canBeRead + (isFirst ? firstSheetStays : sheetStays))
        return;
    // Ends the watch, so that Run doesn't start the exit again in the next tick.
    isSheetOpen = false;
    sheet.component<Animator>()->play("Exit");
}

// A roll that is still under way ends with the controls; the stars slide out with their panel.
void Dice::ShowStateImg(bool isShow)
{
    mDiceTutorial.setActive(isShow && pointsAtStars);
    if (isShow)
        return;
    // Goes with the rest pose below, so that the next click folds the die instead of bringing it
    // back.
    isFolded = false;
    shade.setActive(false);
    sheet.setActive(false);
    mDice.component<Animator>()->play("Rest");
}

void Dice::OnClickArmyBuffBtn()
{
    // Run allows this from 4.6 on; an earlier click changes nothing.
    if (!isClickArmyBuff)
        return;
    isFirstClickArmyBuff = true;
    isFolded = !isFolded;
    mDice.component<Animator>()->play(isFolded ? "shaiziAnim_shousuo" : "shaiziAnim_chuxian");
}

void Dice::UpdateFirstShowArmyBuff(float SecTime)
{
    // Counts up until the first fold. If folding isn't allowed yet, the call returns without
    // setting isFirstClickArmyBuff, and the next tick tries again.
    if (!isFirstClickArmyBuff && (mCurFirstShowArmyBuff += SecTime) >= mMaxFirstShowkArmyBuff)
        OnClickArmyBuffBtn();
}

// In the middle of their row.
void Dice::ShowHeroes(const Object& row, int count)
{
    // Measured before anything moves. The first two still lie one pitch apart afterwards, so the
    // next battle measures the same.
    const float pitch = row.child(1).position().x - row.child(0).position().x;
    for (int i = 0; i < most; ++i) {
        Object& hero = row.child(size_t(i));
        hero.setActive(i < count);
        // With a pitch of 50, three heroes stand at -50, 0 and 50, and two at -25 and 25.
        hero.setPosition({pitch * (float(i) - float(count - 1) / 2), hero.position().y, 0});
    }
}

void Dice::StartDice()
{
    const int lucky = panel.LiveBattle()->Terms().Dice();
    mDice.get<Text>("Back/Count").setText(std::to_string(lucky));
    sheet.get<Text>("Line").setText(localText("luck-line", {std::to_string(lucky)}));
    ShowHeroes(sheet.get("Heroes"), lucky);
    // A lucky number of 4 puts 4, 8 and 12 beside the tiers.
    for (int tier = 1; tier <= 3; ++tier)
        sheet.get<Text>("Tier" + std::to_string(tier) + "/Count")
            .setText(localText("luck-count", {std::to_string(tier * lucky)}));
    const auto face = AssetSource::get().sprite("dice-" + std::to_string(lucky));
    mDice.get<Image>("Back/Die").setSprite(face);
    number.component<Image>()->setSprite(face);
    number.get<Text>("Count").setText(std::to_string(lucky));
    // Hidden while the big die rolls; Run switches it on at leavesAt.
    number.setActive(false);
    mDice.setActive(true);
    shade.setActive(true);
    mDice.component<Animator>()->play("shaiziAnim_1");
}

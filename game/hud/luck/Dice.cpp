#include "game/hud/luck/Dice.h"

#include "engine/anim/Animator.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/hud/GUI_GamePanel.h"

static constexpr float rollsAt = 1.8f;
static constexpr float liesAt = 2.4f;
// It has moved to the edge of the screen.
static constexpr float leavesAt = 3.6f;
// The first time, a glove points at what the number is good for, and then at the number.
static constexpr float pointsAtArmies = 4;
static constexpr float pointsAtNumber = 7;
static constexpr float pointsUntil = 11;

// Written when the first one lies; until then luck is kind to beginners.
static const char* const diceSeen = "DiceTutorial";
static constexpr int most = 6;

static bool hasDice()
{
    const ModeLogicBase* const battle = ModeLogicManager::Instance().mCurMode();
    return battle && battle->Terms().Dice() > 0;
}

Dice::Dice(GUI_GamePanel& panel)
    : HudPart(panel), mDice(panel.resource->get("CreateList/GameState/Anim_Dice")),
      number(mDice.get("GameIconArmy/shuzi")),
      mDiceTutorial(panel.resource->get("CreateList/Tutorial_ArmyInfoIcon")),
      mArmyInfoClickTutorial(number.get("TutorialTips"))
{
}

void Dice::ReSetGame()
{
    time = 0;
    panel.resource->get("DiceShade").setActive(false);
    for (Object* const object : {&mDice, &mDiceTutorial, &mArmyInfoClickTutorial})
        object->setActive(false);
}

bool Dice::isStartDice() const
{
    return !hasDice() || time >= liesAt;
}

void Dice::Run(float SecTime)
{
    if (!hasDice() || time >= pointsUntil)
        return;
    const float before = std::exchange(time, time + SecTime);
    const auto isNow = [&](float moment) { return before < moment && time >= moment; };
    if (isNow(rollsAt))
        StartDice();
    if (isNow(liesAt)) {
        isDiceTutorial = !Settings::get().has(diceSeen);
        Settings::get().set(diceSeen, 1);
    }
    if (isNow(leavesAt))
        number.setActive(true);
    if (isDiceTutorial && isNow(pointsAtArmies))
        mDiceTutorial.setActive(true);
    if (isDiceTutorial && isNow(pointsAtNumber)) {
        mDiceTutorial.setActive(false);
        mArmyInfoClickTutorial.setActive(true);
    }
    if (isNow(pointsUntil))
        mArmyInfoClickTutorial.setActive(false);
}

void Dice::ShowStateImg(bool isShow)
{
    mDice.setActive(isShow && time >= rollsAt);
    mDiceTutorial.setActive(false);
}

// In the middle of their row.
void Dice::ShowHeroes(const Object& row, int count)
{
    const float pitch = row.child(1).position().x - row.child(0).position().x;
    for (int i = 0; i < most; ++i) {
        Object& hero = row.child(size_t(i));
        hero.setActive(i < count);
        hero.setPosition({pitch * (float(i) - float(count - 1) / 2), hero.position().y, 0});
    }
}

void Dice::StartDice()
{
    const int lucky = panel.LiveBattle()->Terms().Dice();
    const LocalizationManager& texts = LocalizationManager::Instance();
    mDice.get<Text>("Back/Count").setText(std::to_string(lucky));
    mDice.get<Text>("Info/Line").setText(texts.GetValue("luck-line", {std::to_string(lucky)}));
    ShowHeroes(mDice.get("Info/Heroes"), lucky);
    for (int tier = 1; tier <= 3; ++tier)
        mDice.get<Text>("Info/Tier" + std::to_string(tier) + "/Count")
            .setText(texts.GetValue("luck-count", {std::to_string(tier * lucky)}));
    const auto face = AssetSource::get().sprite("dice-" + std::to_string(lucky));
    mDice.get<Image>("Back/Die").setSprite(face);
    number.component<Image>()->setSprite(face);
    number.get<Text>("Count").setText(std::to_string(lucky));
    number.setActive(false);
    mDice.setActive(true);
    panel.resource->get("DiceShade").setActive(false);
    panel.resource->get("DiceShade").setActive(true);
    mDice.component<Animator>()->play("shaiziAnim_1");
}

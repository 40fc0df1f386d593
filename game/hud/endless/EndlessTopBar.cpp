/*
 * Shows the run's progress at the top of the screen and animates two things there: the pot, which
 * grows, takes in coins and shrinks away, and the sparks that fly to the book. Begin sets it up
 * for each battle. ShowLevel reads its numbers when it is called, so it has to be called again
 * after they change.
 */
#include "game/hud/endless/EndlessTopBar.h"

#include "engine/anim/Animator.h"
#include "engine/gui/text/Text.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/ui/flights/GUI_Coins.h"
#include "game/ui/movements/AnimationControl.h"

// The pot's coins fly in slow motion, and a little quicker for it.
static constexpr float mEndLessTimeScale = 0.8f;
static constexpr int flyingPerLevel = 1000;
static constexpr float potGrows = 0.3f;
static constexpr float potStays = 1;

static std::string withNumber(const char* key, int number)
{
    return localText(key, {std::to_string(number)});
}

EndlessTopBar::EndlessTopBar(Object& screen)
    : mTopUIEndLess(screen.get("Root_Top/Top/TopUIEndLess")), Pos_MoneyPot(mTopUIEndLess.get("MoneyPot")),
      Root_BtnSkill(mTopUIEndLess.get("Root_BtnSkill")), bossBar(screen.get("Root_Top/Top/HpShow")),
      bossBarPlace(bossBar.anchoredPosition())
{
}

void EndlessTopBar::Begin(bool isEndless)
{
    const float height = isEndless ? mTopUIEndLess.get("Info").size().y : 0;
    // Measured from the place kept at construction, so that one battle after another doesn't push
    // the boss's bar ever lower; with a height of 0 it goes back there.
    bossBar.setAnchoredPosition(bossBarPlace - vec2(0, height));
    Pos_MoneyPot.setScale(0);
}

void EndlessTopBar::Show(bool isShow) const
{
    mTopUIEndLess.setActive(isShow);
}

void EndlessTopBar::ShowLevel() const
{
    mTopUIEndLess.get<Text>("Info/Txt_CurLevel")
        .setText(withNumber("run-level", PlayerDate::mEndLessPlayLevel));
    mTopUIEndLess.get<Text>("Info/Txt_MaxLevel")
        .setText(withNumber("run-checkpoint", BuffManager::GetNextNum()));
}

void EndlessTopBar::ShowMonsters(int left) const
{
    mTopUIEndLess.get<Text>("Info/Txt_MonsterCount").setText(std::to_string(left));
}

void EndlessTopBar::PlayAnimCoinToMoneyPot(MoneyPot::Rise rise)
{
    Text& amount = Pos_MoneyPot.get<Text>("Coin");
    amount.setText(shortCoins(rise.from));
    tween::scale(Pos_MoneyPot, 1, potGrows).ease(Ease::OutBack);

    FlyCourse course = FlyCourse::Wide(vec3(0), Pos_MoneyPot.worldPosition());
    // All four limits shrink alike: a range of 1 to 2 seconds becomes 0.8 to 1.6.
    for (float* const seconds : {&course.minTime1, &course.maxTime1, &course.minTime2, &course.maxTime2})
        *seconds *= mEndLessTimeScale;
    // The number handed over is 1000 for each level, "3000" at level 3, and not the sum that the
    // pot gains. It is widened before the multiplication, so a high level can't overflow an int.
    // In the callback the pot stays for 1 second and then shrinks in 0.3.
    GUI_Coins::Open().StartFlyCoins(
        std::to_string(int64_t(PlayerDate::mEndLessPlayLevel) * flyingPerLevel), course,
        [this] { tween::scale(Pos_MoneyPot, 0, potGrows).ease(Ease::OutCubic).delay(potStays); });
    AnimationControl::Instance()->P_TextContentUpAnimStr(amount, true, std::to_string(rise.from),
                                                         std::to_string(rise.by));
}

void EndlessTopBar::ShowBook(bool isShow) const
{
    Root_BtnSkill.get("Btn_Skill").setActive(isShow);
}

// The book's place is read once, at the start. The spark is held by reference and must outlive the
// flight. What comes in then may be empty; otherwise it runs last, when the spark is hidden and
// the glow has begun.
void EndlessTopBar::FlyToBook(Object& spark, vec3 from, float seconds, std::function<void()> then) const
{
    spark.setActive(true);
    spark.setWorldPosition(from);
    tween::worldPosition(spark, Root_BtnSkill.worldPosition(), seconds).then([this, &spark, then] {
        spark.setActive(false);
        Animator& glow = Root_BtnSkill.get<Animator>("");
        // Back to the start first, so that a second spark makes the book glow anew even while the
        // first glow plays.
        glow.rebind();
        glow.play("Filled");
        if (then)
            then();
    });
}

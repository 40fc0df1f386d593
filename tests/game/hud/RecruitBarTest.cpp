/*
 * Checks the cards with which the player recruits, and the dice, badges and tips around them. The
 * tests tap cards by their paths and compare what the screen shows with the recruit queue of the
 * running battle. Many of them hang on moments of the battle's clock, so the order of RunTo, Run
 * and Tap matters: Tap itself takes a tenth of a second. What the game remembers between battles,
 * such as army levels and tips already seen, decides what a second Fight shows.
 */
#include "game/data/troops/ArmyLevels.h"
#include "tests/game/hud/HudTest.h"

class RecruitBarTest : public HudTest
{
protected:
    int Waiting() const { return Fought().recruits.CountOf(ArmyType::eArmySword_1); }
};

TEST_F(RecruitBarTest, AnswersABurstOfTapsTapByTap)
{
    Fight(1);
    // No step runs between the taps, so all three fall into one tick and none may be lost.
    for (int i = 0; i < 3; ++i)
        hand.tap(Path(warrior));
    step();
    EXPECT_EQ(Text(warrior + "/CountBg/Txt_Count"), "X3");
    hand.tap(Path(warrior + "/Btn_Cancel"));
    step();
    EXPECT_EQ(Text(warrior + "/CountBg/Txt_Count"), "X2");
    // The cancelled recruit is taken off the record too: three taps less one.
    EXPECT_EQ(screen->record.mGameCreateArmyCount, 2);
    const Object& cancel = ScriptHand::get(Path(warrior + "/Btn_Cancel"));
    // Both sides are in the card's own coordinates. The button's nearest edge has to lie at or
    // past the card's edge, so the two areas don't overlap.
    EXPECT_GE(cancel.position().y + cancel.box().min.y, cancel.parent()->box().max.y)
        << "no tap on the card may cancel";

    hand.tap(Path("CreateList/BG/Content/createarmyitem3"));
    EXPECT_EQ(battles.mCurMode()->recruits.CountOf(ArmyType::eArmyMaster_3), 0) << "mages come later";

    ABUIManagerDepend::Instance().GetUI<GUI_GamePanel>("GUI_GamePanel")->ReSetGame();
    battles.ResetGame();
    Run(0.1f);
    EXPECT_EQ(Waiting(), 0);
    EXPECT_FALSE(ScriptHand::place(ScriptHand::get(Path(warrior + "/CountBg"))));
}

TEST_F(RecruitBarTest, WaitsForTheLuckyNumber)
{
    const std::string luck = "CreateList/GameState/Anim_Dice/GameIconArmy/";
    const std::string atStars = "CreateList/Tutorial_ArmyInfoIcon";
    const std::string atNumber = luck + "shuzi/TutorialTips";
    Fight(6);
    RunTo(2);
    Tap(luck + "Army1");
    EXPECT_FALSE(Shown(luck + "ArmyInfo"));
    RunTo(2.3f);
    // The card takes no taps at 2.3 seconds but does at 2.45. A plain hand.tap is used because it
    // neither demands a hit nor moves the clock.
    hand.tap(Path(warrior));
    EXPECT_EQ(Waiting(), 0);
    RunTo(2.45f);
    EXPECT_TRUE(Settings::get().has("DiceTutorial"));
    hand.tap(Path(warrior));
    EXPECT_EQ(Waiting(), 1);

    const std::string sheet = "CreateList/GameState/Anim_Dice/Info";
    // The hints change places at about 5.4 seconds: 5.35 still finds the one at the stars, 5.45
    // the one at the number.
    for (const float moment : {2.6f, 5.35f, 5.45f}) {
        RunTo(moment);
        EXPECT_TRUE(Shown(sheet)) << "the first one can be read";
        EXPECT_EQ(Shown(atStars), moment < 5.4f) << moment;
        EXPECT_EQ(Shown(atNumber), moment > 5.4f) << moment;
    }
    RunTo(5.8f);
    EXPECT_FALSE(Shown(sheet));

    // Pressing holds the finger down until release. The info then outlasts it by more than 1.25
    // seconds and is gone by 1.45.
    hand.press(Path(luck + "Army2"));
    Run(3);
    EXPECT_TRUE(Shown(luck + "ArmyInfo")) << "as long as the finger rests";
    EXPECT_EQ(Text(luck + "ArmyInfo/Info_Info0"), "Quick hands: +0.18 attack speed");
    EXPECT_EQ(Text(luck + "ArmyInfo/Info_Info1"), "Archery: 8% more damage, more arrows");
    hand.release();
    Run(1.25f);
    EXPECT_TRUE(Shown(luck + "ArmyInfo")) << "it fades";
    Run(0.2f);
    EXPECT_FALSE(Shown(luck + "ArmyInfo"));

    RunTo(15);
    EXPECT_TRUE(Shown(atNumber)) << "until it is pressed";
    Tap(luck + "shuzi");
    EXPECT_FALSE(Shown(atNumber));

    // The first battle stored DiceTutorial, so this time the sheet comes without the hint at the
    // stars and is gone by 3.4 seconds instead of 5.8.
    Fight(6);
    RunTo(3);
    EXPECT_TRUE(Shown(sheet));
    EXPECT_FALSE(Shown(atStars));
    RunTo(3.4f);
    EXPECT_FALSE(Shown(sheet)) << "who knows it sees it for a moment";
}

TEST_F(RecruitBarTest, CelebratesBetterCardsOnceFromTheFirstBattleOn)
{
    const auto levels = ArmyLevels::itemMaxLevelAry;
    const auto celebrates = [](const std::string& card) {
        return ScriptHand::get(Path(card + "/eff_shengji")).isActiveSelf();
    };
    // Raised before the battle starts, and only in slot 1, so the warrior's card celebrates and
    // the miner's stays still. The second Fight finds the same levels and nothing new.
    ArmyLevels::RaiseTo(1, levels[1] + 1);
    Fight(1);
    EXPECT_TRUE(celebrates(warrior));
    EXPECT_FALSE(celebrates(miner));
    Fight(1);
    EXPECT_FALSE(celebrates(warrior));
    ArmyLevels::itemMaxLevelAry = levels;
}

TEST_F(RecruitBarTest, IsStrictWithMinersAgainAfterARelive)
{
    Fight(1);
    RunTo(11);
    RecruitQueue& recruits = Fought().recruits;
    // Six miners are too many only early in a battle. At 11 seconds the check lets another pass, a
    // relive makes it strict again, and 10.1 seconds later it is lenient once more.
    Fought().InstansKuanBingNum = 6;
    EXPECT_EQ(recruits.Check(ArmyType::eArmyMill_4), RecruitQueue::Refusal::None);
    recruits.ReliveGame();
    EXPECT_EQ(recruits.Check(ArmyType::eArmyMill_4), RecruitQueue::Refusal::Miners);
    Run(10.1f);
    EXPECT_EQ(recruits.Check(ArmyType::eArmyMill_4), RecruitQueue::Refusal::None);
}

TEST_F(RecruitBarTest, TheMinersBadgeTellsOfTheirLimitWhateverElseIsLacking)
{
    Fight(1);
    // One miner below the early limit of six: the first tap fills it, the second is refused and
    // brings up the badge. The gold is plenty, so that it can't be the cause.
    Fought().InstansKuanBingNum = 5;
    Fought().player.gold = 1000;
    Tap(miner);
    EXPECT_FALSE(Shown(miner + "/Limit"));
    Tap(miner);
    EXPECT_TRUE(Shown(miner + "/Limit"));
    RunTo(10.1f);
    EXPECT_FALSE(Shown(miner + "/Limit"));

    while (!Fought().recruits.HasAllMiners())
        Tap(miner);
    // With all miners recruited and no gold, two reasons speak against another one. The badge has
    // to name the limit all the same.
    Fought().player.gold = 0;
    step();
    EXPECT_TRUE(Shown(miner + "/Limit"));
}

TEST_F(RecruitBarTest, NewKindsIntroduceThemselvesOnce)
{
    const std::string archers = "CreateList/GameCreateNewTips/createarmyitem2Des";
    const std::string mages = "CreateList/GameCreateNewTips/createarmyitem3Des";
    // Forgets which kinds have been introduced, whatever earlier tests left here.
    PlayerDate::mGameCreateItemNewTipsList = {};
    Fight(5);
    RunTo(2.5f);
    Tap("CreateList/BG/Content/createarmyitem2");
    Run(2);
    Tap("CreateList/BG/Content/createarmyitem3");
    ASSERT_TRUE(Shown(archers) && Shown(mages));
    const Object& lower = ScriptHand::get(Path(archers));
    // The second tip starts past the full height of the first, so both can be read together.
    EXPECT_GT(ScriptHand::get(Path(mages)).position().y, lower.position().y + lower.size().y);
    Run(4.5f);
    EXPECT_FALSE(Shown(archers));

    Fight(5);
    EXPECT_FALSE(Shown(mages)) << "it ends with its battle";
    RunTo(2.5f);
    Tap("CreateList/BG/Content/createarmyitem2");
    EXPECT_FALSE(Shown(archers));

    EXPECT_TRUE(Shown(warrior + "/TipsNew"));
    screen->ReliveGame();
    EXPECT_FALSE(Shown(warrior + "/TipsNew"));
}

#include "engine/gui/Sight.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/script/ScriptHand.h"
#include "tests/game/GameTest.h"

class RecruitBarTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Hooks::get().hub.Open = [] {};
        Start();
    }
    void TearDown() override
    {
        battles.ExitGame();
        PlayerDate::mEventValueMaxLevel = 0;
        GameTest::TearDown();
    }

    void Fight(int level)
    {
        PlayerDate::mPlayLevel = PlayerDate::mEventValueMaxLevel = level;
        ABUIManagerDepend::Instance().OpenUI<GUI_GamePanel>("GUI_GamePanel", false);
        battles.StartGame(ModeType::nomalType);
        Run(0.5f);
    }
    static std::string Path(const std::string& path) { return "GUI_GamePanel:CreateList/" + path; }
    static std::string Text(const std::string& path) { return sight::text(ScriptHand::get(Path(path))); }
    int Waiting() const { return battles.mCurMode()->recruits.CountOf(ArmyType::eArmySword_1); }

    const std::string warrior = "BG/Content/createarmyitem1";
    ModeLogicManager& battles = ModeLogicManager::Instance();
    ScriptHand hand{[] { step(); }};
};

TEST_F(RecruitBarTest, AnswersABurstOfTapsTapByTap)
{
    Fight(1);
    for (int i = 0; i < 3; ++i)
        hand.tap(Path(warrior));
    step();
    EXPECT_EQ(Text(warrior + "/CountBg/Txt_Count"), "X3");
    hand.tap(Path(warrior + "/Btn_Cancel"));
    step();
    EXPECT_EQ(Text(warrior + "/CountBg/Txt_Count"), "X2");
    const Object& cancel = ScriptHand::get(Path(warrior + "/Btn_Cancel"));
    EXPECT_GE(cancel.position().y + cancel.box().min.y, cancel.parent()->box().max.y)
        << "no tap on the card may cancel";

    hand.tap(Path("BG/Content/createarmyitem3"));
    EXPECT_EQ(battles.mCurMode()->recruits.CountOf(ArmyType::eArmyMaster_3), 0) << "mages come later";

    ABUIManagerDepend::Instance().GetUI<GUI_GamePanel>("GUI_GamePanel")->ReSetGame();
    battles.ResetGame();
    Run(0.1f);
    EXPECT_EQ(Waiting(), 0);
    EXPECT_FALSE(ScriptHand::place(ScriptHand::get(Path(warrior + "/CountBg"))));
}

TEST_F(RecruitBarTest, WaitsForTheLuckyNumber)
{
    Fight(6);
    hand.tap(Path(warrior));
    EXPECT_EQ(Waiting(), 0);
    Run(2.2f);
    EXPECT_TRUE(Settings::get().has("DiceTutorial"));
    hand.tap(Path(warrior));
    EXPECT_EQ(Waiting(), 1);

    Run(2);
    hand.press(Path("GameState/Anim_Dice/GameIconArmy/Army1"));
    Run(3);
    const std::string info = "GameState/Anim_Dice/GameIconArmy/ArmyInfo";
    EXPECT_TRUE(ScriptHand::place(ScriptHand::get(Path(info)))) << "as long as the finger rests";
    hand.release();
    Run(1.3f);
    EXPECT_FALSE(ScriptHand::place(ScriptHand::get(Path(info))));
}

/*
 * Taps its way from the hub into battles, pauses, defeats and revivals, and compares whether a
 * battle is running with which panels are shown. The fixture starts the game in SetUp, and
 * StartBattle and Lose bring a test to the state it needs. Game time passes through Run, so the
 * waits decide what has finished by the time of a check. A test that plays several battles has to
 * leave the battle, close its panels and open the hub door itself before the next start.
 */
#include "engine/platform/Input.h"
#include "game/app/HubDoor.h"
#include "game/app/host/LocalHost.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/main/script/ScriptHand.h"
#include "tests/game/GameTest.h"

// From the hub into a battle and out of it, by taps.
class BattleStartTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Start();
    }
    void TearDown() override
    {
        // A test may stop in the middle of a battle, so the battle is ended before the base
        // fixture cleans up.
        battles.ExitGame();
        GameTest::TearDown();
    }

    void Tap(const std::string& target)
    {
        hand.tap(target);
        // Tests that need two taps with no time in between call hand.tap directly.
        Run(0.5f);
    }
    void StartBattle()
    {
        Tap("GUI_CompoundPanel:Root_Bottom/Buttom/Btn_startGame");
        Run(5);
        // A failed ASSERT leaves this helper but not the test that called it.
        ASSERT_TRUE(battles.isGaming());
    }
    // Looks for the revive panel once a second for up to 12 seconds, then gives it half a second
    // more. It returns without complaint if the panel never came, so callers check for it
    // themselves.
    void Lose()
    {
        battles.mCurMode()->Lose(battles.mCurMode()->player);
        for (int seconds = 0; seconds < 12 && !IsShown("GUI_RelivePanel"); ++seconds)
            Run(1);
        Run(0.5f);
    }
    static bool IsShown(const char* panel) { return ABUIManagerDepend::Instance().CheckIsActive(panel); }
    static int Stamina() { return VitManager::Instance().CurrentPlayerVit(); }

    ModeLogicManager& battles = ModeLogicManager::Instance();
};

TEST_F(BattleStartTest, ABattleCostsStaminaOnce)
{
    // The stamina is exactly the price of one battle, so nothing is left for the second start
    // further down.
    VitManager::Instance().SetCurrentVit(VitManager::reduce);
    hand.tap("GUI_CompoundPanel:Root_Bottom/Buttom/Btn_startGame");
    // No time passes between the two taps, so this is a double tap that must start and charge a
    // single battle.
    hand.tap("GUI_CompoundPanel:Root_Bottom/Buttom/Btn_startGame");
    Run(2);
    EXPECT_EQ(Stamina(), 0);
    EXPECT_TRUE(battles.isGaming());
    EXPECT_FALSE(IsShown("GUI_CompoundPanel"));

    battles.ExitGame();
    ABUIManagerDepend::Instance().CloseUI("GUI_GamePanel", true);
    HubDoor::Instance().Open();
    Run(1);
    Tap("GUI_CompoundPanel:Root_Bottom/Buttom/Btn_startGame");
    Run(2);
    EXPECT_FALSE(battles.isGaming());
    EXPECT_TRUE(ScriptHand::place(ScriptHand::get("GUI_CompoundPanel:Root_NoEnoughVits/Root_scale")));
}

TEST_F(BattleStartTest, APauseLeadsOnOrBackOrToANewBeginning)
{
    StartBattle();
    Run(6);
    // The speed button brings the clock to 1.5. The pause puts it back to 1, and Play has to
    // restore 1.5.
    Tap("GUI_GamePanel:CreateList/GameState/Btn_Speed");
    const float paused = battles.mCurMode()->clock.now;
    Tap("GUI_GamePanel:Root_Top/Top/Btn_Pause");
    EXPECT_EQ(Clock::get().scale(), 1);
    EXPECT_FALSE(battles.isGaming());
    Tap("GUI_PausePanel:BG/Btn_Play");
    EXPECT_TRUE(battles.isGaming());
    EXPECT_EQ(Clock::get().scale(), 1.5f);
    // The time was read before the pause. Half a second follows Play, or 0.75 at speed 1.5, so a
    // bound of 1 leaves little room for paused time to be counted.
    EXPECT_LT(battles.mCurMode()->clock.now, paused + 1);

    Tap("GUI_GamePanel:Root_Top/Top/Btn_Pause");
    Tap("GUI_PausePanel:BG/Btn_Reset");
    EXPECT_TRUE(battles.isGaming());
    EXPECT_LT(battles.mCurMode()->clock.now, 1);

    Run(5);
    // Each pause ends by itself, whichever was first.
    Tap("GUI_GamePanel:Root_Top/Top/Btn_Pause");
    Input::get().pressKey(Key::Back);
    Run(0.5f);
    // Closing the question must not end the pause that lies under it, so the battle stands still
    // until Play is tapped as well.
    Tap("GUI_HintPanel:Exit_Game/BG/Btn_BackGame");
    EXPECT_FALSE(battles.isGaming());
    Tap("GUI_PausePanel:BG/Btn_Play");
    EXPECT_TRUE(battles.isGaming());

    Tap("GUI_GamePanel:Root_Top/Top/Btn_Pause");
    Tap("GUI_PausePanel:BG/Btn_Back");
    EXPECT_FALSE(battles.isGaming());
    EXPECT_TRUE(IsShown("GUI_CompoundPanel"));
    EXPECT_FALSE(IsShown("GUI_GamePanel"));
}

TEST_F(BattleStartTest, AQuestionDuringTheOfferTakesNoTimeAndHoldsNothing)
{
    StartBattle();
    Lose();
    Input::get().pressKey(Key::Back);
    // Ten seconds with the question open would use up the offer if its countdown went on.
    Run(10);
    ASSERT_TRUE(IsShown("GUI_RelivePanel"));
    Tap("GUI_HintPanel:Exit_Game/BG/Btn_BackGame");
    Tap("GUI_RelivePanel:Btn_Relive");
    EXPECT_TRUE(battles.isGaming());
}

TEST_F(BattleStartTest, AVideoLetsTheTroopsHurry)
{
    StartBattle();
    Tap("GUI_GamePanel:Root_Top/Top/Btn_Pause");
    // The outcome has to be set before the tap that asks for the video.
    LocalHost::Instance().SetNextVideo(LocalHost::Ending::Succeed);
    Tap("GUI_PausePanel:BG/Btn_Video");
    Run(10);
    EXPECT_TRUE(battles.isGaming());
    EXPECT_TRUE(battles.mCurMode()->isBuff());
}

TEST_F(BattleStartTest, ALostBattleGoesOnOnlyWhereItWasPaidFor)
{
    struct Case
    {
        int freeOnes;
        LocalHost::Ending video;
        bool goesOn;
    };
    // This flag is static and outlives the test, so it is put back at the end.
    PlayerDate::isFirstRelive = true;
    Settings::get().set("reliveOne", 1);
    // In the third case three free revivals are stored, yet closing the video still ends the
    // battle.
    for (const Case& c :
         {Case{0, LocalHost::Ending::Succeed, true}, Case{3, LocalHost::Ending::Succeed, true},
          Case{3, LocalHost::Ending::Close, false}}) {
        Settings::get().set("dailyFreeRelive", c.freeOnes);
        Settings::get().set("saveAddDailyFreeReliveDay", 2);
        Settings::get().set("saveAddDailyFreeReliveMonth", 3);
        StartBattle();
        Lose();
        ASSERT_TRUE(IsShown("GUI_RelivePanel"));
        LocalHost::Instance().SetNextVideo(c.video);
        Tap("GUI_RelivePanel:Btn_Relive");
        // The video takes five seconds.
        Run(5.5f);
        // IsEnd is expected to be true where the battle goes on, whatever its name suggests.
        EXPECT_EQ(battles.mCurMode()->IsEnd, c.goesOn);
        EXPECT_EQ(IsShown("GUI_RelivePanel"), !c.goesOn);
        Run(9);
        EXPECT_EQ(IsShown("GUI_EndPanel"), !c.goesOn) << "the offer has an end";
        // StartBattle taps a button of the hub, so each round has to end there. The end panel is
        // closed even in the rounds where it was not shown.
        battles.ExitGame();
        ABUIManagerDepend::Instance().CloseUI("GUI_EndPanel", true);
        ABUIManagerDepend::Instance().CloseUI("GUI_GamePanel", true);
        HubDoor::Instance().Open();
        Run(1);
    }
    PlayerDate::isFirstRelive = false;
}

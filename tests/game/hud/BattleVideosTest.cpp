/*
 * Checks what videos give during a battle: super soldiers through a question on the screen, and
 * rage through the expedite button. The ending of the next video has to be set before the tap that
 * starts it, and Watch then lets the game run until none is pending.
 */
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Fighter.h"
#include "game/hud/videos/Expedite.h"
#include "tests/game/hud/HudTest.h"

using Ending = LocalHost::Ending;

class BattleVideosTest : public HudTest
{
protected:
    int Giants() const
    {
        return int(std::ranges::count_if(Fought().player.fighters,
                                         [](const auto& fighter) { return fighter->Is_big(); }));
    }
    void Summon(Ending ending)
    {
        Tap(button);
        Run(0.5f);
        LocalHost::Instance().SetNextVideo(ending);
        hand.tap(confirm);
        Watch();
    }
    static void Watch()
    {
        // Stops after 30 seconds, so a video that never ends fails the expectations and does not
        // hang the test.
        for (int seconds = 0; seconds < 30 && SDKManager::IsVideoPending(); ++seconds)
            Run(1);
        Run(0.5f);
    }

    const std::string button = "CreateList/GameState/Btn_Ad";
    const std::string confirm = "GUI_HintPanel:BuffAdPush/Bg/Btn_Show";
};

TEST_F(BattleVideosTest, TwoOfThemBringSuperSoldiersInEachBattleAfterTheFirstLevel)
{
    Fight(1);
    // On the second level the button comes between 9.9 and 11 seconds, so the first level is run
    // just as far.
    RunTo(11);
    EXPECT_FALSE(Shown(button));
    Fight(2);
    RunTo(9.9f);
    EXPECT_FALSE(Shown(button));
    RunTo(11);
    // The numbers are totals: closed and failed videos use up nothing, the first success gives 3
    // and the second brings 7.
    const std::pair<Ending, int> videos[] = {
        {Ending::Close, 0}, {Ending::Fail, 0}, {Ending::Succeed, 3}, {Ending::Succeed, 7}};
    for (const auto& [ending, giants] : videos) {
        Summon(ending);
        EXPECT_EQ(Giants(), giants);
    }
    EXPECT_FALSE(Shown(button));

    Pause();
    hand.tap("GUI_PausePanel:BG/Btn_Reset");
    Run(1);
    EXPECT_EQ(Giants(), 0);
    EXPECT_FALSE(Shown(button));
    EXPECT_FALSE(ScriptHand::isShown("GUI_HintPanel:Level_StartHint/Image")) << "the level was named before";
    RunTo(11);
    Summon(Ending::Succeed);
    EXPECT_EQ(Giants(), 3) << "a restart is a battle of its own";
}

TEST_F(BattleVideosTest, NobodyIsAskedForSuperSoldiersOnceTheBattleIsDecided)
{
    Fight(2);
    RunTo(11);
    Tap(button);
    Run(0.5f);
    EXPECT_TRUE(ScriptHand::isShown(confirm));
    // No step follows, so the question must close within this very call.
    Fought().Lose(Fought().player);
    EXPECT_FALSE(ScriptHand::isShown(confirm));
}

TEST_F(BattleVideosTest, HiddenExpediteButtonBuysTheRageWithoutAPause)
{
    const std::string expedite = "CreateList/GameState/Btn_Expedite";
    Fight(2);
    EXPECT_FALSE(Shown(expedite));
    ScriptHand::get(Path(expedite)).setActive(true);
    LocalHost::Instance().SetNextVideo(Ending::Succeed);
    Tap(expedite);
    Watch();
    EXPECT_TRUE(Fought().isBuff());
    EXPECT_TRUE(screen->record.mIsPauseBuffEvent);
    EXPECT_NEAR(std::stoi(Text(expedite + "/Time")), 99, 1);

    // A second rage, given without a video. The button stays for this battle and is gone in the
    // next.
    screen->Part<Expedite>().SucceedExpedite();
    step();
    EXPECT_TRUE(Shown(expedite));
    Fight(2);
    EXPECT_FALSE(Shown(expedite)) << "that was its last rage";
}

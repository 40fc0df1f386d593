/*
 * Drives the hub's ordinary and super start buttons by taps in simulated time and checks what each
 * costs, what is shown and how many battles begin. Battles are counted from the "StartFight"
 * events that LocalHost records. The free super start is offered on the return from a lost battle,
 * so the tests that need it stage a loss first.
 */
#include <algorithm>

#include "engine/platform/Input.h"
#include "game/app/ModeChoice.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/start/UI_GameMode.h"
#include "game/merge/UIManager.h"
#include "tests/game/hub/HubTest.h"

static const std::string start = "Root_Bottom/Buttom/Btn_startGame";
static const std::string superStart = "Root_Bottom/Buttom/Btn_SuperStartGame/SuperStartGame";

class SuperStartTest : public HubTest
{
protected:
    // A test may end inside a battle, and the ModeLogicManager is shared, so the battle is left
    // before the base class tears down the rest.
    void TearDown() override
    {
        battles.ExitGame();
        HubTest::TearDown();
    }

    static long Battles()
    {
        return std::ranges::count(LocalHost::Instance().Events(), "StartFight", &LocalHost::Event::name);
    }
    static int Stamina() { return VitManager::Instance().CurrentPlayerVit(); }
    // Stages a defeat without playing it. The failed flag is already set when the hub takes the
    // player back.
    void Lose()
    {
        battles.ExitGame();
        PlayerDate::mCurFailedGameState = true;
        HubDoor::Instance().Return({BattleOutcome::Lost, HubTab::Challenge});
        Run(0.5f);
    }

    ModeLogicManager& battles = ModeLogicManager::Instance();
};

TEST_F(SuperStartTest, CostsAWholeVideoAndNoStamina)
{
    // With no stamina at all, a battle that starts proves that this way in asks for none.
    Settings::get().set("currentVit", 0);
    Start();
    Watch(superStart, LocalHost::Ending::Close);
    Watch(superStart, LocalHost::Ending::Fail);
    // Gives a wrongly granted battle a second to show up before zero is expected.
    Run(1);
    EXPECT_EQ(Battles(), 0);
    Watch(superStart);
    EXPECT_TRUE(battles.IsGoballistic);
    Run(1);
    EXPECT_EQ(Battles(), 1);
    EXPECT_EQ(Stamina(), 0);

    // The lost battle was itself a super start, so this loss must not earn a free one.
    Lose();
    EXPECT_FALSE(Shown(superStart + "/Free")) << "he has had one";
}

TEST_F(SuperStartTest, IsFreeOnceAfterALoss)
{
    Start();
    EXPECT_FALSE(Shown(superStart + "/Free"));
    Leave();
    Lose();
    EXPECT_TRUE(Shown(superStart + "/Free"));
    EXPECT_TRUE(Shown("Root_Bottom/Buttom/SuperStartGame_Hint"));
    Tap(superStart, 1);
    EXPECT_EQ(Battles(), 1);

    // The free start is spent now, so the second loss brings back the picture on the button and no
    // hint.
    Lose();
    EXPECT_TRUE(Shown(superStart + "/Image"));
    EXPECT_FALSE(Shown("Root_Bottom/Buttom/SuperStartGame_Hint"));
}

TEST_F(SuperStartTest, CountsAsSeenOnlyWhenItsTabOpens)
{
    Start();
    Run(0.3f);
    PlayerDate::mPlayLevel = 3;
    Leave();
    ComeBack(BattleOutcome::GivenUp, 1);
    Tap("Root_Bottom/Buttom/Btn_GameMode");
    Tap("Root_GameMode/Btn_back");
    Tap("Root_Bottom/Buttom/Btn_shop");
    EXPECT_EQ(Exposures("speed_up"), 0);
    Tap("Root_Bottom/Buttom/Btn_tiaozhan");
    EXPECT_EQ(Exposures("speed_up"), 1);
}

TEST_F(SuperStartTest, TheRingChoosesTheQuickModeOnlyWithItsCardInTheMiddle)
{
    Start();
    UI_GameMode& ring = *UIManager::Instance().UI_GameMode.get();
    ring.OnClickBtn_GameMode();
    Run(0.5f);
    // Too early: another card is in the middle, so the mode must stay. The same call works once
    // two taps have turned the ring.
    ring.OnClickQuick();
    EXPECT_EQ(ModeChoice::CurModeType, ModeType::nomalType);
    for (const char* card : {"Btn_Endless", "QiDai1"}) {
        hand.tap(Path("Root_GameMode/ModeCarousel/") + card);
        Run(1);
    }
    ring.OnClickQuick();
    Run(0.5f);
    EXPECT_EQ(Settings::get().getInt("NowGameMode"), 4);
    EXPECT_TRUE(Shown(start));
}

TEST_F(SuperStartTest, ItsHintStaysOnItsOwnTab)
{
    Start();
    Leave();
    Lose();
    // Its own tab comes last, which shows that the hint returns and does not merely vanish.
    for (const std::string tab : {"Btn_guide", "Btn_shop", "Btn_tiaozhan"}) {
        Tap("Root_Bottom/Buttom/" + tab);
        EXPECT_EQ(Get("Root_Bottom/Buttom/SuperStartGame_Hint").isActive(), tab == "Btn_tiaozhan") << tab;
    }
}

TEST_F(SuperStartTest, BothButtonsTogetherStartOneBattle)
{
    Start();
    Leave();
    Lose();
    // No time passes between the taps. The ordinary start wins and takes 5 of the 50 stamina.
    Tap(start, 0);
    Tap(superStart, 2);
    EXPECT_EQ(Battles(), 1);
    EXPECT_EQ(Stamina(), 45);
    EXPECT_FALSE(Settings::get().has("OneLose"));
}

TEST_F(SuperStartTest, ALateVideoTakesThePlaceOfAStartUnderWay)
{
    Start();
    Tap(start, 0.4f);
    LocalHost::Instance().SetNextVideo(LocalHost::Ending::Succeed);
    // The reward arrives while the ordinary start is still under way. Stamina stays at 50, so only
    // the super start went through.
    SDKManager::PlayAds(SdkType::Compound_SuperStart);
    Run(8);
    EXPECT_EQ(Battles(), 1);
    EXPECT_EQ(Stamina(), 50);
}

TEST_F(SuperStartTest, ABattleBeginsPausedUnderTheExitQuestion)
{
    Start();
    Tap(start, 0.1f);
    // Back is pressed before the battle has begun, so the question is already open when it does.
    Input::get().pressKey(Key::Back);
    Run(3);
    EXPECT_EQ(Battles(), 1);
    EXPECT_FALSE(battles.isGaming());
    hand.tap("GUI_HintPanel:Exit_Game/BG/Btn_BackGame");
    EXPECT_TRUE(battles.isGaming());
}

TEST_F(SuperStartTest, TheQuickModeStartsNothingAndCostsNothing)
{
    Start();
    ModeChoice::CurModeType = ModeType::newNomalType;
    Get("Root_Bottom/Buttom/Btn_NewNomalGame").setActive(true);
    Tap("Root_Bottom/Buttom/Btn_NewNomalGame", 2);
    EXPECT_EQ(Battles(), 0);
    EXPECT_EQ(Stamina(), 50);
    EXPECT_TRUE(GUI_CompoundPanel::Get()->IsCanOnClick());
}

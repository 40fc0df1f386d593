/*
 * Opens the hint panel in several roles and reads what a player would see: short notices, the exit
 * question, the endless reminder and the offers before a video. Path, Words and IsShown look into
 * the panel's tree, and taps go through the same paths. Settings, application state and the local
 * host's events are shared, so tests set them first and look at them afterwards.
 */
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "game/app/HubDoor.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/GiftCodes.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/ui/dialogs/SuperSoldierPrompt.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/hints/HintColours.h"
#include "tests/game/ui/UiTest.h"

class HintsTest : public UiTest
{
protected:
    static std::string Path(const std::string& child) { return "Canvas/UI/GUI_HintPanel(Clone)/" + child; }
    // The words that a player can read there; nothing for a hidden place.
    static std::string Words(const std::string& child)
    {
        const Object& object = World::get().root().get(Path(child));
        return object.isActive() ? sight::text(object) : "";
    }
    static bool IsShown(const std::string& child) { return World::get().root().get(Path(child)).isActive(); }

    static void Hint(const std::string& words, HintAnimType type)
    {
        GUI_HintPanel::Open().ShowHint(words, type);
    }
};

using enum HintAnimType;

TEST_F(HintsTest, EveryStyleHasItsPlaceAndItsTime)
{
    struct Case
    {
        HintAnimType type;
        const char* place;
        float seconds;
    };
    // Each style is read 0.1 s before its time is up and 0.1 s after, so for 1.1 s at 1.0 and at
    // 1.2.
    for (const auto& [type, place, seconds] :
         {Case{eNormal, "Normal_Hint", 1.1f}, Case{eNetWorkTips, "Normal_Hint", 1.5f},
          Case{eBoxCoinTips, "Normal_Hint", 1.7f}, Case{eGameCreat, "Game_CreateHint", 1.6f},
          Case{eShowVit, "Game_CreateHint", 1.6f}, Case{eShowVip, "VipHint", 1.6f},
          Case{eLevelStart, "Level_StartHint/Image", 1.55f}}) {
        Hint("第1关", type);
        Run(seconds - 0.1f);
        EXPECT_EQ(Words(place), "第1关") << int(type);
        // Whatever lies behind it can still be touched.
        const Object& hint = World::get().root().get(Path(place));
        EXPECT_EQ(sight::touched(sight::centre(hint).value())->name(), "Scroll View");
        Run(0.2f);
        EXPECT_EQ(Words(place), "") << int(type);
    }
    Hint("nothing", eExitGame);
    Run(0.1f);
    // The empty path means the whole panel, so no place at all may show words.
    EXPECT_EQ(Words(""), "");
}

TEST_F(HintsTest, AHintWaitsForNobody)
{
    Hint("one", eNormal);
    Hint("typed", eShowVit);
    Run(0.2f);
    Hint("two", eBoxCoinTips);
    Hint("dropped", eGameCreat);
    Hint("guest", eShowVip);
    Run(0.2f);
    // Each place holds one hint: "two" is lost while "one" still shows in Normal_Hint, and
    // "dropped" while "typed" is there. VipHint is free, so "guest" appears.
    EXPECT_EQ(Words("Normal_Hint"), "one");
    EXPECT_EQ(Words("Game_CreateHint"), "typed");
    EXPECT_EQ(Words("VipHint"), "guest");

    // A hint in a colour of its own comes at once and has its full time.
    GUI_HintPanel::Open().ShowCompositeFullHint("red", hintColours::red, 40);
    Run(0.2f);
    GUI_HintPanel::Open().ShowCompositeFullHint("late", hintColours::red, 40);
    Run(0.6f);
    // "red" is 0.8 s old here. "one" began 0.4 s before it and lasts about 1.1 s, so on the old
    // hint's clock the place would be empty by now.
    EXPECT_EQ(Words("Normal_Hint"), "red");
    Run(0.3f);
    EXPECT_EQ(Words("Normal_Hint"), "");
}

TEST_F(HintsTest, LettersComeOneByOne)
{
    Hint("兵兵兵", eGameCreat);
    // The first letter is there at once, and each step adds one. These letters take three bytes
    // each in UTF-8, so the text must be cut between characters, not bytes.
    EXPECT_EQ(Words("Game_CreateHint"), "兵");
    step();
    EXPECT_EQ(Words("Game_CreateHint"), "兵兵");
    step();
    EXPECT_EQ(Words("Game_CreateHint"), "兵兵兵");
}

// --- leaving the game

TEST_F(HintsTest, ABattleStandsStillWhileTheGameAsksWhetherToEnd)
{
    ModeLogicManager& battles = ModeLogicManager::Instance();
    battles.StartGame(ModeType::nomalType);

    // The second press changes nothing.
    for (int i = 0; i < 2; ++i) {
        Input::get().pressKey(Key::Back);
        Run(0.3f);
        EXPECT_TRUE(IsShown("Exit_Game"));
        EXPECT_FALSE(battles.isGaming());
    }
    Tap(Path("Exit_Game/BG/Btn_BackGame"));
    // The battle goes on with the tap itself, before the panel has had time to close.
    EXPECT_TRUE(battles.isGaming());
    Run(0.2f);
    EXPECT_FALSE(IsShown("Exit_Game"));
    battles.ExitGame();
}

TEST_F(HintsTest, TheQuitButtonsEndTheGame)
{
    const Application before = Application::get();
    GUI_HintPanel::Open().ShowExitGamePanel();
    Run(0.3f);
    Tap(Path("Exit_Game/BG/Btn_Exit"));
    EXPECT_TRUE(Application::get().hasQuit());

    // Undoes the first quit; otherwise the second check would pass without its button doing
    // anything.
    Application::get() = before;
    GiftCodes::ProgressReplaced();
    Run(0.3f);
    Tap("Canvas/UI/GUI_QuitPanel(Clone)/Quit");
    EXPECT_TRUE(Application::get().hasQuit());
    Application::get() = before;
}

// --- before an endless run

struct TicketCase
{
    int isPauseEndless;
    int tickets;
    int ticketsLeft;
    bool startsClock;
};

class EndlessReminderTest : public HintsTest, public testing::WithParamInterface<TicketCase>
{
};

TEST_P(EndlessReminderTest, ANewRunTakesATicketAndStartsOnce)
{
    const auto [isPauseEndless, tickets, ticketsLeft, startsClock] = GetParam();
    Settings& settings = Settings::get();
    settings.set("isPauseEndless", isPauseEndless);
    settings.set("ticketTcount", tickets);
    // A time one minute back, in seconds, so that a newly written one is sure to differ.
    const std::string lastMinute = std::to_string(Clock::get().deviceMilliseconds() / 1000 - 60);
    settings.set("timestampTicket", lastMinute);
    // Takes the place of the transition and reports at once; the argument it gets is not used.
    HubDoor::Instance().StartInterimAnim = [start = Tell("start")](auto) { start(); };

    GUI_HintPanel::Open().ShowRootEndLess();
    Run(0.3f);
    Tap(Path("Root_EndLess/Btn_Sure"));
    // A hurried finger.
    Tap(Path("Root_EndLess/Btn_Sure"));
    Run(0.6f);
    EXPECT_EQ(story, "start ");
    EXPECT_FALSE(IsShown("Root_EndLess"));
    EXPECT_EQ(settings.getInt("ticketTcount"), ticketsLeft);
    EXPECT_EQ(settings.getText("timestampTicket") != lastMinute, startsClock);
    EXPECT_EQ(settings.getInt("isPauseEndless"), 0);
    EXPECT_EQ(EndlessTickets::mIsEndLessGameOver(), isPauseEndless == 1);
}

// With 0 the run costs nothing. With 1 it takes one ticket, and the stored time is renewed when
// the count falls from 3 to 2 but left alone from 2 to 1.
INSTANTIATE_TEST_SUITE_P(All, EndlessReminderTest,
                         testing::Values(TicketCase{0, 3, 3, false}, TicketCase{1, 3, 2, true},
                                         TicketCase{1, 2, 1, false}));

// --- before a video

TEST_F(HintsTest, SuperSoldiersComeAfterTheVideo)
{
    // Comes back below as the last value of each event.
    SDKManager::Synchronised_time = 1234;
    SDKManager::SetAdHandlers(SdkType::CreateSuperArmy, SuperSoldierPrompt::offer.Handlers(Tell("army")));
    // The ending has to be chosen before the tap that starts the video.
    LocalHost::Instance().SetNextVideo(LocalHost::Ending::Succeed);

    GUI_HintPanel::Open().ShowBuffAdPushPanel();
    Run(0.3f);
    Tap(Path("BuffAdPush/Bg/Btn_Show"));
    Run(6);
    EXPECT_EQ(story, "army ");
    EXPECT_FALSE(IsShown("BuffAdPush"));

    for (const char* event : {"clickVideoEvent", "playVideoEvent", "SuccerVideoEvent"}) {
        const auto& events = LocalHost::Instance().Events();
        const auto sent = std::ranges::find(events, event, &LocalHost::Event::name);
        // Stops here when the event is missing, since the next line reads through the iterator.
        ASSERT_NE(sent, events.end()) << event;
        EXPECT_EQ(sent->values.back(), "1234");
    }
}

TEST_F(HintsTest, ABreakEndsWithItsVideo)
{
    GUI_HintPanel::Open().ShowAwaitMinutesPushPanel();
    Run(0.3f);
    // Success comes last because it closes the panel; after a failed or closed video the same
    // button is still there to tap.
    for (const auto ending :
         {LocalHost::Ending::Fail, LocalHost::Ending::Close, LocalHost::Ending::Succeed}) {
        const bool isWatched = ending == LocalHost::Ending::Succeed;
        // Clears earlier rounds, so that the counts below are for this video alone.
        LocalHost::Instance().ForgetEvents();
        LocalHost::Instance().SetNextVideo(ending);
        Tap(Path("30MinutesPush/Btn_Show"));
        Run(6);
        EXPECT_EQ(IsShown("30MinutesPush"), !isWatched);
        for (const char* event : {"SuccerVideoEvent", "Hint_WaitPush"})
            EXPECT_EQ(std::ranges::count(LocalHost::Instance().Events(), event, &LocalHost::Event::name),
                      isWatched ? 1 : 0);
    }
}

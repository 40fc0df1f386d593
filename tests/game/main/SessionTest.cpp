/*
 * Checks what the game does when the player leaves and returns, and what it counts in between.
 * GoAway plays an absence, and the results are read from the settings, the stamina and the events
 * that LocalHost has recorded. Values that the game should find at its start are stored before
 * Start.
 */
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Application.h"
#include "game/app/HubDoor.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/stamina/VitManager.h"
#include "tests/game/GameTest.h"

class SessionTest : public GameTest
{
protected:
    // The game is in the background; only dates go on.
    static void GoAway(double seconds)
    {
        Application::get().pause(true);
        // The pause is handled in a frame of its own before the clock jumps, and the return
        // likewise after it.
        step();
        Clock::get().pass(seconds);
        Application::get().pause(false);
        step();
    }
    static bool WasSent(const std::string& event)
    {
        const auto& events = LocalHost::Instance().Events();
        return std::any_of(events.begin(), events.end(), [&](const auto& e) { return e.name == event; });
    }
};

TEST_F(SessionTest, StaminaGrowsWhileThePlayerIsAway)
{
    Start();
    VitManager::Instance().SetCurrentVit(20);
    // Ten full minutes give ten points, 20 + 10 = 30; the 59 seconds on top give nothing.
    GoAway(10 * 60 + 59);
    EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), 30);
    EXPECT_TRUE(WasSent("useActive"));
}

TEST_F(SessionTest, AReturnFromAVideoIsNotThePlayers)
{
    Start();
    // Marks the next return as one from a video. That return uses the mark up, so the second
    // absence is reported again.
    SDKManager::IsPause = true;
    GoAway(30);
    EXPECT_FALSE(WasSent("useActive"));
    GoAway(30);
    EXPECT_TRUE(WasSent("useActive"));
}

TEST_F(SessionTest, TheLastAbsenceCountsUntilTheHubHasSeenIt)
{
    Settings::get().set("outlineTime", 1234);
    Settings::get().set("OutLineVitTime", "5678");
    GoAway(60);
    EXPECT_EQ(Settings::get().getText("OutLineVitTime"), "5678");
    // The door opens nothing, so the game runs without its hub and the stored time must survive
    // another absence.
    HubDoor::Instance().Open = [] {};
    Start();
    GoAway(60);
    EXPECT_EQ(Settings::get().getInt("outlineTime"), 1234);
}

TEST_F(SessionTest, EachSecondInFrontCountsOnce)
{
    Start();
    for (int i = 0; i < 3; ++i) {
        // Three times 10.2 make 30.6 seconds in front, stored as 30 whole ones. The half hour in
        // the background must not show up in either counter.
        Run(10.2f);
        GoAway(600);
    }
    EXPECT_EQ(Settings::get().getInt("inGameTime"), 30);
    EXPECT_NEAR(Settings::get().getFloat("LeFirstThreeMinutesOnlineTime"), 30.75f, 0.15f);
}

TEST_F(SessionTest, ThePlayerLearnsThatNothingIsSaved)
{
    testing::internal::CaptureStderr();
    // /dev/null is not a folder, so no file can be created below it.
    Settings::get().open("/dev/null/nowhere");
    Start();
    Run(0.5f);
    const std::string hint = LocalizationManager::Instance().GetValue("not-saved");
    EXPECT_NE(sight::text(World::get().root().get("Canvas")).find(hint), std::string::npos);
    // The settings outlive the test, so the useless path must not stay in place.
    Settings::get().open("");
    testing::internal::GetCapturedStderr();
}

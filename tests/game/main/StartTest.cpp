/*
 * Follows the game from its loading screen to the hub and checks what a start does with the stored
 * profile. Tests of the loader advance by short runs and look at the scene in between; the others
 * store their settings first, call Start and look at the result. Sent counts the events of one
 * name, so that a repeated event shows as well as a lacking one.
 */
#include "engine/gui/text/Text.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "game/app/core/Utils.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/field/SceneModeManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/boxes/BoxTimer.h"
#include "tests/game/GameTest.h"

class StartTest : public GameTest
{
protected:
    static int Sent(const std::string& event)
    {
        const auto& events = LocalHost::Instance().Events();
        return int(
            std::count_if(events.begin(), events.end(), [&](const auto& e) { return e.name == event; }));
    }
};

TEST_F(StartTest, LeadsFromTheLoaderToTheMainScene)
{
    step();
    const Object* const tip = World::get().find("Canvas/Loading/BG/Tip");
    ASSERT_TRUE(tip);
    EXPECT_NE(sight::text(*tip), "");

    Run(0.3f);
    const std::string percent = sight::text(World::get().root().get("Canvas/Loading/BG/Progress"));
    // Wide limits: the bar must be on its way, neither at its beginning nor nearly done, whatever
    // the exact frame.
    EXPECT_GT(std::stoi(percent), 10) << percent;
    EXPECT_LT(std::stoi(percent), 70) << percent;

    Run(0.3f);
    EXPECT_FALSE(World::get().find("Canvas/Loading"));
    EXPECT_TRUE(World::get().find("Canvas/UI"));
    EXPECT_TRUE(SDKManager::Instance());
    EXPECT_TRUE(Utils::Instance());
}

TEST_F(StartTest, TheOtherLoaderWaitsForItsBar)
{
    // Clears away what the fixture has set up, so that the loader below is the only one.
    World::get().clearScene();
    // The handle becomes empty when the object is destroyed, which makes it possible to ask later
    // whether the loader is gone.
    const Handle<Object> loader =
        &Template("loader", "<Object> <async-load-scene/> <Object name='BG'> <Object name='Progress'>"
                            "<Image name='value'/> <Text name='Text'/> </Object> </Object> </Object>")
             .instantiate(nullptr);
    Run(2);
    ASSERT_TRUE(loader);
    // After two seconds the bar is short of its end, so the loader must still be there. Another
    // 1.5 seconds complete it.
    EXPECT_NEAR(std::stoi(loader->get<Text>("BG/Progress/Text").text()), 94, 2);
    EXPECT_EQ(Sent("startCrashReports"), 1);
    Run(1.5f);
    EXPECT_FALSE(loader);
    EXPECT_TRUE(Utils::Instance());
}

TEST_F(StartTest, OpensTheHubInFrontOfTheLevelsScenery)
{
    // A player far into the levels, so that scenery 1 cannot simply be that of a first start.
    Settings::get().set("playLevelData", std::string(R"({"playLevel":11})"));
    Start();
    EXPECT_TRUE(ABUIManagerDepend::Instance().CheckIsActive("GUI_CompoundPanel"));
    EXPECT_EQ(SceneModeManager::Instance().GetCurShowSceneID(), 1);
}

TEST_F(StartTest, GreetsANewPlayerOnce)
{
    Start();
    EXPECT_EQ(Sent("user_new"), 1);
    EXPECT_TRUE(Settings::get().has("usernewDadian"));
}

TEST_F(StartTest, KnowsAnOldPlayer)
{
    // This key alone marks the player as known; the start then sends no greeting.
    Settings::get().set("usernewDadian", 1);
    Start();
    EXPECT_EQ(Sent("user_new"), 0);
}

TEST_F(StartTest, AStrayKeyNeverTouchesTheProfile)
{
    Start();
    Input::get().pressKey(Key::P);
    Run(0.1f);
    EXPECT_EQ(PlayerDate::mPlayLevel, 1);
}

TEST_F(StartTest, AChestOpensAfterItsTime)
{
    Start();
    int redrawn = 0;
    BoxTimer::Ripened = [&](int) { ++redrawn; };
    HubBox& chest = PlayerDate::mBoxProp[0];
    chest.Count = 2;
    // Twelve seconds to wait: still closed after 11, open after 11 + 2 = 13.
    chest.CurTime = 12;

    Run(11);
    EXPECT_FALSE(chest.WaitOpen);
    EXPECT_TRUE(Settings::get().has("SaveBoxProp0CurTimeDate"));
    Run(2);
    EXPECT_TRUE(chest.WaitOpen);
    // The chest stays ripe for the rest of the run, but its ripening is told once.
    EXPECT_EQ(redrawn, 1);
    // The boxes are static and would carry the open chest into the next test. MaxTime is kept as
    // it was.
    chest = HubBox{.MaxTime = chest.MaxTime};
}

/*
 * Starts the game on screens of several sizes and checks the size it renders at and what it stores
 * about it. A simulated device then plays at a chosen picture rate between SetFpsCanTest and
 * StopFPSTest, and that rate decides whether a smaller size is kept. Screen outlives a test, so
 * its sizes are reset before and after.
 */
#include "engine/platform/Screen.h"
#include "game/app/HubDoor.h"
#include "game/ui/display/FpsManager.h"
#include "tests/game/GameTest.h"

class FpsTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Screen::get().setRenderSize(0, 0);
        // Opening the hub does nothing here.
        HubDoor::Instance().Open = [] {};
    }
    void TearDown() override
    {
        Screen::get().setSize(1080, 1920);
        Screen::get().setRenderSize(0, 0);
        GameTest::TearDown();
    }

    // As a window does it: all ticks, and as many pictures as the device manages.
    static void Play(int seconds, int picturesASecond)
    {
        // Eight seconds at 30 make 240 rounds, each with a thirtieth of a second of game time and
        // one picture counted.
        for (int i = 0; i < seconds * picturesASecond; ++i) {
            Run(1.0f / float(picturesASecond));
            Screen::get().countPicture(1.0 / picturesASecond);
        }
    }
};

TEST_F(FpsTest, TheFirstStartSavesPixelsOnCommonScreens)
{
    Screen::get().setSize(720, 1280);
    Start();
    // Both sides times 0.45.
    EXPECT_EQ(Screen::get().renderSize(), glm::ivec2(324, 576));
}

TEST_F(FpsTest, AFastFirstBattleKeepsTheSizeForLaterStarts)
{
    Screen::get().setSize(1080, 2340);
    Start();
    EXPECT_EQ(Screen::get().renderSize(), glm::ivec2(1080, 2340));

    FpsManager::Instance()->SetFpsCanTest();
    Play(8, 30);
    FpsManager::Instance()->StopFPSTest();
    // The size in use is four fifths of the stored one, cut to whole pixels: 584 gives 467 and
    // 1267 gives 1013.
    EXPECT_EQ(Screen::get().renderSize(), glm::ivec2(467, 1013));
    EXPECT_EQ(Settings::get().getInt("ChangeWidth"), 584);
    EXPECT_EQ(Settings::get().getInt("ChangeHeight"), 1267);
}

TEST_F(FpsTest, ASlowDeviceKeepsNothing)
{
    Screen::get().setSize(1080, 2340);
    Start();
    FpsManager::Instance()->SetFpsCanTest();
    Play(8, 20);
    FpsManager::Instance()->StopFPSTest();
    EXPECT_EQ(Settings::get().getInt("FPSOverTest"), 1);
    EXPECT_FALSE(Settings::get().has("ChangeWidth"));
    // The default of -1 tells a stored 0 from an entry that isn't there.
    EXPECT_EQ(Settings::get().getInt("ChangeFPS", -1), 0);
}

TEST_F(FpsTest, ASenselessStoredSizeDoesNotCount)
{
    Settings::get().set("FPSOverTest", 1);
    Settings::get().set("ChangeWidth", 584);
    // One side of 0 is enough to put the pair aside, and the full screen is used.
    Settings::get().set("ChangeHeight", 0);
    Start();
    EXPECT_EQ(Screen::get().renderSize(), glm::ivec2(1080, 1920));
}

TEST_F(FpsTest, ATabletCanGetItsSizeAtOnce)
{
    Start();
    EXPECT_FALSE(FpsManager::IspadResolution());
    Screen::get().setSize(1536, 2048);
    FpsManager::Instance()->JudgeFpsPid();
    // 0.83 of each side, cut down: 1274.88 and 1699.84.
    EXPECT_EQ(Screen::get().renderSize(), glm::ivec2(1274, 1699));
}

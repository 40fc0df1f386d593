/*
 * Checks what a sweep pays, plainly and with a second video.
 */
#include "tests/game/hub/HubTest.h"

using SweepTest = HubTest;

TEST_F(SweepTest, PaysOnceOrTwiceOverForAVideo)
{
    Start();
    PlayerDate::mEndLessPlayLevel = 11;
    const int sweepsBefore = Settings::get().getInt("SaoDangKey", 3);
    // 80 + 3510 + 495 = 4085.
    const int tenLevels = 80 + 54 * 65 + 9 * 55;
    Get("SaoDangBtn").setActive(true);

    Watch("SaoDangBtn");
    Run(1.5f);
    EXPECT_EQ(Text("Root_saoDan/BG/GoldText"), "Coins 4.0K");
    // Three taps in a row pay once.
    Tap("Root_saoDan/BG/GetBtn", 0);
    Tap("Root_saoDan/BG/GetBtn", 0);
    Tap("Root_saoDan/BG/VideoBtn", 2);
    EXPECT_EQ(Coins(), 800 + tenLevels);

    WatchAtLast("SaoDangBtn");
    Run(0.5f);
    WatchAtLast("Root_saoDan/BG/VideoBtn");
    Run(2);
    // One pot from the first sweep and two from the second, 800 + 12255 = 13055.
    EXPECT_EQ(Coins(), 800 + 3 * tenLevels);
    EXPECT_EQ(Settings::get().getInt("SaoDangKey"), sweepsBefore - 2);
    EXPECT_FALSE(Shown("Root_saoDan"));
    PlayerDate::mEndLessPlayLevel = 1;
}

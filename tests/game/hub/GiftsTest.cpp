/*
 * Checks that a notification's reward waits behind an open window, is paid once, and is not
 * offered again on the next return.
 */
#include "game/app/host/SDKManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tests/game/hub/HubTest.h"

using GiftsTest = HubTest;

TEST_F(GiftsTest, ANotificationPaysOnceWhicheverButtonIsTapped)
{
    Start();
    ArmyLevels::itemMaxLevelAry = {3, 3, 3, 4};
    Tap("Btn_DailyGift");
    SDKManager::PushCallBack();
    Run(1);
    EXPECT_FALSE(Shown("Root_PushReward")) << "one window at a time";
    Tap("Root_DailyGift/Btn_Close", 1);
    // No time passes here, so both buttons are tapped before the window can go.
    Tap("Root_PushReward/Btn_Close", 0);
    Tap("Root_PushReward/Btn_Get", 1.5f);
    EXPECT_EQ(Coins(), 800 + 3899);

    Leave();
    ComeBack(BattleOutcome::GivenUp, 1);
    EXPECT_FALSE(Shown("Root_PushReward"));
}

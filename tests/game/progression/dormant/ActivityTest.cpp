/*
 * Opens the activity window, checks that a tap on each row opens the link at the same index of
 * CombatData's list, and checks the amount ActivityConfig gives on day 2.
 */
#include "engine/platform/System.h"
#include "game/data/CombatData.h"
#include "game/progression/dormant/ActivityConfig.h"
#include "game/progression/dormant/GUI_Activity.h"
#include "tests/game/GameTest.h"

using ActivityTest = GameTest;

TEST_F(ActivityTest, EachActivityRowOpensItsOwnLink)
{
    Start();
    auto& links = CombatData::Instance().mActivityOtherItemUrl;
    links = {"https://example.org/a", "https://example.org/b", "https://example.org/c"};
    MenuWindow::Open<GUI_Activity>();
    Run(0.3f);
    for (size_t i = 0; i < links.size(); ++i) {
        Tap("Canvas/UI/GUI_Activity(Clone)/BG/Parent/OtherContent/OtherItem" + std::to_string(i));
        EXPECT_EQ(System::get().lastLink(), links[i]);
    }

    // The day is shared, so its old value is put back below.
    const int days = std::exchange(PlayerDate::DayNum, 2);
    EXPECT_NEAR(ActivityConfig::ActiceGoid(), 5571.5, 0.1);
    PlayerDate::DayNum = days;
}

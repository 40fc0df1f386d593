/*
 * Lets time run with one tap in between and counts how often the idle callback comes.
 */
#include "game/ui/dormant/InputCheckMono.h"

#include "game/main/script/ScriptHand.h"
#include "tests/game/ui/UiTest.h"

using InputCheckMonoTest = UiTest;

TEST_F(InputCheckMonoTest, HalfAMinuteWithoutATouchIsTold)
{
    InputCheckMono& idle = InputCheckMono::Instance();
    idle.SetCallBack(Tell("idle"));
    idle.Reset();
    Run(20);
    ScriptHand([] { step(); }).tap("10,900");
    // The tap at 20 seconds began a new count, which now stands at 29.
    Run(29);
    idle.Stop();
    Run(5);
    EXPECT_EQ(story, "");
    idle.Back();
    // Back resumes at 29: the first call comes after 1 second, the next after 31.
    Run(32);
    EXPECT_EQ(story, "idle idle ");
}

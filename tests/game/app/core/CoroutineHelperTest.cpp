/*
 * Checks when delayed and repeated calls run and what stops them. Calls are handed to
 * CoroutineHelper and step() moves the time on, while each call adds to a string that shows order
 * and number at once.
 */
#include "game/app/core/CoroutineHelper.h"

#include "engine/Engine.h"
#include "tests/Common.h"

TEST(CoroutineHelper, AnOwnersEndStopsItsCallsAndNobodyElses)
{
    struct Owner : Tracked
    {
    };
    std::string story;
    const auto tell = [&](const char* word) { return [&story, word] { story += word; }; };

    Owner battle;
    auto panel = std::make_unique<Owner>();
    CoroutineHelper::DelayRunByTime(0.1f, tell("battle "), &battle);
    CoroutineHelper::DelayRunByTime(0.1f, tell("panel "), panel.get());
    // Without an owner, neither the stop nor the panel's end touches these three calls.
    CoroutineHelper::NewDelayRunByTime(0.1f, 3, tell("hub "));
    CoroutineHelper::Stop(battle);
    panel.reset();

    for (int tick = 0; tick < 60; ++tick)
        step();
    EXPECT_EQ(story, "hub hub hub ");
}

// The sum is tested at 0, 0.125 and 0.25, so the third call fires. That call counts its own step
// again, which makes the fifth and seventh due.
TEST(CoroutineHelper, TimerTestsBeforeItCounts)
{
    // An eighth of a second a step: due in the 3rd, then in every 2nd.
    std::string story;
    float time = 0;
    for (int i = 0; i < 7; ++i) {
        step(0.125);
        story += '.';
        CoroutineHelper::Timer(time, 0.25f, [&] { story += '!'; });
    }
    EXPECT_EQ(story, "...!..!..!");
}

TEST(CoroutineHelper, AllCallersOfTimeOverShareOneSum)
{
    std::string story;
    step(0.125);
    // Each call adds the same 0.125: a brings the sum to 0.125, b to 0.25 and fires. With a sum
    // each, the second round would give "ab".
    for (int i = 0; i < 2; ++i)
        for (const char caller : {'a', 'b'})
            CoroutineHelper::TimeOver(0.25f, [&] { story += caller; });
    EXPECT_EQ(story, "bb");
}

TEST(CoroutineHelper, EveryCallCanBeStoppedAtOnce)
{
    CoroutineHelper::DelayRunByFrame(1, [] { ADD_FAILURE(); });
    CoroutineHelper::Stop();
    step();
    step();
}

/*
 * Checks which events reach the host, how repeats are held back and what is counted across runs.
 * The local host keeps a list of the events it was sent; the tests read that list and empty it, so
 * each count covers only what came since the last one.
 */
#include "game/app/host/Analyze.h"

#include "game/app/host/FirstMinutes.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "tests/game/GameTest.h"

class AnalyzeTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Start();
        Run(1);
        // The launch sends events of its own, which would spoil the counts.
        LocalHost::Instance().ForgetEvents();
    }

    // How many events were sent since the last time.
    static size_t Sent()
    {
        const size_t count = LocalHost::Instance().Events().size();
        LocalHost::Instance().ForgetEvents();
        return count;
    }

    Analyze& analyze = Analyze::Instance();
};

TEST_F(AnalyzeTest, SendsARepeatedSightOrTapOnce)
{
    // The second round repeats the first within the same moment, so each of the three events goes
    // out once.
    for (int i = 0; i < 2; ++i) {
        analyze.exposeVideoEvent("shop", "free", "card", "name", "1");
        analyze.clickVideoEvent("shop", "free", "card", "name", "1", "id");
        analyze.use_active("coin", "800");
    }
    EXPECT_EQ(Sent(), 3u);

    // Another offer is another sight, but two taps of one kind are one.
    analyze.exposeVideoEvent("shop", "other", "card", "name", "1");
    analyze.clickVideoEvent("shop", "other", "card", "name", "1", "id");
    EXPECT_EQ(Sent(), 1u);

    // After 0.6 seconds the same values count as new, for sights and taps alike.
    Run(0.6f);
    analyze.exposeVideoEvent("shop", "other", "card", "name", "1");
    analyze.clickVideoEvent("shop", "other", "card", "name", "1", "id");
    analyze.use_active("coin", "800");
    EXPECT_EQ(Sent(), 3u);
}

TEST_F(AnalyzeTest, EventsThatNothingSendsYetReachTheHost)
{
    analyze.actEvent("a");
    analyze.adsEvent("key", "b");
    analyze.interstitialVideo();
    std::string story;
    for (const LocalHost::Event& event : LocalHost::Instance().Events())
        story += event.name + std::to_string(event.values.size()) + " ";
    EXPECT_EQ(story, "actEvent1 adsEvent2 interstitialVideo0 ");
}

TEST_F(AnalyzeTest, TheHostKnowsWhetherAVideoIsReady)
{
    for (const LocalHost::Ending next : {LocalHost::Ending::Fail, LocalHost::Ending::Player}) {
        LocalHost::Instance().SetNextVideo(next);
        EXPECT_EQ(SDKManager::IsPlayVideo(), next != LocalHost::Ending::Fail);
    }
}

TEST_F(AnalyzeTest, CountsFromOne)
{
    // This one reads 1 before anything is counted, while qiandaoNum reaches 1 with its first
    // addition.
    EXPECT_EQ(analyze.jiasu, 1);
    analyze.jiasu += 1;
    EXPECT_EQ(analyze.jiasu, 2);
    analyze.qiandaoNum += 1;
    EXPECT_EQ(analyze.qiandaoNum, 1);

    // Each has a key of its own.
    for (const AnalyzeCount* count : {&analyze.anxinTishiNum, &analyze.chujiangNum, &analyze.sanbei,
                                      &analyze.chaikuaidiNum, &analyze.shangBeiRenwu, &analyze.lixiannum}) {
        AnalyzeCount same = *count;
        // Each starts from 0. If two shared a key, the second would answer 10.
        EXPECT_EQ(same += 5, 5);
    }
}

TEST_F(AnalyzeTest, ReportsTheFirstMinuteOverSeveralRuns)
{
    // The launch in SetUp may have counted some time already.
    Settings::get().remove("LeFirstThreeMinutesOnlineTime");
    FirstMinutes firstRun;
    firstRun.Count(50);
    EXPECT_EQ(Sent(), 0u);

    // A new object goes on from the stored 50 seconds, so 10 more complete the minute.
    FirstMinutes secondRun;
    secondRun.Count(10);
    ASSERT_EQ(LocalHost::Instance().Events().size(), 1u);
    EXPECT_EQ(LocalHost::Instance().Events().back().values.back(), "online_1min");
    secondRun.Count(10);
    // Still the one event: the minute is reported once, however long the game goes on.
    EXPECT_EQ(Sent(), 1u);
}

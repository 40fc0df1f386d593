/*
 * Passes answers for gift codes to SDKManager::CDKEYCallBack and collects what GiftCodes reports
 * back. Both handlers write into one string, so a single comparison shows which of them ran, how
 * often and in what order.
 */
#include "game/app/host/SDKManager.h"
#include "game/data/GiftCodes.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/CardLevels.h"
#include "tests/game/GameTest.h"

class GiftCodeTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        GiftCodes::GiftArrived = [this](const std::string& coins) { story += coins; };
        GiftCodes::ProgressReplaced = [this] { story += " restart"; };
    }
    void TearDown() override
    {
        // These members are static and outlive the test, so they are put back here for the next
        // one.
        PlayerDate::mCoinCount = "800";
        PlayerDate::mEventValueMaxLevel = 0;
        GameTest::TearDown();
    }

    std::string story;
};

TEST_F(GiftCodeTest, GivesCoinsOnceTheHubIsThere)
{
    const char* const answer = R"({"activity":{"name":"活动1"},"exchangeCode":{"use":true}})";
    // Two answers before the hub exists stay silent and add up: after Start one report of 100000
    // arrives, twice 50000.
    SDKManager::CDKEYCallBack(answer);
    SDKManager::CDKEYCallBack(answer);
    EXPECT_EQ(story, "");
    Start();
    EXPECT_EQ(std::exchange(story, ""), "100000");
    // Nothing is waiting any more, so this adds nothing. The next answer is paid at once.
    GiftCodes::GiveWaitingGift();
    SDKManager::CDKEYCallBack(answer);
    EXPECT_EQ(story, "50000");
}

TEST_F(GiftCodeTest, PutsAPlayerOnAnotherLevel)
{
    // The gift sets the level instead of raising it: 34 becomes 10.
    PlayerDate::mPlayLevel = 34;
    SDKManager::CDKEYCallBack(R"({"activity":{"name":"活动3"}})");
    EXPECT_EQ(story, " restart");
    EXPECT_EQ(CardLevels::ShopLevel(2), 10);
    EXPECT_EQ(CardLevels::spawnBtnLevel(), 8);
    EXPECT_EQ(PlayerDate::mPlayLevel, 10);
    EXPECT_EQ(PlayerDate::mCoinCount, "88000");
}

TEST_F(GiftCodeTest, GrantsNothingForAnyOtherAnswer)
{
    // Broken JSON, wrong types and an unknown activity name must all pass without a report.
    for (const char* answer : {"", "{", "[]", "{}", R"({"activity":5})", R"({"activity":{"name":1}})",
                               R"({"activity":{"name":"活动9"}})"})
        SDKManager::CDKEYCallBack(answer);
    EXPECT_EQ(story, "");
}

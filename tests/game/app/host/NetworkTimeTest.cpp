#include "engine/net/Network.h"
#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "tests/game/GameTest.h"

class NetworkTimeTest : public GameTest
{
protected:
    void TearDown() override
    {
        Network::script(true);
        GameTest::TearDown();
    }
};

TEST_F(NetworkTimeTest, ComesFromTheDeviceWhereNoPageIsSet)
{
    Network::script(false);
    Start();
    EXPECT_TRUE(Global::CheckServerTime());

    int calls = 0;
    SDKManager::ATC([&] { ++calls; });
    Network::script(true);
    Run(31);
    EXPECT_FALSE(Global::CheckServerTime());
    EXPECT_EQ(Global::GetCurDateTime().Text().substr(0, 16), "2026-03-02 12:00");
    Run(31);
    EXPECT_EQ(calls, 1);

    // A time that was read once is of no use without a connection.
    Network::script(false);
    EXPECT_TRUE(Global::CheckServerTime());
}

TEST_F(NetworkTimeTest, BelievesOnlySaneDates)
{
    const std::pair<const char*, int64_t> cases[] = {
        {"t=1772424000", 1772424000000},
        {"0=1772424000123&x=5", 1772424000000},
        {"", 0},
        {"1772424000", 0},
        {"t=17724240", 0},
        {"t=17724x4000", 0},
        {"t=-772424000", 0},
        {"t=0000000001", 0},
        {"t=9999999999", 0},
        {"<html lang=\"en\">", 0},
    };
    for (const auto& [page, time] : cases) {
        SDKManager::Synchronised_time = 0;
        SDKManager::DownCallBack(page);
        EXPECT_EQ(SDKManager::Synchronised_time, time) << page;
    }

    // A host may know the time, too.
    SDKManager::SynchronisedTime("1772424000123");
    EXPECT_EQ(SDKManager::Synchronised_time, 1772424000123);
    for (const char* nonsense : {"soon", "1700000000xyz", "1700000000"})
        SDKManager::SynchronisedTime(nonsense);
    EXPECT_EQ(SDKManager::Synchronised_time, 1772424000123);
}

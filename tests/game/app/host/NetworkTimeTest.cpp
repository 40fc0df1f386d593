/*
 * Checks where the game gets its time from: a page, the host, the date in a web server's answer
 * or, failing these, the device. The accepted time ends up in SDKManager::Synchronised_time, in
 * milliseconds, where 0 means that none is known yet. The first tests run in a scripted world
 * without real connections. The later ones start the game in a run of its own and wait for real
 * answers, so they allow a few seconds of difference.
 */
#include "engine/core/KnownDate.h"
#include "engine/net/Network.h"
#include "game/app/core/Global.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/TimeHosts.h"
#include "game/main/Game.h"
#include "tests/OwnRun.h"
#include "tests/engine/net/WebServer.h"
#include "tests/game/GameTest.h"

class NetworkTimeTest : public GameTest
{
protected:
    void TearDown() override
    {
        // The connection is shared by all tests, so it has to be back for the next one.
        Network::script(true);
        GameTest::TearDown();
    }
};

TEST_F(NetworkTimeTest, ComesFromTheDeviceWhereNoPageIsSet)
{
    Network::script(false);
    Start();
    // True means that there is no server time to go by.
    EXPECT_TRUE(Global::CheckServerTime());

    int calls = 0;
    // Asked while offline: the callback waits for the connection and then runs once, also after
    // another 31 seconds.
    SDKManager::ATC([&] { ++calls; });
    Network::script(true);
    Run(31);
    EXPECT_FALSE(Global::CheckServerTime());
    // Compared to the minute only, because the clock has moved on during the run.
    EXPECT_EQ(Global::GetCurDateTime().Text().substr(0, 16), "2026-03-02 12:00");
    Run(31);
    EXPECT_EQ(calls, 1);

    // A time that was read once is of no use without a connection.
    Network::script(false);
    EXPECT_TRUE(Global::CheckServerTime());
}

TEST_F(NetworkTimeTest, BelievesOnlySaneDates)
{
    // Ten digits after the equals sign are read as seconds, so the 123 milliseconds of the second
    // page are lost. Too few digits, other characters and dates far off are refused.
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
        // Starts each case from 0, or a refused page would seem to have given the time of the one
        // before.
        SDKManager::Synchronised_time = 0;
        SDKManager::DownCallBack(page);
        EXPECT_EQ(SDKManager::Synchronised_time, time) << page;
    }

    // A host may know the time, too.
    SDKManager::SynchronisedTime("1772424000123");
    EXPECT_EQ(SDKManager::Synchronised_time, 1772424000123);
    // The host must send milliseconds: ten digits are refused, and the time known before stays.
    for (const char* nonsense : {"soon", "1700000000xyz", "1700000000"})
        SDKManager::SynchronisedTime(nonsense);
    EXPECT_EQ(SDKManager::Synchronised_time, 1772424000123);
}

// The game waits for a better date, and from then on goes by that alone.
TEST(TimeHosts, KnowTheDateBetterThanTheDevice)
{
    ownRun([] {
        WebServer server;
        server.answers = {{"HEAD /wrong", "HTTP/1.1 200 OK\r\nDate: Thu, 01 Jan 1970 00:00:00 GMT\r\n\r\n"},
                          {"HEAD /right", "HTTP/1.1 200 OK\r\nDate: Mon, 02 Mar 2026 04:00:00 GMT\r\n\r\n"}};
        TimeHosts& dates = TimeHosts::Instance();
        // The first cannot be reached and the second gives a date of 1970, so only the third can
        // settle it.
        dates.hosts = {"http://127.0.0.1:1/closed", server.root + "/wrong", server.root + "/right"};
        Game::Start({.assets = "assets/", .isTaught = true});
        // The server answers only when it is stepped, so for these 100 ticks no date can arrive.
        for (int tick = 0; tick < 100; ++tick)
            step();
        EXPECT_TRUE(dates.IsFirstAnswerDue());
        EXPECT_EQ(SDKManager::Synchronised_time, 0);
        EXPECT_FALSE(Utils::Instance()) << "the main scene begins with a date";

        // Server and game share this thread and take turns until the main scene exists.
        while (!Utils::Instance()) {
            server.step();
            step();
        }
        constexpr int64_t told = 1772424000000;
        EXPECT_NEAR(double(SDKManager::Synchronised_time), double(told), 5000);
        // The device's clock is corrected as well, not just the synchronised time.
        EXPECT_NEAR(double(Clock::get().deviceMilliseconds()), double(told), 5000);
    });
}

TEST(TimeHosts, KeepNobodyFromPlaying)
{
    ownRun([] {
        TimeHosts::Instance().hosts = {"http://127.0.0.1:1/closed", "http://127.0.0.1:1/closed"};
        Game::Start({.assets = "assets/", .isTaught = true});
        // Ends as soon as a time is set; the limit keeps a failure from running for ever.
        for (int tick = 0; tick < 2000 && SDKManager::Synchronised_time == 0; ++tick)
            step();
        EXPECT_NEAR(double(SDKManager::Synchronised_time), double(Clock::get().deviceMilliseconds()), 5000);
        // The game goes on with the device's time, but that does not pass for a known date.
        EXPECT_FALSE(KnownDate::now());
    });
}

TEST(TimeHosts, ReadOnlyDatesOfTheWeb)
{
    // Only the exact web form ending in GMT is read. The date of 2016 is well formed and still
    // refused as too old.
    const std::pair<const char*, std::optional<int64_t>> cases[] = {
        {"Mon, 02 Mar 2026 04:00:00 GMT", 1772424000000},
        {"Mon, 02 Mar 2026 04:00:00 GMT+8", {}},
        {"Mon, 02 Mar 2026 04:00:00", {}},
        {"2026-03-02 04:00:00", {}},
        {"Wed, 02 Mar 2016 04:00:00 GMT", {}},
        {"", {}},
    };
    for (const auto& [text, date] : cases)
        EXPECT_EQ(TimeHosts::GMTStrParse(text), date) << text;
}

/*
 * Checks what becomes of the stamina rules and activity pages that the host sends as JSON.
 * GetGameEnergyConRate and mChatCallBreak take the records, and IntiCurrentVit and LevelDataInfo
 * then apply them, so a record must arrive before those calls. Whether a new record, the last good
 * one or the game's own values count depends on the connection and on VitManager::type.
 */
#include "tests/Common.h"

#include "engine/Engine.h"
#include "engine/net/Network.h"
#include "game/app/host/SDKManager.h"
#include "game/data/CombatData.h"
#include "game/data/stamina/VitManager.h"
#include "game/main/Game.h"
#include "tests/OwnRun.h"

namespace {

// The numbers differ from the game's own, so a test can tell which rules apply: at most 80 points,
// 2 a minute while playing, 3 for five minutes away.
const std::string stamina = R"({"defaultEnergy":80,"increaseValue":2,"id":7,"levelReduce":10,"offlineValue":3,
    "adIncrease":20,"appId":1,"increaseInterval":1,"offlineInterval":5})";

// Only the percent and the first page vary. The other two links stay the same, which shows whether
// a refusal hits one page or the whole record.
std::string pages(const std::string& percent, const std::string& first)
{
    return R"({"eSoldierAttPercent":")" + percent + R"(","mActivityOtherItem0Url":")" + first +
           R"(","mActivityOtherItem1Url":"https://b.example","mActivityOtherItem2Url":"http://c.example"})";
}

const std::string store = "https://tinkermarch.example/store";

} // namespace

TEST(HostValues, CountWhenTheyComeWhileTheGameIsLoading)
{
    ownRun([] {
        Game::Start({.assets = "assets/", .isTaught = true});
        // Both this entry and the record ask for 10, yet the cost stays at 5 because the host's
        // rules are not chosen.
        Settings::get().set("ereduce", 10);
        SDKManager::GetGameEnergyConRate(stamina);
        SDKManager::mChatCallBreak(pages("1.2", "https://a.example"));
        for (int tick = 0; tick < 60; ++tick)
            step();
        EXPECT_EQ(VitManager::MaxVit, 50) << "nobody has chosen the host's stamina";
        EXPECT_EQ(VitManager::reduce, 5);
        EXPECT_EQ(CombatData::Instance().mActivityOtherItemUrl[0], "https://a.example");
    });
}

TEST(HostValues, StaminaGrowsByThemWhereTheyAreChosen)
{
    ownRun([] {
        // The type has to be set before IntiCurrentVit, which applies the host's rules only where
        // they are chosen.
        VitManager::type = VitManager::Modetypes::morvask;
        Clock::get().script(1772452800000, 0);
        SDKManager::Synchronised_time = 1772452800000;
        SDKManager::GetGameEnergyConRate(stamina);
        VitManager& player = VitManager::Instance();
        player.IntiCurrentVit();
        EXPECT_EQ(VitManager::reduce, 10);
        EXPECT_EQ(VitManager::adIncrease, 20);

        player.SetCurrentVit(20);
        // Only the network's time counts.
        Clock::get().pass(60 * 60);
        // Fourteen minutes hold two whole steps of five, so 20 grows by 2 * 3 to 26, and the hour
        // on the computer's clock adds nothing.
        SDKManager::Synchronised_time += 14 * 60 * 1000;
        player.OnlineIntiVit();
        EXPECT_EQ(player.CurrentPlayerVit(), 26);
        // The time moves on after each call, so the last of the 61 calls sees a full minute and
        // adds 2.
        for (int second = 0; second <= 60; ++second) {
            player.OnlineReduceVit();
            SDKManager::Synchronised_time += 1000;
        }
        EXPECT_EQ(player.CurrentPlayerVit(), 28);

        // The last ones stay as long as no others come.
        SDKManager::GetGameEnergyConRate("");
        player.IntiCurrentVit();
        EXPECT_EQ(VitManager::MaxVit, 80);
        // A record that is broken, of the wrong type or incomplete is refused as a whole, and the
        // game's own maximum of 50 applies.
        for (const char* bad : {"{", "[80]", R"({"defaultEnergy":80})"}) {
            SDKManager::GetGameEnergyConRate(bad);
            player.IntiCurrentVit();
            EXPECT_EQ(VitManager::MaxVit, 50) << bad;
        }
        // Without a connection the last good record counts again, so the bad ones have not
        // overwritten it.
        Network::script(false);
        player.IntiCurrentVit();
        EXPECT_EQ(VitManager::MaxVit, 80);
        player.SetCurrentVit(28);

        // With 0 stored here, a step of five minutes still brings one point, 28 to 29. Offline it
        // is the computer's clock that counts.
        Settings::get().set("eoffvaule", 0);
        player.IntiCurrentVit();
        Clock::get().pass(5 * 60);
        player.OnlineIntiVit();
        EXPECT_EQ(player.CurrentPlayerVit(), 29);
    });
}

TEST(HostValues, PagesOfTheActivityPopup)
{
    ownRun([] {
        Game::Start({.assets = "assets/", .isTaught = true});
        // Sets the connection, delivers the record and only then lets CombatData choose the pages.
        // A network time of 0 stands for no connection.
        const auto firstPage = [](bool isOnline, const std::string& record) {
            SDKManager::Synchronised_time = isOnline ? 1772452800000 : 0;
            SDKManager::mChatCallBreak(record);
            CombatData::Instance().LevelDataInfo();
            return CombatData::Instance().mActivityOtherItemUrl[0];
        };
        EXPECT_EQ(firstPage(false, ""), store);
        EXPECT_EQ(firstPage(true, pages("1.2", "https://a.example")), "https://a.example");
        EXPECT_EQ(CombatData::Instance().mActivityOtherItemUrl[2], "http://c.example");
        // An unusable percent is enough to refuse the whole record, even though its link is fine.
        for (const std::string& refused : {std::string(), std::string("{"), pages("0", "https://z.example"),
                                           pages("much", "https://z.example")})
            EXPECT_EQ(firstPage(true, refused), store) << refused;
        // Offline the new record is ignored and the last accepted page returns, although the
        // refusals before it showed the store.
        EXPECT_EQ(firstPage(false, pages("1.2", "https://z.example")), "https://a.example");
        // A link that is not a web address costs only its own page, and the second page stays.
        EXPECT_EQ(firstPage(true, pages("1.2", "file:///etc/passwd")), store);
        EXPECT_EQ(CombatData::Instance().mActivityOtherItemUrl[1], "https://b.example");
    });
}

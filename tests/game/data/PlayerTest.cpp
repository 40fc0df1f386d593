/*
 * Checks that PlayerDate keeps a player's progress in the settings and finds it again. Most tests
 * call startRun, which fixes the clock and loads with Init, then change something and compare the
 * stored text or load once more. Entries that a test prepares itself must be written before
 * startRun, since Init reads them. Days are counted by the network's time for ModeAwardStart and
 * by the scripted clock for the daily counts.
 */
#include "tests/Common.h"

#include "engine/net/Network.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "tests/OwnRun.h"

namespace {

// In milliseconds, like the network's time. Clock::pass takes seconds instead.
constexpr int64_t hour = 60 * 60 * 1000;
// 2 March 2026, noon.
constexpr int64_t noon = 1772452800000;

void startRun()
{
    // The clock comes first, so that whatever Init dates begins on the known day.
    Clock::get().script(noon, 0);
    PlayerDate::Init();
}

std::string stored(const char* entry)
{
    // The raw text is compared, because players' stored entries have exactly this form and must
    // stay readable.
    return Settings::get().getText(entry);
}

} // namespace

TEST(Player, GainsAndSpendingAreStoredAtOnce)
{
    ownRun([] {
        startRun();
        EXPECT_EQ(PlayerDate::mCoinCount, "800");

        EXPECT_TRUE(PlayerDate::ChangeCoinCount("200", true));
        EXPECT_EQ(stored("coinData"), R"({"coins":"1000"})");
        // Spending more than there is and an empty amount are both refused, and the 1000 coins
        // stay untouched.
        EXPECT_FALSE(PlayerDate::ChangeCoinCount("1001", false));
        EXPECT_FALSE(PlayerDate::ChangeCoinCount("", true));
        EXPECT_EQ(PlayerDate::mCoinCount, "1000");

        // Twenty-five digits fit into no 64-bit integer, so this fails if coins are ever counted
        // as plain numbers. The coins are spent down to 0 first, so the sum is exactly this text.
        const std::string large(25, '7');
        PlayerDate::ChangeCoinCount("1000", false);
        PlayerDate::ChangeCoinCount(large, true);
        // The member is spoilt on purpose, so the right amount can only come from the stored
        // entry.
        PlayerDate::mCoinCount = "lost";
        PlayerDate::Init();
        EXPECT_EQ(PlayerDate::mCoinCount, large);
    });
}

TEST(Player, BoardIncomeOfABattleSurvivesTheEnd)
{
    ownRun([] {
        startRun();
        PlayerDate::AddmOutCompositeCoinCount("30");
        PlayerDate::AddmOutCompositeCoinCount("12");
        // The first call pays 30 + 12 on top of 800, which makes 842. The second must find nothing
        // left to pay.
        PlayerDate::CreditOutCompositeCoinCount();
        PlayerDate::CreditOutCompositeCoinCount();
        EXPECT_EQ(stored("coinData"), R"({"coins":"842"})");
    });
}

TEST(Player, EveryEntryComesBack)
{
    ownRun([] {
        startRun();
        PlayerDate::mIsMute = true;
        PlayerDate::SaveSetMuteState();
        // The stored flag is the reverse of the member: 0 means muted.
        EXPECT_EQ(stored("SetMuteDate"), R"({"SetMute":0})");
        PlayerDate::mIsShake = false;
        PlayerDate::SaveSetShakeState();
        PlayerDate::mBoxProp[1].Level = {4, 14, 24};
        PlayerDate::SavemBoxPropLevelDate(1);
        // Only whole seconds are stored, so 123.7 comes back as 123.
        PlayerDate::mBoxProp[0].CurTime = 123.7f;
        PlayerDate::SaveBoxPropTimeDate(0);
        PlayerDate::ChangeGameItemNewTipsState(2);
        EXPECT_EQ(stored("gameCreateItemNewTipsDate"), R"({"gameCreateItemNewTips":"0|0|1|0|"})");
        PlayerDate::ChangeShopFreeItemVideoState(true);
        EXPECT_EQ(stored("ShopFreeItemVideoStateDate"), R"({"mShopFreeItemVideoState":"-1|0|-1|0|"})");
        PlayerDate::SaveTaskInfo(3, 2, 5);

        // The members get other values than the saved ones, so the checks below pass only if Init
        // really reads each entry.
        PlayerDate::mIsMute = false;
        PlayerDate::mIsShake = true;
        PlayerDate::mBoxProp[1].Level.clear();
        PlayerDate::mTaskState = {};
        PlayerDate::mGameCreateItemNewTipsList = {};
        PlayerDate::Init();
        EXPECT_TRUE(PlayerDate::mIsMute);
        EXPECT_FALSE(PlayerDate::mIsShake);
        EXPECT_EQ(PlayerDate::mBoxProp[1].Level, (std::vector{4, 14, 24}));
        EXPECT_EQ(PlayerDate::mBoxProp[0].CurTime, 123);
        EXPECT_EQ(PlayerDate::mGameCreateItemNewTipsList[2], 1);
        EXPECT_EQ(PlayerDate::mTaskState[3].count, 5);
        // Task 4 was never saved by the test, and it still comes back with state 1 beside the
        // saved task 3.
        EXPECT_EQ(PlayerDate::mTaskState[4].state, 1);
    });
}

TEST(Player, ADamagedEntryCostsOnlyItself)
{
    // The damages differ in kind: text that breaks off, a negative amount, too few parts, a part
    // that is no number, a number too large for a level, a level of 0 and a gap in a list.
    const std::pair<const char*, const char*> damages[] = {
        {"coinData", "{\"coins\":"},
        {"coinData", R"({"coins":"-5"})"},
        {"ChatUseDate", R"({"chatUse":"1|2|"})"},
        {"mTaskStateDate", R"({"TaskState":"1|x;"})"},
        {"mFirstGameDateTimeData", R"({"mFirstGameDateTime":"yesterday"})"},
        {"SavemBoxProp0LevelDate", R"({"mBoxProp0Level":[3]})"},
        {"mJianTaPlayLevelData", R"({"mJianTaPlayLevel":1e300})"},
        {"mEndLessPlayLevelData", R"({"mEndLessPlayLevel":0})"},
        {"AllItemFromBoard", "2_3|4_0"},
        {"itemMaxLevel", "5||7"},
    };
    for (const auto& [entry, text] : damages)
        ownRun(
            [&, entry = entry, text = text] {
                // An intact entry beside the damaged one. Level 7 must survive, while coins and
                // the other level fall back to 800 and 1.
                Settings::get().set("playLevelData", R"({"playLevel":7})");
                Settings::get().set(entry, text);
                startRun();
                // The error must name the damaged entry, so that it can be found in the log.
                EXPECT_NE(log::lastError().find(entry), std::string::npos) << log::lastError();
                EXPECT_EQ(PlayerDate::mPlayLevel, 7);
                EXPECT_EQ(PlayerDate::mCoinCount, "800");
                EXPECT_EQ(PlayerDate::playjianTaLevel, 1);
            },
            1);
}

TEST(Player, LevelsUnlockKindsOfTroops)
{
    ownRun([] {
        startRun();
        // Each row holds the highest level, the kinds in battle and the kinds in the shop. The
        // shop follows one level later: the second kind fights from level 3 and is sold from level
        // 4, the third from 5 and 6.
        const int unlocks[][3] = {{1, 1, 1}, {3, 2, 1}, {4, 2, 2}, {5, 3, 2}, {6, 3, 3}};
        for (const auto& [level, battle, shop] : unlocks) {
            PlayerDate::mEventValueMaxLevel = level;
            EXPECT_EQ(PlayerDate::GetCurArmyCount(), battle) << level;
            EXPECT_EQ(PlayerDate::GetCurArmyCountForShop(), shop) << level;
        }

        PlayerDate::mMaxLevelInfo = 30;
        // Levels beyond the last row of the table start over at 1, not 0: 31 becomes 1, and 60 is
        // row 30 again.
        const int rows[][2] = {{30, 30}, {31, 1}, {60, 30}};
        for (const auto& [level, row] : rows) {
            PlayerDate::mPlayLevel = level;
            EXPECT_EQ(PlayerDate::GetCurLevel(), row);
        }
    });
}

TEST(Player, LossesLeadToOffers)
{
    ownRun([] {
        startRun();
        PlayerDate::mPlayLevel = 12;
        // The skip offer comes with each third loss, here the third and sixth. The reset offer
        // must still be hidden before the eighth loss and shows right after it.
        for (int loss = 1; loss <= 8; ++loss) {
            EXPECT_FALSE(PlayerDate::mIsShowPowerReset);
            PlayerDate::ChangePlayLevel(false);
            EXPECT_EQ(PlayerDate::ChangeSkipPanelFailedInfo(), loss % 3 == 0) << loss;
        }
        EXPECT_TRUE(PlayerDate::mIsShowPowerReset);
        EXPECT_EQ(PlayerDate::mFailedLevel, 12);

        // A win leads to level 13 and ends the count of losses, so a single loss after it brings
        // no reset offer.
        PlayerDate::ChangePlayLevel(true);
        EXPECT_EQ(stored("playLevelData"), R"({"playLevel":13})");
        PlayerDate::ChangePlayLevel(false);
        EXPECT_FALSE(PlayerDate::mIsShowPowerReset);
    });
}

TEST(Player, ANewDayComesWithTheNetworkTime)
{
    ownRun([] {
        startRun();
        // Sets the network's time, 0 meaning none, and lets ModeAwardStart decide whether a new
        // day has begun.
        const auto look = [](int64_t network) {
            SDKManager::Synchronised_time = network;
            PlayerDate::ModeAwardStart();
            return PlayerDate::DayNum;
        };
        Settings::get().set("SaoDangKey", 1);
        EXPECT_EQ(look(0), 1);
        EXPECT_EQ(look(noon), 1);
        // Eleven hours after noon is 23:00 on the same day. Thirteen hours after noon is 01:00 on
        // 3 March, so the day number rises to 2 and SaoDangKey goes from 1 to 3.
        EXPECT_EQ(look(noon + 11 * hour), 1);
        EXPECT_EQ(Settings::get().getInt("SaoDangKey"), 1);
        EXPECT_EQ(look(noon + 13 * hour), 2);
        EXPECT_EQ(Settings::get().getInt("SaoDangKey"), 3);
        // The same day of another month is another day.
        EXPECT_EQ(look(noon + (31 * 24 + 13) * hour), 3);
    });
    // The first day was played without a connection.
    ownRun([] {
        startRun();
        Network::script(false);
        // The offline start already counts as day 1, so the first network time a day later makes
        // it day 2.
        PlayerDate::ModeAwardStart();
        Network::script(true);
        SDKManager::Synchronised_time = noon + 24 * hour;
        PlayerDate::ModeAwardStart();
        EXPECT_EQ(PlayerDate::DayNum, 2);
    });
}

TEST(Player, DailyCountsBeginAnew)
{
    constexpr double day = 24 * 60 * 60;
    ownRun([] {
        startRun();
        // Earlier events are forgotten first, so the front one belongs to the battle just ended.
        // Its first value carries the day's count in the last digits: 1001, then 1002.
        const auto battlesToday = [] {
            LocalHost::Instance().ForgetEvents();
            PlayerDate::EventValue_EndGame(31);
            return LocalHost::Instance().Events().front().values.front();
        };
        EXPECT_EQ(battlesToday(), "1001");
        EXPECT_EQ(battlesToday(), "1002");
        // The same day of another month is another day.
        Clock::get().pass(31 * day);
        EXPECT_EQ(battlesToday(), "1001");
    });
    ownRun([] {
        startRun();
        PlayerDate::UpdateEndLessTime();
        PlayerDate::ChangePlayEndLessCount();
        // A second update on the same day must keep the count of 1, and only the one after a whole
        // day sets it to 0.
        PlayerDate::UpdateEndLessTime();
        EXPECT_EQ(PlayerDate::mPlayEndLessCount, 1);
        Clock::get().pass(day);
        PlayerDate::UpdateEndLessTime();
        EXPECT_EQ(PlayerDate::mPlayEndLessCount, 0);
    });
}

TEST(Player, TheFirstDaysTenthBattleIsNews)
{
    ownRun([] {
        startRun();
        LocalHost::Instance().ForgetEvents();
        // The event comes with the tenth battle and only once, so the eleventh and twelfth leave
        // the number at 1.
        for (int battle = 1; battle <= 12; ++battle) {
            PlayerDate::EventValueFirstDayPlayTenGame();
            EXPECT_EQ(LocalHost::Instance().Events().size(), battle < 10 ? 0 : 1) << battle;
        }
        EXPECT_EQ(LocalHost::Instance().Events().back().name, "Firstday_10");
    });
}

TEST(Player, TheOpeningArmyCanBeChanged)
{
    ownRun([] {
        startRun();
        PlayerDate::ChangemCreateArmyCountDate({2, 3, 1, 0});
        PlayerDate::ChangeAddGameHeroCount();
        EXPECT_EQ(stored("SaveCreateArmyCountDate"), R"({"mCreateArmyCount":"2|3|1|0|"})");
        EXPECT_EQ(stored("SaveAddGameHeroCountDate"), R"({"mAddGameHeroCount":1})");
    });
}

TEST(Player, ArmyLevelsFeedBattlesAndPrices)
{
    ownRun([] {
        // The stored order is not the order of InBattle: the first number, 5, belongs to index 3,
        // and the others move up by one.
        Settings::get().set("itemMaxLevel", "5|7|2|9");
        Settings::get().set("AllItemFromBoard",
                            "2_31|2_31|2_50|1_49|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0");
        startRun();
        EXPECT_EQ(ArmyLevels::InBattle(0), 7);
        EXPECT_EQ(ArmyLevels::InBattle(1), 2);
        EXPECT_EQ(ArmyLevels::InBattle(2), 9);
        EXPECT_EQ(ArmyLevels::InBattle(3), 5);
        // (5 + 7 + 2 + 9) / 4 is 5.75, cut to 5.
        EXPECT_EQ(ArmyLevels::GetCardAverageLevel(), 5);
        // Archers and mages are still locked.
        EXPECT_EQ(ArmyLevels::GetShowListAverageLVAll(), 3);
        EXPECT_EQ(ArmyLevels::GetShowListAverageLV(), 6);
        EXPECT_EQ(BoardCards::AttackBonus(2), 22);
        EXPECT_EQ(BoardCards::AttackBonus(1), 14);

        // Changes the fifth of the sixteen cells. Saving must write the whole board again with the
        // other cells as they were.
        BoardCards::cards[4] = {3, 1};
        BoardCards::Save();
        EXPECT_EQ(stored("AllItemFromBoard"),
                  "2_31|2_31|2_50|1_49|3_1|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0|4_0");
    });
}

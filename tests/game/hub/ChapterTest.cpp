/*
 * Follows the hub's chapter strip, its prizes and its chests without fighting a battle. A test
 * stores a level, starts, leaves the hub, changes PlayerDate as a battle would, and comes back
 * with an outcome. The hub then shows and pays what the static player data and the settings say is
 * due, so the change has to fall between Leave and ComeBack unless a test wants it to come at a
 * bad moment. The stops of the run are checked apart from this, as a plain function from state to
 * four stops.
 */
#include "game/army/DoubleAttack.h"
#include "game/data/boxes/ChapterPrizes.h"
#include "game/data/coins/CoinUnit.h"
#include "game/hub/levels/RunStops.h"
#include "tests/game/hub/HubTest.h"

class ChapterTest : public HubTest
{
protected:
    // Writes the level as save text before Start, so the game loads it like its own save: 3
    // becomes {"playLevel":3}.
    static void StartAt(int level)
    {
        Settings::get().set("playLevelData", R"({"playLevel":)" + std::to_string(level) + "}");
        Start();
    }
    // The level goes up while the hub is left, so the hub finds the win already counted when it
    // returns.
    static void Win()
    {
        Leave();
        PlayerDate::ChangePlayLevel(true);
        ComeBack(BattleOutcome::Won);
    }
    static bool HasMark(int level, const std::string& mark)
    {
        // A chapter has ten nodes counted from 0, so level 12 is Node1 and level 20 is Node9. The
        // chapter itself is not checked, so the level must belong to the one on show.
        return Shown("Root_Lv/Content/Node" + std::to_string((level - 1) % 10) + "/Mark/" + mark);
    }
    // 9999 seconds is more than either chest waits, about 900 for kind 0 and 1800 for kind 1.
    // CoinState is written after the Run, so that nothing done in that time can replace the test's
    // choice of prize.
    static void GiveReadyChest(int kind, bool hasCoins)
    {
        PlayerDate::AddBox(kind, 10);
        PlayerDate::ShortenBoxWait(kind, 9999);
        Run(0.1f);
        PlayerDate::mBoxProp[size_t(kind)].CoinState = hasCoins;
    }
};

TEST(RunStops, ShowNeighboursBossesAndPrizes)
{
    // Boss and award stops carry the number 0 and are told apart by their icon.
    const RunStop boss{0, RunStop::Icon::Boss}, award{0, RunStop::Icon::Award};
    // At rest the second stop is the current level and the fourth lies two behind: level 10 gives
    // 9, boss, 11, 8. Sliding after a win, the current level is third, so level 6 gives 4, 5, 6,
    // 7. An award pushes in before the level, as in 5, award, 6, 7. Level 1 has no level before
    // it, which leaves 0 in both places.
    const std::pair<RunState, std::array<RunStop, 4>> cases[] = {
        {{.level = 1}, {{{0}, {1}, {2}, {0}}}},
        {{.level = 6, .isSliding = true, .isWon = true}, {{{4}, {5}, {6}, {7}}}},
        {{.level = 6, .isSliding = true}, {{{6}, {7}, {8}, {5}}}},
        {{.level = 10, .isBoss = true}, {{{9}, boss, {11}, {8}}}},
        {{.level = 10, .isSliding = true, .isWon = true, .isBoss = true}, {{{8}, {9}, boss, {11}}}},
        {{.level = 9, .isSliding = true, .isWon = true, .isBossNext = true}, {{{7}, {8}, {9}, boss}}},
        {{.level = 9, .isSliding = true, .isBossNext = true}, {{{9}, boss, {11}, {8}}}},
        {{.level = 6, .isRewardMode = true}, {{{5}, award, {6}, {7}}}},
        {{.level = 6, .isSliding = true, .isRewardMode = true}, {{{4}, award, {5}, {6}}}},
        {{.level = 10, .isSliding = true, .isWon = true, .isRewardMode = true, .isBoss = true},
         {{{8}, {9}, award, boss}}},
    };
    for (const auto& [state, stops] : cases)
        EXPECT_EQ(runStops(state), stops) << state.level << (state.isSliding ? " sliding" : "");
}

TEST_F(ChapterTest, TheRunSlidesOnAfterAWin)
{
    StartAt(3);
    Win();
    // The old level is still in place when the hub returns, and the slide to 4 needs the time
    // below.
    EXPECT_EQ(Text("Root_Level/Item1"), "3");
    Run(0.6f);
    EXPECT_EQ(Text("Root_Level/Item1"), "4");
    EXPECT_FALSE(Shown("Root_Level/Item3"));
}

TEST_F(ChapterTest, TheStripFollowsThePlayerHoweverHeGetsOn)
{
    StartAt(1);
    int kind = 0;
    for (const int level : {1, 12, 46, 51}) {
        Leave();
        PlayerDate::mPlayLevel = level;
        ComeBack(BattleOutcome::GivenUp);
        // First level of the chapter: 46 - 45 % 10 = 41, and 51 stays 51.
        const int first = level - (level - 1) % 10;
        EXPECT_EQ(Text("Root_Lv/Content/Node0"), std::to_string(first));
        const int chest = ChapterPrizes::ChestLevel();
        // The chest may lie on the seventh or the eighth level of a chapter, so tests ask
        // ChestLevel instead of naming a number.
        EXPECT_TRUE(chest == first + 6 || chest == first + 7) << chest;
        EXPECT_TRUE(HasMark(chest, "Chest"));
        // Level 46 is already past the coins on 45. The other three levels come before the coins
        // of their chapter.
        EXPECT_EQ(HasMark(first + 4, "Coins"), level != 46);
        // The exchange hands out the old kind and flips it, so chapters 1, 2, 5 and 6 expect 0, 1,
        // 0, 1.
        EXPECT_EQ(ChapterPrizes::ChestKind(), std::exchange(kind, 1 - kind));
    }
}

TEST_F(ChapterTest, AGiftCodeMayChangeTheChapterWhileItsChestIsLeaving)
{
    StartAt(7);
    PlayerDate::mPlayLevel = ChapterPrizes::ChestLevel();
    Leave();
    PlayerDate::ChangePlayLevel(true);
    ComeBack(BattleOutcome::Won);
    // Written with the hub open and the win still being shown. Level 55 belongs to chapter 6, and
    // the heading has to end up there.
    PlayerDate::mPlayLevel = 55;
    Run(1);
    EXPECT_EQ(Text("Root_Lv/Chapter"), "Chapter 6");
}

TEST_F(ChapterTest, AChestIsStoredWithItsWinAndGivenOnce)
{
    StartAt(7);
    PlayerDate::mPlayLevel = ChapterPrizes::ChestLevel();
    Leave();
    PlayerDate::ChangePlayLevel(true);
    // The chest is in the store before the hub returns, so it does not depend on the animation.
    EXPECT_EQ(Settings::get().getText("SaveBoxProp0CountDate"), R"({"mBoxProp0Count":1})");
    EXPECT_NE(Settings::get().getText("SaveBoxProp0CurTimeDate").find("900"), std::string::npos);

    ComeBack(BattleOutcome::Won);
    EXPECT_TRUE(HasMark(ChapterPrizes::ChestLevel(), "Chest"));
    Run(1);
    EXPECT_FALSE(HasMark(ChapterPrizes::ChestLevel(), "Chest"));
    Leave();
    ComeBack(BattleOutcome::Won);
    // About three of the 900 seconds have passed, which leaves 14:57. The x1 shows that the second
    // return gave no second chest.
    EXPECT_EQ(Text("Root_BoxProp/Bg/BoxProp0"), "14:57 x1");
    EXPECT_FALSE(Shown("Root_BoxProp/Bg/BoxProp1"));
}

TEST_F(ChapterTest, WhoSkipsALevelGetsItsChestButNoPay)
{
    StartAt(7);
    PlayerDate::mPlayLevel = ChapterPrizes::ChestLevel();
    PlayerDate::ChangeSkipPlayeLevel();
    EXPECT_EQ(Settings::get().getText("SaveBoxProp0CountDate"), R"({"mBoxProp0Count":1})");

    // Level 15 carries coins, which a win would pay out along with a salary.
    PlayerDate::mPlayLevel = 15;
    PlayerDate::ChangeSkipPlayeLevel();
    EXPECT_FALSE(ChapterPrizes::AreCoinsDue() || ChapterPrizes::IsSalaryDue());
}

TEST_F(ChapterTest, TheCoinsOfTheFifthLevelComeOnceAfterTheSalary)
{
    StartAt(15);
    Win();
    Run(2);
    const int64_t before = Coins();
    EXPECT_TRUE(HasMark(15, "Coins"));
    // Two taps in a row on the salary must lead to a single payment.
    Tap("Root_salary/Root_scale/Btn_back", 0);
    hand.tap(Path("Root_salary/Root_scale/Btn_back"));
    Run(3);
    // The coins may be a tenth more or less than 3200, so a second payment would fall far outside.
    EXPECT_NEAR(double(Coins() - before), 3200, 320);
    EXPECT_FALSE(HasMark(15, "Coins"));
}

TEST_F(ChapterTest, TheyAlsoComeWithoutASalaryAndOutlastAHastyStart)
{
    StartAt(5);
    Leave();
    PlayerDate::ChangePlayLevel(true);
    ChapterPrizes::SetSalaryAnswered();
    // 0.6 seconds is too short for the coins to be paid before the player leaves again.
    ComeBack(BattleOutcome::GivenUp, 0.6f);
    Leave();
    Run(2);
    // The balance is still the 800 from before, so nothing is paid while the hub is away. The
    // prize stays due and comes on the next return.
    EXPECT_EQ(Coins(), 800);
    ComeBack(BattleOutcome::GivenUp, 2);
    EXPECT_NEAR(double(Coins()), 800 + 1200, 120);
}

TEST_F(ChapterTest, VideosShortenTheWait)
{
    StartAt(20);
    PlayerDate::AddBox(1, 17);
    Leave();
    ComeBack(BattleOutcome::GivenUp);
    const std::string video = "Root_BoxPopup/TimeBg/Btn_Video";
    Tap("Root_BoxProp/Bg/BoxProp1");
    EXPECT_EQ(Text(video), "15 minutes sooner");
    WatchAtLast(video);
    Run(0.5f);
    EXPECT_NEAR(PlayerDate::mBoxProp[1].CurTime, 895, 5);

    Tap("Root_BoxProp/Bg/BoxProp1");
    // Less than 15 minutes are left, so the next video opens the chest outright.
    EXPECT_EQ(Text(video), "Open now");
    Watch(video);
    Run(0.5f);
    EXPECT_TRUE(Shown("Root_BoxProp/Bg/BoxProp1/Open"));

    PlayerDate::AddBox(0, 7);
    Leave();
    ComeBack(BattleOutcome::GivenUp);
    Tap("Root_BoxProp/Bg/BoxProp0");
    // A chest of kind 0 waits 15 minutes in all, so one video is enough.
    WatchAtLast(video);
    Run(0.5f);
    EXPECT_TRUE(Shown("Root_BoxProp/Bg/BoxProp0/Open"));
}

TEST_F(ChapterTest, AWindowClosesForItsOwnChestOnly)
{
    StartAt(20);
    PlayerDate::AddBox(0, 7);
    PlayerDate::AddBox(1, 17);
    // The chests come ready two seconds apart, so chest 0 opens while the window of chest 1 is on
    // show.
    PlayerDate::mBoxProp[0].CurTime = 2;
    PlayerDate::mBoxProp[1].CurTime = 4;
    Leave();
    ComeBack(BattleOutcome::GivenUp);
    Tap("Root_BoxProp/Bg/BoxProp1");
    Run(2);
    EXPECT_TRUE(Shown("Root_BoxProp/Bg/BoxProp0/Open"));
    EXPECT_TRUE(Shown("Root_BoxPopup"));
    Run(2);
    EXPECT_FALSE(Shown("Root_BoxPopup"));
}

TEST_F(ChapterTest, AReadyChestGivesWhatItShowsOnce)
{
    StartAt(20);
    for (const int kind : {0, 1}) {
        // With the one from GiveReadyChest this makes two chests of the kind. Opening one must
        // leave a count of 1 and start the wait of the other from the full time.
        PlayerDate::AddBox(kind, 10);
        GiveReadyChest(kind, true);
        const int64_t before = Coins();
        Tap("Root_BoxProp/Bg/BoxProp" + std::to_string(kind));
        const std::string shown = Text("Root_BoxPopup/FreeBg/Award_Coin/Count");
        Tap("Root_BoxPopup/FreeBg/Btn_Open", 0);
        // The second tap follows at once and must not pay again.
        Tap("Root_BoxPopup/FreeBg/Btn_Open", 0);
        // The window shows a shortened amount, so the real gain goes through the same conversion
        // before the two are compared.
        EXPECT_EQ("+" + CoinUnit::UnitConversion(std::to_string(Coins() - before), true), shown);
        EXPECT_NEAR(double(Coins() - before), kind ? 12000 : 4000, kind ? 1200 : 400);

        const HubBox& next = PlayerDate::mBoxProp[size_t(kind)];
        EXPECT_EQ(next.Count, 1);
        EXPECT_NEAR(next.CurTime, next.MaxTime, 1);
        Run(2);
        EXPECT_FALSE(Shown("Root_BoxPopup"));
    }

    // Without coins the chest gives 180 seconds of double attack, and the balance must stay as it
    // was.
    GiveReadyChest(0, false);
    const int64_t before = Coins();
    Tap("Root_BoxProp/Bg/BoxProp0");
    Tap("Root_BoxPopup/FreeBg/Btn_Open");
    EXPECT_NEAR(DoubleAttack::SecondsLeft(), 180, 1);
    EXPECT_EQ(Coins(), before);
}

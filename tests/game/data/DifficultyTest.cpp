/*
 * Feeds wins, losses and skips to LevelIncreNumManager and checks how strong the monsters become.
 * The path is the same in most tests: playerAt sets level and cards, CountResult records a battle,
 * SetLevelPercent turns the record into a percent, and GetMonsterGrader or MonsterGrade shows the
 * result. Level, cards and percent are static, and the manager is a single shared object, so a
 * later playerAt also changes what an earlier reference reports. Cases that need a clean start get
 * an ownRun of their own.
 */
#include "tests/Common.h"

#include "game/data/PlayerDate.h"
#include "game/data/levels/BattleRecord.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "tests/OwnRun.h"

namespace {

// A player at a level whose monsters are as strong as planned.
LevelIncreNumManager& playerAt(int level, int cards)
{
    PlayerDate::mPlayLevel = level;
    // Giving the whole array one number makes an average of the cards equal to that number, so a
    // test can reason with a single card level.
    ArmyLevels::itemMaxLevelAry.fill(cards);
    return LevelIncreNumManager::Instance();
}

} // namespace

TEST(Difficulty, NothingHappenedYet)
{
    ownRun([] {
        // With cards as high as the level and no battle counted, the percent is 0.95, not 1. The
        // streak tests start from this number.
        playerAt(8, 8).SetLevelPercent();
        EXPECT_FLOAT_EQ(PlayerDate::mCurPercent, 0.95f);
    });
}

TEST(Difficulty, WinsMakeItHarder)
{
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(8, 10);
        difficulty.CountResult(true, 90);
        difficulty.CountResult(true, 40);
        difficulty.SetLevelPercent();
        // Quick (0.18), somewhat weaker than the player's cards (0.11), and a first step up (1.1).
        EXPECT_FLOAT_EQ(PlayerDate::mCurPercent, 1.06f);
        // A second call with no battle in between must leave the percent alone. Otherwise opening
        // a level twice would take the step up twice.
        difficulty.SetLevelPercent();
        EXPECT_FLOAT_EQ(PlayerDate::mCurPercent, 1.06f);
    });
}

TEST(Difficulty, OnlyLossesInEarnestMakeItEasier)
{
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(8, 8);
        // The first loss leaves 0.95. The next three take off 0.07 each, giving 0.88, 0.81 and
        // 0.74, and the fifth loss changes nothing more.
        const float percents[] = {0.95f, 0.88f, 0.81f, 0.74f, 0.74f};
        for (const float percent : percents) {
            difficulty.CountResult(false, 90);
            difficulty.SetLevelPercent();
            EXPECT_FLOAT_EQ(PlayerDate::mCurPercent, percent);
        }
    });
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(8, 8);
        for (int i = 0; i < 3; ++i) {
            // The flag is set before each loss, so none of the three counts. Three counted losses
            // would have brought 0.81, as above.
            difficulty.FailedStartGame = true;
            difficulty.CountResult(false, 90);
            difficulty.SetLevelPercent();
        }
        EXPECT_FLOAT_EQ(PlayerDate::mCurPercent, 0.95f);
    });
}

TEST(Difficulty, AMatchHoldsForOneBattleAndMakesNothingHarder)
{
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(8, 8);
        difficulty.SetLevelPercent();
        // The match lowers the grade to 0.7 of the planned one, here 8 * 0.7 = 5.6, without
        // another SetLevelPercent.
        difficulty.ChangePerEnt();
        EXPECT_FLOAT_EQ(difficulty.GetMonsterGrader(), 8 * 0.7f) << "a skip starts its battle right away";
        // Without a streak the difficulty would be as planned again.
        difficulty.SetLevelPercent();
        EXPECT_FLOAT_EQ(difficulty.GetMonsterGrader(), 8 * 0.7f);

        PlayerDate::mPlayLevel = 10;
        // Once a battle has been counted and the percent worked out again, the stored reduction is
        // gone and LevelPercent is back to 1.
        difficulty.CountResult(true, 90);
        difficulty.SetLevelPercent();
        EXPECT_FLOAT_EQ(Settings::get().getFloat("LevelPercent"), 1);

        // A stored 0.5 is already easier than the 0.7 of a match, so ChangePerEnt must keep it and
        // not raise it.
        Settings::get().set("LevelPercent", 0.5f);
        PlayerDate::mPlayLevel = 8;
        difficulty.CountResult(false, 90);
        difficulty.SetLevelPercent();
        difficulty.ChangePerEnt();
        EXPECT_FLOAT_EQ(Settings::get().getFloat("LevelPercent"), 0.5f);
    });
}

TEST(Difficulty, StaysWithinBounds)
{
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(8, 8);
        // Ten rounds of four losses and one win push the percent down again and again. The grade
        // must stay at 1 or more after each loss, and the stored percent ends at 0.5.
        for (int round = 0; round < 10; ++round) {
            for (int loss = 0; loss < 4; ++loss) {
                difficulty.CountResult(false, 90);
                difficulty.SetLevelPercent();
                EXPECT_GE(difficulty.GetMonsterGrader(), 1);
            }
            difficulty.CountResult(true, 90);
            difficulty.SetLevelPercent();
        }
        EXPECT_FLOAT_EQ(Settings::get().getFloat("LevelPercent"), 0.5f);
    });
}

TEST(Difficulty, MonsterGrades)
{
    ownRun([] {
        // Each row holds level, card level and expected grade. Low levels follow the cards, as in
        // level 3 with cards 2 giving 2, while level 8 gives 8 even with cards of 1.
        const std::tuple<int, int, float> cases[] = {
            {1, 1, 1},         {3, 2, 2},         {4, 2, 2},         {4, 4, 4.5948f},   {5, 2, 2.8928f},
            {5, 5, 5},         {7, 6, 6.0495f},   {8, 1, 8},         {15, 9, 15.8349f}, {25, 9, 25.1722f},
            {26, 9, 27.3024f}, {36, 9, 37.9881f}, {37, 9, 36.9163f}, {61, 9, 60.5638f},
        };
        for (const auto& [level, cards, grade] : cases)
            EXPECT_NEAR(playerAt(level, cards).GetMonsterGrader(), grade, 0.001f) << level;
        // Level 120 is checked against a range instead of one number, and fifty times over,
        // because a single call would say little about the bounds.
        for (int i = 0; i < 50; ++i) {
            const float grade = playerAt(120, 9).GetMonsterGrader();
            EXPECT_TRUE(grade > 94 && grade < 115) << grade;
        }
    });
}

TEST(Difficulty, MonstersAreMeasuredByTheCardsAfterALoss)
{
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(13, 9);
        difficulty.IntiMonsterInfo();
        EXPECT_EQ(difficulty.MonsterGrade, 13);

        // The loss goes straight into BattleRecord, and MonsterGrade only follows after the next
        // IntiMonsterInfo. With cards of 9 at level 13, the loss brings 11, and the win after it
        // 12, not yet 13 again.
        BattleRecord::Count(false, 90);
        difficulty.IntiMonsterInfo();
        EXPECT_EQ(difficulty.MonsterGrade, 11);
        BattleRecord::Count(true, 90);
        difficulty.IntiMonsterInfo();
        EXPECT_EQ(difficulty.MonsterGrade, 12);

        // Below level 20 once in ten levels.
        ArmyLevels::itemMaxLevelAry.fill(4);
        BattleRecord::Count(false, 90);
        difficulty.IntiMonsterInfo();
        EXPECT_EQ(difficulty.MonsterGrade, 12);
        // playerAt returns the same manager, so difficulty.MonsterGrade shows the grade for level
        // 20. There the weak cards count, and the grade falls to 3.
        playerAt(20, 4).IntiMonsterInfo();
        EXPECT_EQ(difficulty.MonsterGrade, 3);
    });
}

TEST(Difficulty, SomeLevelsSayNothingAboutThePlayer)
{
    ownRun([] {
        // Wins on these levels leave the victory streak at 0.
        for (const int level : {1, 3, 10, 11, 12, 22, 30}) {
            playerAt(level, 9).CountResult(true, 90);
            EXPECT_EQ(Settings::get().getInt("CurrentVictoryNum"), 0) << level;
        }
        // Levels 4 and 13 do count, and the streak runs on from one level to another. This also
        // shows that the zeros above come from the levels and not from a count that stands still.
        playerAt(4, 9).CountResult(true, 90);
        playerAt(13, 9).CountResult(true, 90);
        EXPECT_EQ(Settings::get().getInt("CurrentVictoryNum"), 2);
    });
}

TEST(Difficulty, BossesComeUntilTheyAreBeaten)
{
    ownRun([] {
        LevelIncreNumManager& difficulty = playerAt(29, 9);
        // At 29 only the second flag is set, at 30 only the first, and beating the boss clears it
        // while the level stays 30. The extra parentheses keep the macro from splitting the array
        // at its comma.
        EXPECT_EQ(difficulty.GetIsBossLevel(), (std::array{false, true}));
        playerAt(30, 9);
        EXPECT_EQ(difficulty.GetIsBossLevel(), (std::array{true, false}));
        difficulty.SetMonterVictory();
        EXPECT_EQ(difficulty.GetIsBossLevel(), (std::array{false, false}));
    });
}

/*
 * Checks what a battle's goal asks, when it comes on the screen and when it pays. The first two
 * tests work on Goal alone: targets and coins by level, then the kinds that Draw picks for a given
 * level row. The others start a battle through HudTest, move its clock and its counts by hand, and
 * read the goal's box and the coins. Where a test needs a certain kind, it starts the battle first
 * and then puts its goal in place with Set.
 */
#include <set>

#include "game/app/TaskType.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"
#include "game/hud/goals/Challenge.h"
#include "tests/game/hud/HudTest.h"

using Kind = Goal::Kind;

class GoalTest : public HudTest
{
protected:
    // Takes the level from the running battle, so Fight has to come first. In level 1 a Kills goal
    // asks for 55 and pays 350.
    void Set(Kind kind) { screen->Part<Challenge>().SetGoal(Goal(kind, Fought().level.number)); }

    const std::string box = "Root_Top/Top/Challenge";
};

TEST_F(GoalTest, GrowsWithTheLevelAndTheArmy)
{
    const struct
    {
        int level, kills, coins;
    } cases[] = {{1, 55, 350},   {5, 57, 350},    {6, 57, 609},    {15, 62, 842},
                 {26, 67, 1467}, {91, 100, 3690}, {200, 100, 6694}};
    for (const auto& [level, kills, coins] : cases) {
        EXPECT_EQ(Goal(Kind::Kills, level).target, kills) << level;
        EXPECT_EQ(Goal(Kind::Kills, level).coins, coins) << level;
    }
    EXPECT_EQ(Goal(Kind::Kills, 200).Sentence(), "Defeat 100 enemies");

    // This list is shared by all tests, so it is put back at the end. Its slots don't match the
    // army ids: id 3 reads slot 0, id 0 slot 1, id 1 slot 2 and id 2 slot 3.
    const auto before = std::exchange(ArmyLevels::itemMaxLevelAry, {3, 12, 21, 40});
    const auto blow = [](int id, float level) {
        return ArmyManager::Instance().GetArmyInfo(id).mCurAttack(level);
    };
    // Dividing and multiplying whole numbers cuts the target down to a multiple of 160: 1000 would
    // become 960.
    EXPECT_EQ(Goal(Kind::Ore, 200).target, int(blow(3, 3) * 163) / 160 * 160);
    EXPECT_EQ(Goal(Kind::MageDamage, 200).target, int(blow(2, 40) * 200) / 160 * 160);
    EXPECT_EQ(Goal(Kind::Damage, 2).target, Goal(Kind::WarriorDamage, 2).target);
    EXPECT_EQ(Goal(Kind::Damage, 3).target, int((blow(0, 12) + blow(1, 21)) / 2 * 176) / 160 * 160);
    ArmyLevels::itemMaxLevelAry = before;
}

TEST_F(GoalTest, AsksOnlyWhatCanBeDone)
{
    const struct
    {
        int level;
        LevelAttackType type;
        size_t inWave;
        std::set<int> kinds;
    } cases[] = {
        {2, LevelAttackType::LevelStrike, 0, {4, 5, 6, 7}},
        {3, LevelAttackType::LevelStrike, 0, {4, 5, 6, 7, 8}},
        {10, LevelAttackType::LevelBoss, 0, {5, 6, 7, 8, 9}},
        {6, LevelAttackType::LevelDefemd, 28, {5, 6, 7, 8, 9}},
        {6, LevelAttackType::LevelDefemd, 29, {4, 5, 6, 7, 8, 9}},
        {6, LevelAttackType::LevelAwave, 56, {5, 6, 7, 8, 9}},
        {6, LevelAttackType::LevelAwave, 57, {4, 5, 6, 7, 8, 9}},
    };
    for (const auto& [level, type, inWave, kinds] : cases) {
        BattleLevel drawnFor{level, {}};
        drawnFor.row.type = type;
        drawnFor.row.awaveTypeList.assign(inWave, 'S');
        // The row holds two waves of inWave enemies. In level 6 the Kills target is 57, so in a
        // defence 28 per wave (56) rule out kind 4 and 29 (58) allow it. The LevelAwave cases turn
        // between 56 and 57, so there the list counts once.
        drawnFor.row.wavesMonsterList.assign(2, drawnFor.row.awaveTypeList);
        std::set<int> drawn;
        for (int i = 0; i < 200; ++i)
            drawn.insert(int(Goal::Draw(drawnFor).kind));
        EXPECT_EQ(drawn, kinds) << level << " " << inWave;
    }
}

TEST_F(GoalTest, ComesByTheTimeOfTheBattle)
{
    for (const float moment : {12.0f, 8.0f}) {
        Fight(3);
        RunTo(4);
        Pause();
        // Time in the pause must not bring the box nearer. RunTo goes by the battle's clock, which
        // has to stand still here.
        Run(10);
        Continue();
        RunTo(moment - 0.1f);
        EXPECT_FALSE(Shown(box)) << "the first time, the archers are introduced before it";
        RunTo(moment + 0.1f);
        EXPECT_TRUE(Shown(box));
    }
}

TEST_F(GoalTest, PaysOnceAndAtOnce)
{
    int boxes = 0;
    TaskDeedDone = [&](TaskType type, int64_t) { boxes += type == TaskType::eBox; };
    Fight(1);
    RunTo(4);
    Set(Kind::Kills);
    const int before = Coins();
    Fought().monterDeadNum = 54;
    step();
    EXPECT_EQ(Text(box + "/CurChallenge/CurCount"), "54/55");
    EXPECT_EQ(Coins(), before);

    Fought().monterDeadNum = 55;
    step();
    EXPECT_EQ(Coins(), before + 350) << "long before they fly";
    Pause();
    Continue();
    EXPECT_FALSE(Shown(box + "/CurChallenge"));
    RunTo(10);
    EXPECT_TRUE(Shown(box + "/Done")) << "no second goal is drawn";
    EXPECT_EQ(Text("Root_Top/Top/Coin/CoinCount"), "1.1K");
    EXPECT_EQ(Coins(), before + 350);
    EXPECT_EQ(boxes, 1);
}

TEST_F(GoalTest, CountsTheLastBlow)
{
    Fight(1);
    Set(Kind::Damage);
    const int before = Coins();
    // The battle is over before the damage reaches its target, and the goal still has to pay.
    Fought().Lose(Fought().enemy);
    Fought().harmEnd = Goal(Kind::Damage, 1).target;
    Run(0.1f);
    EXPECT_EQ(Coins(), before + 350);
}

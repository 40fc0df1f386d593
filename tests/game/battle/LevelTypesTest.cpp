/*
 * Checks levels with rules of their own: those where the enemy waits for the clock, gold rushes,
 * fog, and super starts. Each test starts a level through EnemyTest, shapes the situation by hand
 * with debts, time left or extra fighters, and lets the battle run until the rule has to show.
 */
#include "tests/game/battle/EnemyTest.h"

#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/kinds/MillType.h"

namespace {

constexpr int goldRush = 33;
constexpr int fog = 43;
constexpr int race = 53;

class HomeLevelTest : public EnemyTest, public testing::WithParamInterface<int>
{
};

// The level number becomes the last part of the test's name.
INSTANTIATE_TEST_SUITE_P(Types, HomeLevelTest, testing::Values(goldRush, fog, race),
                         testing::PrintToStringParamName());

} // namespace

TEST_P(HomeLevelTest, TheEnemyWaitsForTheClockAndOnlyComesAfterARelive)
{
    ModeLogicBase& battle = Level(GetParam());
    EXPECT_TRUE(battle.enemy.towers.empty());
    EXPECT_EQ(battle.player.towers.size(), 2u);
    float& left = battle.limitTime;
    ASSERT_GT(left, 0);
    // Shortens the wait through the reference into the battle, so that the time runs out within
    // the 50 seconds that watch allows.
    left = 35;
    for (int i = 0; i < 41; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    const auto comes = [&] { return battle.enemy.IsAttacking() || battle.enemy.IsHarassType; };
    // Ends early with a result or as soon as the enemy comes, and gives up after 50 seconds.
    const auto watch = [&] {
        for (int seconds = 0; seconds < 50 && !enemy.hasWon && !comes(); ++seconds)
            Run(1);
    };
    watch();
    EXPECT_FALSE(comes());
    // Nobody has come, and still the battle has to be lost for the player once the time is over.
    ASSERT_EQ(enemy.hasWon, false);

    // The old result would end the second watch before its first second.
    enemy.hasWon.reset();
    manager.ReliveGame();
    watch();
    EXPECT_TRUE(comes());
}

TEST_F(EnemyTest, InAGoldRushEverybodyDigsInHisHalfOfTheRoadWhateverHappens)
{
    ModeLogicBase& battle = Level(goldRush);
    // Deep in debt, so that purchases of the enemy do not disturb the number of miners.
    battle.enemy.gold = -1'000'000;
    Run(19);
    EXPECT_EQ(battle.player.fields.size(), 8u);
    EXPECT_EQ(battle.enemy.fields.size(), 6u);
    for (const Army* army : {&battle.player, &battle.enemy}) {
        EXPECT_EQ(army->CountOf(ArmyType::eArmyMill_4), 18);
        for (const auto& miner : army->fighters) {
            if (miner->type != ArmyType::eArmyMill_4)
                continue;
            ASSERT_TRUE(miner->field);
            const vec3 field = miner->field->GetPos();
            EXPECT_EQ(std::abs(field.x), 1.5f);
            // The border lies at 50: fields up to there belong to the player, those beyond it to
            // the enemy.
            EXPECT_EQ(field.z <= 50, army->side.isPlayer);
            // Three to a field at most, so the 18 miners of the enemy just fill his six fields.
            EXPECT_LE(miner->field->pursuers, 3);
            // Even with a tenth of his health left the miner must not change his behaviour.
            miner->Blood(miner->MaxHp * 0.9f, nullptr);
            EXPECT_FALSE(dynamic_cast<MillType&>(miner->GetPlayType()).Is_millBeak());
        }
    }
    const int gold = battle.player.gold;
    Run(20);
    EXPECT_GT(battle.player.gold, gold + 1000);
}

TEST_F(EnemyTest, FogHidesMonstersFromWhoeverIsFarAway)
{
    for (const int level : {fog, race}) {
        ModeLogicBase& battle = Level(level);
        const Fighter& monster = *battle.monterMaker.Ambush(60);
        Fighter& scout = *battle.armyMaker.CreateArmy(ArmyType::eArmySword_1);
        // The scout comes near and goes away again, so the monster has to appear at 55 and be
        // hidden once more at 40. On the race level it is seen throughout.
        for (const float z : {40.0f, 55.0f, 40.0f}) {
            scout.GetObj().setWorldPosition({0, 0, z});
            Run(0.05f);
            EXPECT_EQ(monster.GetObj().get("mode").isActive(), level != fog || z == 55) << level << " " << z;
        }
    }
}

TEST_F(EnemyTest, ACrowdWaitsNearerThanAnArmyWithAHome)
{
    // Level 6 has no enemy headquarters, and its ninth monster waits at 65 instead of 68.
    for (const auto& [level, rear] : {std::pair{6, 65.0f}, {7, 68.0f}}) {
        ModeLogicBase& battle = Level(level);
        for (int i = 0; i < 9; ++i)
            battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
        // The first one behind the spearhead.
        EXPECT_EQ(battle.enemy.fighters.at(8)->mEndPos().z, rear);
    }
}

TEST_F(EnemyTest, ASuperStartStrengthensItsFirstMinerAndItsSuperSoldiers)
{
    std::map<bool, float> miner, giants;
    for (const bool isSuper : {false, true}) {
        manager.IsGoballistic = isSuper;
        // Set anew in both rounds, because a battle uses it up and both need giants to compare.
        Settings::get().set("SuperBuff", 1);
        ModeLogicBase& battle = Level(17);
        Run(1);
        for (const auto& fighter : battle.player.fighters) {
            // Dividing by the plain attack of the same kind leaves only the bonus, so a fighter
            // with 30 instead of 20 gives 1.5.
            const float plain = battle.Terms().Recruit(fighter->type).strength.attack;
            (fighter->Is_big() ? giants : miner)[isSuper] = fighter->Base().attack / plain;
        }
    }
    EXPECT_FLOAT_EQ(miner[true], 2 * miner[false]);
    EXPECT_GT(giants[true], giants[false] * 1.01f);
}

TEST_F(EnemyTest, InAGoldRushAMinerWithoutAFieldLooksForOneTowardsTheFoe)
{
    ModeLogicBase& battle = Level(goldRush);
    battle.enemy.gold = -1'000'000;
    Run(19);
    // The nineteenth miner. Six fields with three each are taken, so there is none for him, and he
    // has to walk towards the player's side instead of standing still.
    const Fighter& late = *battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
    Run(10);
    EXPECT_FALSE(late.field);
    EXPECT_LT(late.GetPos().z, 55);
}

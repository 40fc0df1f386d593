/*
 * Checks how orders given to a whole army reach its fighters: places in the formation, falling
 * back, the ambush and the end of the time limit. Quiet starts a level and puts the other side in
 * debt, and Put gives a fighter a shield and a place along z, so each test decides who meets whom.
 * Most checks follow a short run; falling back is checked without one, since it has to work at
 * once.
 */
#include "tests/game/battle/EnemyTest.h"

#include "game/army/buildings/ResistBase.h"
#include "game/ui/MiddleScrollRect.h"

namespace {

constexpr ArmyType sword = ArmyType::eArmySword_1;
constexpr ArmyType shooter = ArmyType::eArmyShooter_2;

// A siege in which only those fight whom the test brings, and nobody falls.
class OrdersTest : public EnemyTest
{
protected:
    ModeLogicBase& Quiet(int level = 11)
    {
        ModeLogicBase& battle = Level(level);
        // A debt and not zero, because gold that comes in later would lift zero to something that
        // can be spent.
        battle.enemy.gold = -1'000'000;
        return battle;
    }
    static Fighter& Put(Fighter* fighter, float z)
    {
        fighter->Shield(1000);
        fighter->GetObj().setWorldPosition({0, 0, z});
        return *fighter;
    }
};

} // namespace

TEST_F(OrdersTest, ANewcomerMovesOnlyOneOfEachLaterKind)
{
    ModeLogicBase& battle = Quiet();
    Recruit(3, shooter);
    Run(8);
    // A copy, since the newcomer reorders the list itself; the reference below sees the new order.
    const auto before = battle.player.fighters;
    Recruit(1, sword);
    const auto& after = battle.player.fighters;
    EXPECT_EQ(after[0]->type, sword);
    // The sword takes index 0, the shooter who stood there goes to index 3, and those at 1 and 2
    // stay, so only one has to walk.
    EXPECT_EQ((std::array{after[1], after[2], after[3]}), (std::array{before[1], before[2], before[0]}));
    EXPECT_EQ(before[0]->stateType, PlayStateType::charge);
    EXPECT_EQ(before[1]->stateType, PlayStateType::sit);
}

TEST_F(OrdersTest, WhoFallsBackBreaksOffHisFightAtOnce)
{
    for (const bool isPlayer : {true, false}) {
        ModeLogicBase& battle = Quiet();
        for (Army* army : {&battle.player, &battle.enemy})
            battle.ChangeArmyState(*army, ArmyStateType::eAttack);
        const Fighter& troop = Put(battle.armyMaker.CreateArmy(shooter), 45);
        const Fighter& monster = Put(battle.monterMaker.MoterCreateArmy(shooter), 48);
        Run(1);
        ASSERT_TRUE(troop.stateType == PlayStateType::attack && monster.stateType == PlayStateType::attack);

        battle.ChangeArmyState(isPlayer ? battle.player : battle.enemy, ArmyStateType::eGuard);
        EXPECT_EQ((isPlayer ? troop : monster).stateType, PlayStateType::charge);
        // The troop has no foe in either case: it drops him when it falls back and loses him when
        // the monster does. The monster keeps its foe when only the troop leaves.
        EXPECT_FALSE(troop.foe);
        EXPECT_EQ(bool(monster.foe), isPlayer);
    }
}

TEST_F(OrdersTest, ALargeArmyLiesInAmbushAgainWhenTheEnemyHasFallenBack)
{
    ModeLogicBase& battle = Quiet();
    Recruit(20);
    Run(0.1f);
    ASSERT_EQ(battle.player.formationType, FormationType::FormationFive);
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
    Fighter& monster = *battle.monterMaker.MoterCreateArmy(sword);
    // One monster is put in three places: at 31 the ambush holds, at 29.5 it breaks, and moving
    // away to 55 does not bring it back. Only the enemy's order to guard does.
    for (const auto& [z, isLuring] : {std::pair{31.0f, true}, {29.5f, false}, {55.0f, false}}) {
        Put(&monster, z);
        Run(0.02f);
        EXPECT_EQ(battle.player.IsLuring(), isLuring) << z;
    }
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eGuard);
    Run(0.02f);
    EXPECT_TRUE(battle.player.IsLuring());
}

TEST_F(OrdersTest, AnAmbushStrikesAtWhoShootsAtTheFences)
{
    ModeLogicBase& battle = Quiet();
    Recruit(20);
    battle.player.fences.front()->Raise();
    Run(10);
    ASSERT_TRUE(battle.player.IsLuring());
    Fighter& monster = Put(battle.monterMaker.MoterCreateArmy(shooter), 34);
    monster.SendOnRaid();
    Run(0.1f);
    // A shooter standing at 34 does not end the ambush. The blow on the fence does, because it
    // names him as the one who struck.
    EXPECT_TRUE(battle.player.IsLuring());
    battle.player.fences.front()->Blood(1, &monster);
    Run(1);
    EXPECT_FALSE(battle.player.IsLuring());
    EXPECT_TRUE(std::ranges::any_of(battle.player.fighters,
                                    [&](const auto& fighter) { return fighter->foe.get() == &monster; }));
}

TEST_F(OrdersTest, AfterAnAttackTheGuardsStandAsTheLevelHasThem)
{
    ModeLogicBase& battle = Quiet();
    const FormationType usual = battle.level.Kind().FormationLevelType;
    // If the level itself used FormationTwo, the checks below could not tell a change from none.
    ASSERT_NE(usual, FormationType::FormationTwo);
    for (int i = 0; i < 2; ++i) {
        battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
        Run(0.1f);
        EXPECT_EQ(battle.player.formationType, FormationType::FormationTwo);
        battle.ChangeArmyState(battle.player, ArmyStateType::eGuard);
        Run(0.1f);
        EXPECT_EQ(battle.player.formationType, usual);
    }
}

TEST_F(OrdersTest, WhenTimeIsUpTheCameraIsTakenAtOnceAndTheMissileFollows)
{
    ModeLogicBase& battle = Quiet(53);
    battle.limitTime = 1;
    Run(0.95f);
    EXPECT_TRUE(MiddleScrollRect::Instance()->isEnabled());
    Run(0.1f);
    EXPECT_FALSE(MiddleScrollRect::Instance()->isEnabled());
    // Steps for as long as IsEnd holds. The bound of 5 makes a battle that never gets there fail
    // the check below instead of hanging.
    while (battle.IsEnd && battle.clock.now < 5)
        engine::step();
    // The hesitation, a camera that is at home already, and the fall of the missile.
    EXPECT_NEAR(battle.clock.now, 1 + 0.2 + 0.5 + 1, 0.06);
}

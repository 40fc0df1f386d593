/*
 * Tries moves of the enemy's commander, and the army that the profile brings, by calling them
 * directly. The clock of the battle is run by hand where a move is delayed, and moves left to
 * chance are repeated often and compared within a tolerance.
 */
#include "tests/game/battle/EnemyTest.h"

#include "game/enemy/EnemyAttacked.h"
#include "game/enemy/siege/CallForHelp.h"
#include "game/enemy/siege/MonsterProduction.h"
#include "game/enemy/siege/StrikeRaids.h"

// What no level asks for yet. The commander of these tests stands beside the battle's own.
using DormantMovesTest = EnemyTest;

TEST_F(DormantMovesTest, TheArmyOfTheProfileComesKindByKind)
{
    // Each entry is the number for one kind. The -1 brings nobody, so AttackNum gives 1 + 2 + 4 =
    // 7. The old profile is kept and put back before the checks, as it outlives this test.
    const auto before = std::exchange(PlayerDate::mCreateArmyCountDate, {1, 2, -1, 4});
    ModeLogicBase& battle = Level(11);
    battle.armyMaker.PlayShow();
    PlayerDate::mCreateArmyCountDate = before;
    EXPECT_EQ(battle.player.CountOf(ArmyType::eArmyMill_5), 1);
    EXPECT_EQ(battle.player.CountOf(ArmyType::eArmySword_1), 2);
    EXPECT_EQ(battle.player.CountOf(ArmyType::eArmyMaster_3), 4);
    EXPECT_EQ(battle.player.AttackNum(), 7);
    // Comparing the whole list checks two things at once: there is just one fighter of double
    // size, and he is a mage.
    std::vector<ArmyType> giants;
    for (const auto& fighter : battle.player.fighters)
        if (fighter->GetObj().scale() == vec3(2))
            giants.push_back(fighter->type);
    EXPECT_EQ(giants, std::vector{ArmyType::eArmyMaster_3});
}

TEST_F(DormantMovesTest, ARaidAtTheHeadquartersIsOverWhenAllOfItHaveFallen)
{
    ModeLogicBase& battle = Level(13);
    EnemyAttacked director(battle);
    StrikeRaids raids(director);
    raids.LaunchAttackTower();
    EXPECT_GE(std::ranges::count_if(battle.enemy.fighters, &Fighter::Is_tuxi), 2);
    raids.Run();
    EXPECT_FALSE(enemy.isRaidOver);
    // The raiders vanish without a fight. Their end is only announced by the next Run of the
    // raids.
    battle.enemy.Dismiss();
    raids.Run();
    EXPECT_TRUE(enemy.isRaidOver);
}

TEST_F(DormantMovesTest, ACrowdCanBeCalledBackForAMoment)
{
    ModeLogicBase& battle = Level(16);
    EnemyAttacked director(battle);
    director.StartGame();
    battle.clock.Run(60);
    director.TimeCallMethond(0);
    // The crowd is called back after 2 seconds and attacks again after 7. The steps below add up
    // to 1.9, 2.1, 6.9 and 7.1 seconds, just before and after each change. The call with 0 must
    // not bring it forward.
    director.DelaySecEvent(2);
    director.DelaySecEvent(0);
    for (const auto& [seconds, attacks] :
         {std::pair{1.9f, true}, {0.2f, false}, {4.8f, false}, {0.2f, true}}) {
        battle.clock.Run(seconds);
        EXPECT_EQ(battle.enemy.IsAttacking(), attacks) << battle.clock.now;
    }
}

TEST_F(DormantMovesTest, ALargeAttackMayGetNobodyAfterIt)
{
    ModeLogicBase& battle = Level(11);
    battle.clock.Run(3);
    for (int i = 0; i < 40; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    std::map<ArmyStateType, int> purchases;
    for (const ArmyStateType stance : {ArmyStateType::eAttack, ArmyStateType::eGuard})
        for (int i = 0; i < 100; ++i) {
            battle.enemy.armyStateType = stance;
            // Filled up again each time, so that anything below 1000 afterwards means a purchase.
            battle.enemy.gold = 1000;
            MonsterProduction production(battle);
            production.GetAllTimeAttack();
            production.Run(0);
            purchases[stance] += battle.enemy.gold < 1000;
        }
    // Half of 100 tries with a standard deviation of 5, so the tolerance is three times that. On
    // guard the enemy has to buy each time.
    EXPECT_NEAR(purchases[ArmyStateType::eAttack], 50, 15);
    EXPECT_EQ(purchases[ArmyStateType::eGuard], 100);
}

TEST_F(DormantMovesTest, CallsBringOnlyKindsThatTheLevelKnows)
{
    const struct
    {
        ArmyType (*draw)(int level);
        int level;
        // For the first three kinds, in the order of their values. A level that does not know a
        // kind yet has to draw it in 0 percent of the calls.
        std::array<int, 3> percent;
    } cases[] = {{CallForHelp::GetCallMonsterType, 5, {61, 20, 19}},
                 {CallForHelp::GetCallMonsterType, 4, {80, 20, 0}},
                 {CallForHelp::GetCallMonsterType, 2, {100, 0, 0}},
                 {CallForHelp::GetCallArmyType, 5, {51, 25, 24}}};
    for (const auto& [draw, level, percent] : cases) {
        std::array<int, 3> drawn{};
        for (int i = 0; i < 10'000; ++i)
            ++drawn[size_t(draw(level))];
        // Of 10,000 draws, 6100 make 61 percent.
        for (size_t kind = 0; kind < drawn.size(); ++kind)
            EXPECT_NEAR(drawn[kind] / 100.0, percent[kind], 1.5) << level;
    }
}

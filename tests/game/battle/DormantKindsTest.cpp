/*
 * Puts a boss with a sword and a bomber on the enemy's side by hand and checks how they fight.
 * Bring makes them, dummies are set at chosen distances along z, and Until waits for the wound or
 * death that a move should bring.
 */
#include "tests/game/battle/ArenaTest.h"

#include "game/army/kinds/FighterType.h"

class DormantKindsTest : public ArenaTest
{
protected:
    // The strength is that of a monster of the kind asStrongAs. Only the body is replaced in it
    // before Make gets it together with the type.
    Fighter& Bring(ArmyType type, const char* body, ArmyType asStrongAs, float z)
    {
        Newcomer newcomer = battle().Terms().Monster(asStrongAs);
        newcomer.body = body;
        return battle().monterMaker.Make(type, newcomer, {0, 0, z});
    }
};

TEST_F(DormantKindsTest, TheBossWithASwordHasABarAndKillsWhomHeRunsDown)
{
    Attack(battle().enemy);
    Fighter& boss = Bring(ArmyType::eArmyBoss_juying_10, "monster_01_juying_boss", sword, 45);
    Fighter& foe = Dummy(Troop(shooter, 44.2f));
    Run(0.2f);
    boss.Blood(10, nullptr);
    EXPECT_FLOAT_EQ(enemy.bossBar, boss.Hp);
    ASSERT_TRUE(Until(3, [&] { return foe.Hp < foe.MaxHp; }));
    EXPECT_GT(foe.Hp, 0);

    const float health = foe.Hp;
    Put(&foe, boss.GetPos().z - 0.8f);
    boss.GetPlayType().OrderSpecial();
    ASSERT_TRUE(Until(4, [&] { return !boss.GetPlayType().Is_Special(); }));
    EXPECT_LT(foe.Hp, health);

    // Out of the way of the special move, the foe now has to die from the crash alone.
    Put(&foe, 42);
    boss.stateType = PlayStateType::crash;
    EXPECT_TRUE(Until(2, [&] { return foe.Hp <= 0; }));
}

TEST_F(DormantKindsTest, TheEnemysBomberThrowsOnAttackAndHurtsBothSidesInTheEnd)
{
    // A Handle, because the bomber is gone in the end and the test waits for it to become empty.
    const Handle<Fighter> bomber = &Bring(ArmyType::eArmyBoss_ZhaDanRen_9, "monter_zhadanren", shooter, 55);
    const float attack = bomber->strength.attack;
    Fighter& foe = Dummy(Troop(shooter, 51));
    // Without an order to attack, the bomber must stay at 55 and spare the foe four units away.
    Run(3);
    EXPECT_FALSE(bomber->IsBoss());
    EXPECT_EQ(bomber->MaxHp, 2 * bomber->Base().hp);
    EXPECT_EQ(bomber->GetPos().z, 55);
    EXPECT_EQ(foe.Hp, foe.MaxHp);

    Attack(battle().enemy);
    ASSERT_TRUE(Until(3, [&] { return foe.Hp < foe.MaxHp; }));
    EXPECT_NEAR(foe.MaxHp - foe.Hp, attack, 0.1f);

    const Fighter& near = Dummy(Troop(shooter, 53.5f));
    Fighter& ally = Dummy(Monster(sword, 59));
    // Despite this the ally has to lose the full attack value when the bomber dies.
    ally.Shield(1e6f);
    bomber->Hp = 0;
    ASSERT_TRUE(Until(2, [&] { return !bomber; }));
    EXPECT_NEAR(near.MaxHp - near.Hp, attack, 0.1f);
    EXPECT_NEAR(ally.MaxHp - ally.Hp, attack, 0.1f);
    EXPECT_NEAR(foe.MaxHp - foe.Hp, attack, 0.1f);
}

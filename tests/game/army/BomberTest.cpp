/*
 * Drives the bomber through three short battles: one foe to throw at, a run that has gone far
 * enough, and an enemy who stops attacking. The fixture takes away the player's towers, each test
 * steps time with Run, and health, places and handles then tell what happened.
 */
#include "tests/game/battle/BattleTest.h"

#include "game/army/buildings/JianTaBase.h"

class BomberTest : public BattleTest
{
protected:
    void SetUp() override
    {
        BattleTest::SetUp();
        // Nobody else hurts anybody.
        battle().player.towers.clear();
    }
    ModeLogicBase& battle() { return *manager.mCurMode(); }

    Fighter& Monster(float z)
    {
        Fighter& monster = *battle().monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
        monster.strength.moveSpeed = 0;
        monster.GetObj().setWorldPosition({0, 0, z});
        return monster;
    }
};

TEST_F(BomberTest, ThrowsBombsAtWhomHeMeetsAndIsNeverHurt)
{
    Fighter& monster = Monster(20);
    Fighter& bomber = *battle().armyMaker.CreateZhaDanRen();
    bomber.Blood(1e6f, nullptr);
    for (int i = 0; i < 50 && monster.Hp == monster.MaxHp; ++i)
        Run(0.1f);
    // The loop ends at the first loss of health, so this is the work of a single bomb: a fifth of
    // full health.
    EXPECT_FLOAT_EQ(monster.Hp, monster.MaxHp * 0.8f);
    EXPECT_GT(distance(bomber.GetPos(), monster.GetPos()), 2);
}

TEST_F(BomberTest, GoesOffHimselfWhenHeHasRunFarEnough)
{
    // He is gone by the end, so he is held by a handle, which then turns false.
    const Handle<Fighter> bomber = battle().armyMaker.CreateZhaDanRen();
    bomber->GetObj().setWorldPosition({0, 0, 33});
    bomber->strength.rayDistans = 0;
    // This one starts 3.5 from the bomber and the other 7, so the blast has to end between them.
    const Fighter& near = Monster(36.5f);
    const Fighter& far = Monster(40);
    for (int i = 0; i < 30 && bomber; ++i)
        Run(0.1f);
    EXPECT_FALSE(bomber);
    EXPECT_EQ(near.Hp, near.MaxHp / 2);
    EXPECT_EQ(far.Hp, far.MaxHp);
}

TEST_F(BomberTest, IsCalledBackOnceTheFoeRetreats)
{
    const Handle<Fighter> bomber = battle().armyMaker.CreateZhaDanRen();
    bomber->strength.moveSpeed = 3;
    battle().ChangeArmyState(battle().enemy, ArmyStateType::eAttack);
    Run(1);
    battle().ChangeArmyState(battle().enemy, ArmyStateType::eGuard);
    Run(1.5f);
    EXPECT_GT(bomber->GetPos().z, 15);
    Run(6);
    EXPECT_FALSE(bomber);
}

/*
 * Plays a battle in which a miner meets a fighter put at z 38 and expects him to stay below z 16,
 * sitting for part of the time. Once that foe is moved to z 60, he has to go out again and bring
 * in gold.
 */
#include "tests/game/battle/BattleTest.h"

#include "game/army/buildings/FieldBase.h"

class MinerTest : public BattleTest
{
protected:
    ModeLogicBase& battle() { return *manager.mCurMode(); }
    Army& player() { return battle().player; }
};

TEST_F(MinerTest, HidesFromFoesUntilTheyAreGone)
{
    Run(12);
    Fighter& miner = *player().fighters.at(0);
    ASSERT_EQ(miner.type, ArmyType::eArmyMill_4);
    Fighter& monster = *battle().monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
    monster.strength.moveSpeed = 0;
    monster.GetObj().setWorldPosition({0, 0, 38});
    miner.Blood(miner.MaxHp * 0.6f, nullptr);
    // Whoever else comes by.
    miner.Is_wudi = true;

    Run(5);
    // Counts looks, not seconds: there are 100 looks, 0.1 apart, and more than 30 must find him
    // sitting.
    int resting = 0;
    for (int i = 0; i < 100; ++i) {
        Run(0.1f);
        resting += miner.stateType == PlayStateType::sit;
        EXPECT_LT(miner.GetPos().z, 16);
    }
    EXPECT_GT(resting, 30);

    monster.GetObj().setWorldPosition({0, 0, 60});
    const int gold = player().gold;
    Run(20);
    EXPECT_GT(miner.GetPos().z, 16);
    EXPECT_GT(player().gold, gold + 100);
}

/*
 * Leaves the miners to their work and watches how their load grows, how their fences rise and how
 * they hide from a foe. The first two tests gather the values seen at each tick in a set, because
 * it matters how many different ones there were and not how long each lasted.
 */
#include "tests/game/battle/BattleTest.h"

#include <set>

#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/kinds/MillType.h"

class MinerTest : public BattleTest
{
protected:
    ModeLogicBase& battle() { return *manager.mCurMode(); }
    Army& player() { return battle().player; }
};

TEST_F(MinerTest, FillsHisLoadWithFourSwingsOnBothSides)
{
    Run(2);
    for (Army* army : {&battle().enemy, &player()}) {
        // The first one has fences to raise.
        const auto miner = army->fighters.at(1);
        // The cast to a reference throws if he is no miner, so a wrong pick cannot pass unnoticed.
        const auto& kind = dynamic_cast<MillType&>(miner->GetPlayType());
        std::set<int> loads;
        for (int tick = 0; tick < 15 * 60; ++tick) {
            engine::step();
            loads.insert(kind.Load());
        }
        // An empty load is no swing, and what remains is one value for each of the four.
        loads.erase(0);
        EXPECT_EQ(loads.size(), 4u);
    }
}

TEST_F(MinerTest, RaisesOneFenceWithEachBlow)
{
    std::set<long> standing;
    for (int tick = 0; tick < 20 * 60; ++tick) {
        engine::step();
        standing.insert(std::ranges::count_if(player().fences, [](auto& fence) { return fence->IsAlive(); }));
    }
    // With three fences the counts 0, 1, 2 and 3 must all be seen. Two raised in the same tick
    // would leave one out.
    EXPECT_EQ(standing.size(), player().fences.size() + 1);
}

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
    miner.Shield(1e6f);

    Run(5);
    int resting = 0;
    for (int i = 0; i < 100; ++i) {
        Run(0.1f);
        resting += miner.stateType == PlayStateType::sit;
        EXPECT_LT(miner.GetPos().z, 16);
    }
    // More than 30 of the 100 samples, so he rests for over three of the ten seconds.
    EXPECT_GT(resting, 30);

    // Out of his way now, so he has to come out and earn again.
    monster.GetObj().setWorldPosition({0, 0, 60});
    const int gold = player().gold;
    Run(20);
    EXPECT_GT(miner.GetPos().z, 16);
    EXPECT_GT(player().gold, gold + 100);
}

/*
 * Checks when a tower shoots, when it can be hurt and when its ground is free again, whom a spell
 * hurts near its target, and what the tower levels give. The first two work on the fixture's
 * battle and raise fences by hand, and the last needs no battle at all.
 */
#include "tests/game/battle/BattleTest.h"

#include "engine/field/Ground.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/hits/SkillMessage.h"
#include "game/data/troops/JianTaLevel.h"

class BuildingTest : public BattleTest
{
protected:
    ModeLogicBase& battle() { return *manager.mCurMode(); }
    Army& player() { return battle().player; }
    Fighter& Monster(vec3 place)
    {
        Fighter& monster = *battle().monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
        monster.strength.moveSpeed = 0;
        monster.GetObj().setWorldPosition(place);
        return monster;
    }
};

TEST_F(BuildingTest, ATowerShootsAtOnceAndCanBeTornDownOnceItRose)
{
    JianTaBase& tower = *player().towers.at(0);
    Fighter& monster = Monster({2, 0, 34});
    monster.Hp = monster.MaxHp = 1e6f;
    Run(5);
    EXPECT_LT(monster.Hp, monster.MaxHp);
    // The tower has shot already but does not count as alive yet, so even a huge blow leaves its
    // health full.
    EXPECT_FALSE(tower.IsAlive());
    tower.Blood(1e6f, nullptr);
    EXPECT_EQ(tower.Hp, tower.MaxHp);

    player().fences.at(0)->Raise();
    player().fences.at(0)->Blood(1, nullptr);
    Run(0.1f);
    EXPECT_TRUE(tower.IsAlive());
    const vec2 place(tower.GetPos().x, tower.GetPos().z);
    // A tower that has risen blocks its place, and must give it back once it is torn down.
    EXPECT_FALSE(Ground::get().isFree(place));
    tower.Blood(1e6f, nullptr);
    Run(2);
    EXPECT_TRUE(Ground::get().isFree(place)) << "nobody runs into a tower that is gone";
}

TEST_F(BuildingTest, ASpellHurtsWhatItWasCastAt)
{
    battle().ChangeArmyState(player(), ArmyStateType::eGuard);
    for (const auto& fence : player().fences)
        fence->Raise();
    const auto shaman = battle().monterMaker.MoterCreateArmy(ArmyType::eArmyMaster_3)->shared_from_this();
    shaman->strength.attack = 10;
    const ResistBase& fence = *player().fences.at(1);
    const ResistBase& beside = *player().fences.at(0);
    const JianTaBase& tower = *player().towers.at(1);
    Fighter& warrior = *battle().armyMaker.CreateArmy(ArmyType::eArmySword_1);
    warrior.strength.moveSpeed = 0;
    warrior.GetObj().setWorldPosition(fence.GetPos() + vec3(0, 0, -0.9f));
    // Makes sure that the tower stands close to the target, or its full health below would prove
    // little.
    ASSERT_LT(tower.DistanceTo(fence), 1.3f);

    SkillMessage::Cast("effskillmonster_0", *player().fences.at(1), shaman);
    Run(0.5f);
    // An attack of 10 costs the target 11, and the fence beside it just as much.
    EXPECT_FLOAT_EQ(fence.MaxHp - fence.Hp, 11);
    EXPECT_FLOAT_EQ(beside.MaxHp - beside.Hp, 11);
    EXPECT_EQ(tower.Hp, tower.MaxHp);
    EXPECT_EQ(warrior.Hp, warrior.MaxHp);
}

TEST(JianTaLevel, GrowsWithItsLevel)
{
    EXPECT_EQ(JianTaLevel::Play(1).hp, 1000);
    // This fits 300 for each level after the first: 1000 + 23 * 300 = 7900.
    EXPECT_EQ(JianTaLevel::Play(24).hp, 7900);
    EXPECT_EQ(JianTaLevel::Play(25).attack, 655);
    EXPECT_EQ(JianTaLevel::Monter(2).hp, 1060);
    EXPECT_EQ(JianTaLevel::Monter(20).attack, 440);
}

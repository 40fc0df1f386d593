/*
 * Checks the quick mode's rules for headquarters, giants and bombers in an arena battle.
 * QuickLevel is a normal level that hands out QuickRules as its rules, and SetUp puts it in the
 * place of the usual battle. The tests then call the rules directly or let the battle run and look
 * at where the fighters stand.
 */
#include "game/modes/dormant/QuickRules.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/modes/makeBattle.h"
#include "game/modes/normal/ModeLogic_1.h"
#include "tests/game/battle/ArenaTest.h"

namespace {

class QuickLevel : public ModeLogic_1
{
public:
    using ModeLogic_1::ModeLogic_1;
    BattleRules& Rules() override { return quick; }

    QuickRules quick{*this};
};

} // namespace

// The arena, by the quick mode's rules.
class QuickRulesTest : public ArenaTest
{
protected:
    void SetUp() override
    {
        ArenaTest::SetUp();
        // This factory is connected just while Clear sets up the arena anew. Afterwards makeBattle
        // is put back, so that battles of later tests are the usual ones. StartGame comes last, as
        // it needs the new battle's rules.
        ModeLogicManager::Connect([](ModeType, BattleView& view) -> std::unique_ptr<ModeLogicBase> {
            return std::make_unique<QuickLevel>(view);
        });
        Clear();
        ModeLogicManager::Connect(makeBattle);
        rules().StartGame();
    }
    // The cast holds as long as the current battle is the QuickLevel that SetUp had made.
    QuickRules& rules() { return static_cast<QuickLevel&>(battle()).quick; }
};

TEST_F(QuickRulesTest, AnyTenHitsBringAHeadquartersDown)
{
    for (const Army* army : {&battle().player, &battle().enemy}) {
        // Nine hits of a million each leave exactly 1, so it is their number that counts, not
        // their force.
        for (int hit = 0; hit < 9; ++hit)
            army->headquarters->Blood(1e6f, nullptr);
        EXPECT_EQ(army->headquarters->Hp, 1);
    }
    battle().enemy.headquarters->Blood(0.1f, nullptr);
    EXPECT_FALSE(battle().IsEnd);
}

TEST_F(QuickRulesTest, GiantsStandBeforeTheirArmies)
{
    const Fighter& common = Troop(sword, 20);
    const Fighter& giant = rules().CreateDaTou(sword);
    const Fighter& monster = rules().CreateMonterDatou(sword);
    EXPECT_FLOAT_EQ(giant.MaxHp, 2.5f * common.MaxHp);
    EXPECT_FLOAT_EQ(giant.strength.attack, 2 * common.strength.attack);
    EXPECT_EQ(CountOf("play_sword2"), 1);
    EXPECT_EQ(monster.GetObj().scale(), vec3(2));
    Run(12);
    // The armies face each other along z, so two steps before the guard line is plus for the
    // player and minus for the enemy.
    EXPECT_NEAR(giant.GetPos().z, battle().player.side.guard + 2, 0.5f);
    EXPECT_NEAR(monster.GetPos().z, battle().enemy.side.guard - 2, 0.5f);
}

TEST_F(QuickRulesTest, BombersGuardStandAndAttackAsTheyAreTold)
{
    // A handle, since the bomber may be gone by the end of the test, which the last condition
    // allows for.
    const Handle<Fighter> bomber = battle().armyMaker.CreateZhaDanRen();
    Run(8);
    ASSERT_TRUE(bomber);
    const float place = bomber->mEndPos().z;
    EXPECT_NEAR(bomber->GetPos().z, place, 0.5f);

    // One step beyond his reach the foe stays unharmed; at three steps from the bomber's place he
    // is hit.
    Fighter& foe = Dummy(Monster(sword, place + bomber->strength.attackRang + 1));
    EXPECT_FALSE(Until(2, [&] { return foe.Hp < foe.MaxHp; }));
    Put(&foe, place + 3);
    EXPECT_TRUE(Until(3, [&] { return foe.Hp < foe.MaxHp; }));
    battle().enemy.Dismiss();

    battle().ChangeArmyState(battle().player, ArmyStateType::eBack);
    Put(bomber.get(), 10);
    Run(1);
    EXPECT_NEAR(bomber->GetPos().z, 10, 0.2f);
    Attack(battle().player);
    EXPECT_TRUE(Until(10, [&] { return !bomber || bomber->GetPos().z > place + 3; }));
}

/*
 * Checks that a battle can be repeated exactly from its seed and that a special shot of an archer
 * spends its arrows one by one. Clash sets up the large battle for the first, the second places
 * three fighters by hand.
 */
#include "tests/game/battle/BattleTest.h"

#include "game/battle/battleState.h"
#include "game/data/PlayerDate.h"

class FighterTest : public BattleTest
{
protected:
    // Two armies of everybody, who run into each other.
    ModeLogicBase& Clash()
    {
        manager.StartGame(ModeType::nomalType);
        ModeLogicBase& battle = *manager.mCurMode();
        // With i % 3 the 21 turns give seven fighters of each of three kinds to both sides.
        for (int i = 0; i < 21; ++i) {
            battle.armyMaker.CreateArmy(ArmyType(i % 3));
            battle.monterMaker.MoterCreateArmy(ArmyType(i % 3));
        }
        battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
        battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
        return battle;
    }
};

TEST_F(FighterTest, TheSameSeedGivesTheSameBattle)
{
    std::vector<GameState::Json> first;
    for (const bool isSecond : {false, true}) {
        if (isSecond) {
            // The fixture is taken down and set up again by hand, so that nothing of the first
            // battle is left. Level, upgrades and seed are then set anew for either round.
            BattleTest::TearDown();
            BattleTest::SetUp();
        }
        PlayerDate::mPlayLevel = 5;
        ArmyLevels::itemMaxLevelAry = {5, 5, 5, 5};
        Random::game().seed(7);
        Clash();
        for (size_t second = 0; second < 40; ++second) {
            Run(1);
            // The first round writes down 40 states, one per second, and the second has to match
            // them in turn. It stops at the first difference, as all later ones would follow from
            // it.
            if (!isSecond)
                first.push_back(battleState());
            else
                ASSERT_EQ(battleState(), first[second]) << "after " << second << " s";
        }
    }
    // Two equal battles would prove little if hardly anybody had fallen in them.
    EXPECT_GT(manager.mCurMode()->monterDeadNum, 10);
}

TEST_F(FighterTest, EachArrowOfAVolleyHitsOne)
{
    ModeLogicBase& battle = *manager.mCurMode();
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    Fighter& archer = *battle.armyMaker.CreateArmy(ArmyType::eArmyShooter_2);
    archer.GetObj().setWorldPosition({0, 0, 45});
    std::vector<Fighter*> foes;
    for (int i = 0; i < 2; ++i) {
        foes.push_back(battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4));
        // The foes stand still in one line, 3 and 4 units from the archer, so the nearer one has
        // to stop what would otherwise reach the other.
        foes[size_t(i)]->strength.moveSpeed = 0;
        foes[size_t(i)]->GetObj().setWorldPosition({0, 0, 48 + float(i)});
    }
    archer.Is_Special = true;
    Run(1.2f);
    EXPECT_LT(foes[0]->Hp, foes[0]->MaxHp);
    EXPECT_EQ(foes[1]->Hp, foes[1]->MaxHp);
    EXPECT_FALSE(archer.Is_Special);
}

/*
 * Plays the first level through to victory, to defeat with a second chance, and across a pause.
 * The fixture has already started the battle; Run() passes time, and Fight() passes it until the
 * screen has noted a result or the limit is reached. What the battle holds is then compared before
 * and after.
 */
#include "tests/game/battle/BattleTest.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/battle/battleState.h"

TEST_F(BattleTest, AnArmyThatAttacksWinsTheFirstLevel)
{
    ModeLogicBase& battle = *manager.mCurMode();
    for (int i = 0; i < 12; ++i)
        battle.armyMaker.CreateArmy(ArmyType::eArmySword_1);
    Run(15);
    EXPECT_GT(battle.player.gold, 1500);
    EXPECT_TRUE(battle.player.fences[0]->IsAlive());

    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    Fight(120);
    EXPECT_EQ(screen.hasWon, true);
    manager.EndGame();
    EXPECT_FALSE(manager.isGaming());
    // The battle can still be looked at after its end, but its army has been sent away.
    EXPECT_TRUE(battle.player.fighters.empty());
}

TEST_F(BattleTest, WhoOnlyWatchesLosesAndCanFightOn)
{
    ModeLogicBase& battle = *manager.mCurMode();
    Fight(180);
    ASSERT_EQ(screen.hasWon, false) << battleState();
    // The game is held while the player decides, and ReliveGame() then carries on with the same
    // battle.
    manager.PauseGame(ModeLogicManager::Pause::Relive);
    Run(1);
    manager.ReliveGame();

    const float health = battle.player.headquarters->Hp;
    EXPECT_EQ(health, battle.player.headquarters->MaxHp);
    battle.player.headquarters->Blood(100, nullptr);
    // After the relive the headquarters cannot be hurt for a while; 11 seconds later the same blow
    // counts.
    EXPECT_EQ(battle.player.headquarters->Hp, health);
    Run(11);
    battle.player.headquarters->Blood(100, nullptr);
    EXPECT_LT(battle.player.headquarters->Hp, health);
    EXPECT_NE(battle.armyMaker.CreateArmy(ArmyType::eArmySword_1), nullptr);
}

TEST_F(BattleTest, APausedBattleStandsStillForAsLongAsAnybodyHoldsIt)
{
    ModeLogicBase& battle = *manager.mCurMode();
    Run(3);
    manager.PauseGame(ModeLogicManager::Pause::Player);
    manager.PauseGame(ModeLogicManager::Pause::ExitDialog);
    const float now = battle.clock.now;
    const vec3 place = battle.player.fighters.at(0)->GetPos();
    Run(2);
    // Two hold the pause, so letting go of one must change nothing, neither the clock nor
    // anybody's place.
    manager.ResumeGame(ModeLogicManager::Pause::ExitDialog);
    Run(2);
    EXPECT_EQ(battle.clock.now, now);
    EXPECT_EQ(battle.player.fighters[0]->GetPos(), place);

    manager.ResumeGame(ModeLogicManager::Pause::Player);
    Run(1);
    EXPECT_GT(battle.clock.now, now);
    EXPECT_NE(battle.player.fighters[0]->GetPos(), place);
}

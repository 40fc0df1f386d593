/*
 * Checks how fighters behave in whole battles and in small scenes: that a seed repeats a battle,
 * that nobody gets stuck, and how they hold a front, flee, get up again and share out foes. The
 * big battles come from Clash, which fills both sides and sends them at each other. The small ones
 * set places, health and speed by hand. Battles move on through Run, so two checks with no Run
 * between them show what an order does at once.
 */
#include "tests/game/battle/BattleTest.h"

#include "engine/anim/Animator.h"
#include "game/army/kinds/FighterType.h"
#include "game/battle/battleState.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyManager.h"

class FighterTest : public BattleTest
{
protected:
    // Two armies of everybody, who run into each other.
    ModeLogicBase& Clash()
    {
        manager.StartGame(ModeType::nomalType);
        // Fetched after StartGame, so that the armies are filled in the battle just started.
        ModeLogicBase& battle = *manager.mCurMode();
        for (int i = 0; i < 21; ++i) {
            // The remainder runs through 0, 1 and 2, so 21 rounds give each side seven of each of
            // the three types.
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
            // The second pass starts from a fresh battle, and level, item levels and seed are set
            // once more after that.
            BattleTest::TearDown();
            BattleTest::SetUp();
        }
        PlayerDate::mPlayLevel = 5;
        ArmyLevels::itemMaxLevelAry = {5, 5, 5, 5};
        // Seeded right before the armies are made, so both passes draw the same numbers from here
        // on.
        Random::game().seed(7);
        Clash();
        for (size_t second = 0; second < 40; ++second) {
            Run(1);
            // The first pass keeps a snapshot for each of the 40 seconds and the second compares
            // with them, so a failure names the first second that differs.
            if (!isSecond)
                first.push_back(battleState());
            else
                ASSERT_EQ(battleState(), first[second]) << "after " << second << " s";
        }
    }
    // Without enough dead, two idle battles could be equal too.
    EXPECT_GT(manager.mCurMode()->monterDeadNum, 10);
}

TEST_F(FighterTest, NobodyRunsOnTheSpotForLong)
{
    const ModeLogicBase& battle = Clash();
    struct Runner
    {
        vec3 place{0};
        int ticks = 0;
        float metres = 0;
    };
    std::map<const Fighter*, Runner> runners;
    int runs = 0, stuck = 0;
    for (int tick = 0; tick < 500; ++tick) {
        Run(0.1f);
        for (const Army* army : {&battle.player, &battle.enemy})
            for (const auto& fighter : army->fighters) {
                Runner& runner = runners[fighter.get()];
                const vec3 place = fighter->GetPos();
                // The exchange hands back the place of the step before and stores the new one.
                const float step = distance(place, std::exchange(runner.place, place));
                // Whoever stops running starts afresh, so only ten running steps in a row make up
                // a run.
                if (fighter->GetAnimator().state() != "Move") {
                    runner.ticks = 0;
                    runner.metres = 0;
                    continue;
                }
                runner.metres += step;
                // Ten steps of 0.1 s are one second of running, and less than 0.3 in that time
                // counts as stuck.
                if (++runner.ticks % 10 == 0) {
                    ++runs;
                    stuck += runner.metres < 0.3f;
                    runner.metres = 0;
                }
            }
    }
    EXPECT_GT(runs, 200);
    // The division drops the rest: of 250 runs fewer than 2 may be stuck, so at most one.
    EXPECT_LT(stuck, runs / 100);
}

TEST_F(FighterTest, WhereNothingCanBeStormedAnArmyHoldsItsFront)
{
    PlayerDate::mPlayLevel = 6;
    manager.StartGame(ModeType::nomalType);
    ModeLogicBase& battle = *manager.mCurMode();
    // Without headquarters on the other side there is nothing to storm, which is what this test is
    // about.
    ASSERT_FALSE(battle.enemy.headquarters);
    const Fighter& warrior = *battle.armyMaker.CreateArmy(ArmyType::eArmySword_1);
    const Handle<const Fighter> alive = &warrior;
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    float farthest = 0;
    for (int second = 0; second < 25 && alive; ++second) {
        // The monsters are put back each second, so that they neither reach the warrior nor draw
        // him off for long.
        for (const auto& monster : std::vector(battle.enemy.fighters))
            monster->GetObj().setWorldPosition({0, 0, 79});
        Run(1);
        // He may fall during the run, so the handle is asked before his place is read.
        farthest = std::max(farthest, alive ? warrior.GetPos().z : 0);
    }
    EXPECT_NEAR(farthest, 63, 0.6f);
}

TEST_F(FighterTest, ArchersAtTheFrontShootAsFarAsTheySee)
{
    PlayerDate::mPlayLevel = 6;
    manager.StartGame(ModeType::nomalType);
    ModeLogicBase& battle = *manager.mCurMode();
    Run(1);
    Fighter& monster = *battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMaster_3);
    monster.Hp = monster.MaxHp = 1e6f;
    monster.strength.attack = 0;
    // Takes the first one away until one is left. The new monster is used further on, so he has to
    // be the last in the list.
    while (battle.enemy.fighters.size() > 1)
        battle.enemy.Remove(*battle.enemy.fighters[0]);
    Fighter& archer = *battle.armyMaker.CreateArmy(ArmyType::eArmyShooter_2);
    archer.GetObj().setWorldPosition({0, 0, 60});
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    for (int tick = 0; tick < 50; ++tick) {
        // Put back at each step, he cannot come closer. An archer who stays below 64 has at least
        // 7 to shoot across.
        monster.GetObj().setWorldPosition({0, 0, 71});
        Run(0.1f);
    }
    EXPECT_LT(monster.Hp, monster.MaxHp);
    EXPECT_LT(archer.GetPos().z, 64);
}

TEST_F(FighterTest, LeadersAreStrongerAndLateComersStrongerStill)
{
    ModeLogicBase& battle = *manager.mCurMode();
    const auto make = [&](const Newcomer& newcomer) -> const Fighter& {
        return battle.monterMaker.Make(ArmyType::eArmySword_1, newcomer, {0, 0, 75});
    };
    const Newcomer ordinary{.body = "monter_sword1", .strength = {.attack = 10, .hp = 100}};
    Newcomer giant = ordinary;
    giant.isBig = true;
    const Fighter& leader = make(giant);
    // A big one has four times the health and three times the attack: 400 from 100 and 30 from 10.
    EXPECT_EQ(leader.Hp, 400);
    EXPECT_EQ(leader.strength.attack, 30);
    battle.enemy.IsAddAttack = true;
    const Fighter& late = make(giant);
    EXPECT_EQ(late.Hp, 400);
    // With the flag set his attack is multiplied by four once more, 30 * 4 = 120, while his health
    // stays at 400. An ordinary one gets 100 * 4 = 400 health, so the two gains in health do not
    // add up.
    EXPECT_EQ(late.strength.attack, 120);
    EXPECT_EQ(make(ordinary).Hp, 400);
}

TEST_F(FighterTest, WhoHasJustComeFallsWithHisHeadquarters)
{
    ModeLogicBase& battle = *manager.mCurMode();
    Run(1);
    battle.armyMaker.CreateArmy(ArmyType::eArmySword_1);
    // No time passes between his coming and the defeat, so he is caught before his first step.
    // From then on nobody can be made, and null comes back.
    battle.Lose(battle.player);
    EXPECT_FALSE(battle.armyMaker.CreateArmy(ArmyType::eArmySword_1));
    Run(2);
    EXPECT_TRUE(battle.player.fighters.empty());
}

TEST_F(FighterTest, SomeRunFromAHopelessAttackUntilTheNextOrder)
{
    PlayerDate::mPlayLevel = 11;
    manager.StartGame(ModeType::nomalType);
    ModeLogicBase& battle = *manager.mCurMode();
    for (int i = 0; i < 12; ++i) {
        // Five stand against twelve, and with so much health on both sides the odds stay hopeless
        // for the whole test.
        if (i < 5)
            battle.armyMaker.CreateArmy(ArmyType::eArmySword_1)->Hp = 1e6f;
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1)->Hp = 1e6f;
    }
    const auto runaways = [&] {
        return std::ranges::count_if(battle.player.fighters,
                                     [](const auto& fighter) { return fighter->IsRunAway(); });
    };
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    Run(9);
    EXPECT_EQ(runaways(), 0);
    Run(7);
    // After 9 s nobody has fled, and after 16 s one or two of the five have.
    EXPECT_GT(runaways(), 0);
    EXPECT_LT(runaways(), 3);
    battle.ChangeArmyState(battle.player, ArmyStateType::eGuard);
    // No time has passed since the order, so it must call them back by itself.
    EXPECT_EQ(runaways(), 0);
}

TEST_F(FighterTest, WhoIsKnockedDownAsHeGetsUpGetsUpOnceMore)
{
    Fighter& warrior = *manager.mCurMode()->armyMaker.CreateArmy(ArmyType::eArmySword_1);
    Run(0.2f);
    for (const Blow blow : {Blow::Push, Blow::Throw}) {
        warrior.Knock({0, 0, -1}, blow);
        Run(0.1f);
        // Goes on in single ticks, so that the second blow lands as soon as he leaves this state.
        while (warrior.stateType == PlayStateType::beatBack)
            Run(1 / 60.0f);
        warrior.Knock({0, 0, -1}, blow);
        Run(0.1f);
        EXPECT_EQ(warrior.stateType, PlayStateType::beatBack);
        Run(1);
        // The second blow must run its course as well and not leave him lying for good.
        EXPECT_NE(warrior.stateType, PlayStateType::beatBack);
    }
}

TEST_F(FighterTest, TheSpearheadLetsFoesComeInBeforeItFallsOnThem)
{
    ModeLogicBase& battle = *manager.mCurMode();
    battle.player.formationType = FormationType::FormationFive;
    for (int i = 0; i < 4; ++i)
        battle.armyMaker.CreateArmy(ArmyType::eArmySword_1);
    Run(10);
    Fighter& monster = *battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
    monster.Hp = monster.strength.attack = 1e6f;
    // Puts the monster at z, gives the troops 0.3 s to choose and tells how many are after him.
    const auto hunters = [&](float z) {
        monster.GetObj().setWorldPosition({0, 0, z});
        Run(0.3f);
        return monster.pursuers;
    };
    EXPECT_EQ(hunters(32), 0);
    EXPECT_EQ(hunters(28), 4);
    // At 32 nobody had gone for him before. Once he has been at 28 they stay after him at the same
    // place, so the limit holds for starting a hunt, not for going on with it.
    EXPECT_EQ(hunters(32), 4);
}

TEST_F(FighterTest, WhoFallsIsAfterNobodyAnyMore)
{
    ModeLogicBase& battle = *manager.mCurMode();
    Fighter& archer = *battle.armyMaker.CreateArmy(ArmyType::eArmyShooter_2);
    Fighter& prey = *battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
    archer.GetObj().setWorldPosition({0, 0, 40});
    prey.GetObj().setWorldPosition({0, 0, 43});
    Run(0.5f);
    EXPECT_EQ(prey.pursuers, 1);
    // His health is taken directly, not by a blow. His place among the pursuers must be freed all
    // the same, since a foe has only so many.
    archer.Hp = 0;
    Run(0.1f);
    EXPECT_EQ(prey.pursuers, 0);
}

TEST_F(FighterTest, NoMoreAreAfterAFoeThanItsTableAllows)
{
    ModeLogicBase& battle = *manager.mCurMode();
    Fighter& prey = *battle.monterMaker.MoterCreateArmy(ArmyType::eArmyMill_4);
    EXPECT_EQ(prey.strength.targetCount, ArmyManager::Instance().GetMonterArmyInfo(3).TargetCount);
    prey.Hp = 1e6f;
    prey.strength.moveSpeed = 0;
    prey.GetObj().setWorldPosition({0, 0, 43});
    for (int i = 0; i < 4; ++i)
        battle.armyMaker.CreateArmy(ArmyType::eArmyShooter_2)->GetObj().setWorldPosition({float(i), 0, 40});
    // Four archers are near, so there is one too many even for three places. Raising the limit in
    // the middle of the fight has to let others in within half a second.
    for (const int room : {1, 3}) {
        prey.strength.targetCount = room;
        Run(0.5f);
        EXPECT_EQ(prey.pursuers, room);
    }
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
        foes[size_t(i)]->strength.moveSpeed = 0;
        // One behind the other, 3 and 4 from the archer, so arrows that flew on through the first
        // would hurt the second.
        foes[size_t(i)]->GetObj().setWorldPosition({0, 0, 48 + float(i)});
    }
    archer.GetPlayType().OrderSpecial();
    Run(1.2f);
    EXPECT_LT(foes[0]->Hp, foes[0]->MaxHp);
    EXPECT_EQ(foes[1]->Hp, foes[1]->MaxHp);
    // The volley uses up the order, and he is back to ordinary shots afterwards.
    EXPECT_FALSE(archer.GetPlayType().Is_Special());
}

/*
 * Plays whole battles against the enemy's commander and checks when he attacks, raids, sends
 * waves, calls for help and replaces his miners. Level() starts a battle, Recruit() and
 * MoterCreateArmy() set the balance of the two armies, and Run() passes the time after which a
 * decision is due. The results are read from the enemy army's flags and from the hints and wave
 * numbers that the view has noted. Many tests check shortly before and shortly after the moment,
 * so their running times belong together and cannot be changed singly.
 */
#include "tests/game/battle/EnemyTest.h"

#include "engine/render/models/ModelView.h"
#include "game/app/host/LocalHost.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/battleState.h"
#include "game/data/TutorialProgress.h"
#include "game/data/levels/LevelIncreNumManager.h"

namespace {

class LevelTest : public EnemyTest, public testing::WithParamInterface<int>
{
};

// An attack, a defence, a wave, elites, raids and the three bosses.
INSTANTIATE_TEST_SUITE_P(Types, LevelTest, testing::Values(2, 4, 6, 8, 9, 10, 20, 30),
                         testing::PrintToStringParamName());

// Brings about a raid in the order the commander needs: the player attacks, one of his fighters
// stands far forward, and the enemy has somebody near him.
class RaidTest : public EnemyTest
{
protected:
    // Until the warning has just come.
    ModeLogicBase& Provoke()
    {
        ModeLogicBase& battle = Level(9);
        battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
        Recruit(1);
        Run(0.5f);
        battle.player.fighters.front()->GetObj().setWorldPosition({0, 0, 62});
        // The enemy gets no money, so monsters that appear later do not come from his purse.
        battle.enemy.gold = -1'000'000;
        battle.monterMaker.Ambush(65);
        Run(1);
        // The commander thinks of it when somebody joins his army.
        battle.monterMaker.Ambush(65);
        // Just long enough for the hint to come, so that callers start at the beginning of the
        // warning.
        Run(0.05f);
        EXPECT_EQ(enemy.hints.count(GameHint::eAttackTowerTips), 1u);
        return battle;
    }
};

} // namespace

TEST_P(LevelTest, IsWonByALargeArmyAndLostByNone)
{
    ModeLogicBase& battle = Level(GetParam());
    // Troops are ten levels above the battle, which makes the victory certain enough to test for.
    ArmyLevels::itemMaxLevelAry.fill(GetParam() + 10);
    for (const ArmyType type : {ArmyType::eArmySword_1, ArmyType::eArmyShooter_2, ArmyType::eArmyMaster_3})
        Recruit(20, type);
    Run(10);
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    for (int seconds = 0; seconds < 200 && !enemy.hasWon; ++seconds)
        Run(1);
    EXPECT_EQ(enemy.hasWon, true) << battleState();

    // The two who never leave their post need the time limit.
    ModeLogicBase& lost = Level(GetParam());
    KillAll(lost.player);
    // Shortens the battle to 20 seconds at most, while an already shorter limit stays.
    if (lost.Terms().HasBoss())
        lost.limitTime = std::min(lost.limitTime, 20.0f);
    for (int seconds = 0; seconds < 300 && !enemy.hasWon; ++seconds)
        Run(1);
    EXPECT_EQ(enemy.hasWon, false) << battleState();
}

TEST_F(EnemyTest, TheFirstRaidsAreSmall)
{
    int raids = 0;
    for (unsigned seed = 1; seed <= 6; ++seed) {
        const ModeLogicBase& battle = Level(3);
        // Seeded after the level has been set up, so that each round draws its own repeatable
        // numbers from here on.
        Random::game().seed(seed);
        for (int i = 0; i < 12; ++i)
            manager.mCurMode()->monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
        // Stops as soon as a raid is on; 30 seconds without one count as none.
        for (int seconds = 0; seconds < 30 && !battle.enemy.IsHarassType; ++seconds)
            Run(1);
        const auto isOut = [](const auto& fighter) { return fighter->IsSaoRao(); };
        const auto size = std::ranges::count_if(battle.enemy.fighters, isOut);
        raids += size > 0;
        // Either nobody goes or five or six do.
        EXPECT_TRUE(size == 0 || size == 5 || size == 6) << size;
    }
    // Among the six seeds there must be rounds with a raid and rounds without, so it is neither
    // certain nor impossible.
    EXPECT_GT(raids, 0);
    EXPECT_LT(raids, 6);
}

TEST_F(EnemyTest, HelpComesOnceAndNotOnEasyLevels)
{
    for (const int level : {15, 17}) {
        const ModeLogicBase& battle = Level(level);
        Recruit(8);
        Run(1);
        GuardTowerBase& headquarters = *battle.enemy.headquarters;
        // A scratch is enough: one percent less calls for help at level 17 and does nothing at 15.
        headquarters.Hp *= 0.99f;
        const int before = battle.enemy.AttackNum();
        Run(0.5f);
        // Only those who came within the half second are counted, by comparing with the number
        // before.
        const int helpers = battle.enemy.AttackNum() - before;
        EXPECT_EQ(helpers >= 6, level == 17) << helpers;
        const float health = headquarters.Hp;
        headquarters.Blood(10, nullptr);
        // While help is on its way the headquarters cannot be hurt.
        EXPECT_EQ(headquarters.Hp == health, level == 17);
        Run(11);
        // The comparison turns level == 17 into 1 or 0, so this also fails if the hint comes
        // twice.
        EXPECT_EQ(enemy.hints.count(GameHint::eCallHelp), level == 17);
    }
}

TEST_F(EnemyTest, WavesWaitForPlayersWhoAreWeak)
{
    // With a waiting time of 10 s; the second wave has six monsters.
    for (const int defenders : {5, 6}) {
        const ModeLogicBase& battle = Level(14);
        Recruit(defenders);
        Run(5.2f);
        ASSERT_EQ(enemy.wave, 1);
        KillAll(battle.enemy);
        // The dead still count until they are removed, so the pause is timed from when the last
        // one is gone.
        while (battle.enemy.AttackNum() > 0)
            Run(0.1f);
        const float before = battle.clock.now;
        // Gives up after 20 seconds, which would then show as a pause far too long.
        while (enemy.wave == 1 && battle.clock.now < before + 20)
            Run(0.1f);
        const float pause = battle.clock.now - before;
        // Six defenders match the six monsters to come, and the wave starts at once. With five the
        // player is given time to catch up.
        EXPECT_NEAR(pause, defenders == 6 ? 0 : 2.65f, defenders == 6 ? 0.2f : 0.7f);
    }
}

TEST_F(RaidTest, TheFlightHomeAlwaysTakesItsTime)
{
    Provoke();
    // The game runs half as fast again, yet the flight is counted in engine steps, so its length
    // must not shrink with it.
    Clock::get().setScale(1.5f);
    while (!manager.isHeldBy(ModeLogicManager::Pause::Camera))
        engine::step();
    int ticks = 0;
    for (; manager.isHeldBy(ModeLogicManager::Pause::Camera); ++ticks)
        engine::step();
    EXPECT_NEAR(ticks * Clock::tick, 1.689, 0.04);
}

TEST_F(RaidTest, ItsWarningEndsWhenAHeadquartersFalls)
{
    ModeLogicBase& battle = Provoke();
    ASSERT_FALSE(enemy.isRaidOver);
    battle.player.headquarters->Blood(1e9f, nullptr);
    // No step lies between: the fall of the headquarters ends the warning at once.
    EXPECT_TRUE(enemy.isRaidOver);
}

TEST_F(RaidTest, TheWayIsOnlyCutOffWhereTheRaidNeverCame)
{
    for (const bool hasRaidCome : {true, false}) {
        ModeLogicBase& battle = Provoke();
        // Losing during the warning calls the raid off before anybody has come. In the other round
        // the 12 seconds below let it arrive.
        if (!hasRaidCome)
            battle.Lose(battle.player);
        Run(12);
        manager.ReliveGame();
        // Moves the battle on to a set time, so both rounds are judged at the same moment.
        battle.clock.now = 60;
        Recruit(8);
        for (const auto& fighter : battle.player.fighters)
            fighter->Shield(1000);
        battle.monterMaker.Ambush(8)->Shield(1000);
        Run(1);
        // As in Provoke(), another arrival makes the commander think again. He is there before the
        // count is taken, so he is not among the newcomers.
        battle.monterMaker.Ambush(8);
        const int before = battle.monterMaker.monterNum();
        Run(1.6f);
        EXPECT_EQ(enemy.hints.count(GameHint::eAttackBackTips), hasRaidCome ? 0u : 1u);
        // At least four more monsters come to cut off the way, but only in the round without a
        // raid.
        EXPECT_EQ(battle.monterMaker.monterNum() - before >= 4, !hasRaidCome);
    }
}

TEST_F(RaidTest, WaitsWhileThePlayerPauses)
{
    ModeLogicBase& battle = Provoke();
    manager.PauseGame(ModeLogicManager::Pause::Player);
    // The number of fighters must stay the same for five seconds, so the warning does not run out
    // during a pause.
    const size_t before = battle.enemy.fighters.size();
    Run(5);
    EXPECT_EQ(battle.enemy.fighters.size(), before);
    manager.ResumeGame(ModeLogicManager::Pause::Player);

    const auto raiders = [&] {
        return std::ranges::count_if(battle.enemy.fighters, [](const auto& f) { return f->Is_qixi(); });
    };
    Run(4);
    EXPECT_GE(raiders(), 2);
    // The raid counts as over once its raiders are dead, without waiting for anything else.
    KillAll(battle.enemy);
    Run(3);
    EXPECT_TRUE(enemy.isRaidOver);
}

TEST_F(EnemyTest, MinersAreReplacedUpToTheirNumber)
{
    const ModeLogicBase& battle = Level(2);
    Run(22);
    KillAll(battle.enemy);
    Run(4);
    const int first = battle.enemy.CountOf(ArmyType::eArmyMill_4);
    // Replacements come one after another: no more than two after 4 seconds, but at least four
    // after 20.
    EXPECT_LE(first, 2);
    Run(16);
    const int all = battle.enemy.CountOf(ArmyType::eArmyMill_4);
    EXPECT_GE(all, 4);
    EXPECT_LE(all, 6);
}

TEST_F(EnemyTest, OffensivesEndWhenTheyFailAndComeAgain)
{
    ModeLogicBase& battle = Level(11);
    // Nobody falls, and nobody joins them.
    battle.enemy.gold = -1'000'000;
    Recruit(12);
    for (int i = 0; i < 14; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    Run(21);
    // Done after the armies have formed, so that those who are there cannot fall and the outcome
    // depends on the enemy's numbers only.
    for (const auto& fighter : battle.player.fighters)
        fighter->Hp = fighter->MaxHp = 1e9f;
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
    Run(14);
    EXPECT_TRUE(battle.enemy.IsAttacking());

    // One falls at a time, and 1.5 seconds let him vanish before the next is taken from the front.
    // With two left the offensive is to be given up.
    while (battle.enemy.AttackNum() > 2) {
        battle.enemy.fighters.front()->Hp = 0;
        Run(1.5f);
    }
    Run(0.1f);
    EXPECT_FALSE(battle.enemy.IsAttacking());

    for (int i = 0; i < 14; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    // A raid is as good as an offensive here, as the commander may choose either.
    const auto comes = [&] { return battle.enemy.IsAttacking() || battle.enemy.IsHarassType; };
    for (int seconds = 0; seconds < 40 && !comes(); ++seconds)
        Run(1);
    EXPECT_TRUE(comes());
}

TEST_F(EnemyTest, TheFirstBattleIsAClashOfTwoArmies)
{
    // Set before the level starts, because the step decides how the battle is set up.
    TutorialProgress::Reach(TutorialStep::Watch);
    ModeLogicBase& battle = Level(1);
    Run(8);
    EXPECT_EQ(battle.player.AttackNum(), 33);
    EXPECT_EQ(battle.player.formationType, FormationType::FormationSix);
    EXPECT_EQ(battle.player.CountOf(ArmyType::eArmyMill_4), 0);
    EXPECT_EQ(battle.enemy.AttackNum(), 32);
    // Both armies stand ready, and the enemy holds back until the player moves.
    EXPECT_FALSE(battle.enemy.IsAttacking());

    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    Run(0.1f);
    EXPECT_TRUE(battle.enemy.IsAttacking());
    for (int seconds = 0; seconds < 120 && !enemy.hasWon; ++seconds)
        Run(1);
    EXPECT_EQ(enemy.hasWon, true) << battleState();
}

TEST_F(EnemyTest, AnOffensiveWaitsUntilItHasItsSize)
{
    ModeLogicBase& battle = Level(25);
    battle.enemy.gold = -1'000'000;
    // Read after the level has started, since it depends on the level. The loop below starts at 1
    // and so makes one monster fewer than needed.
    const int size = LevelIncreNumManager::Instance().MonsterGrade + 2;
    // Nobody raids a player who attacks. These never get anywhere.
    battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
    for (int i = 0; i < 3; ++i)
        battle.armyMaker.CreateArmy(ArmyType::eArmySword_1)->strength.moveSpeed = 0;
    for (int i = 1; i < size; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    ASSERT_GT(size, 8);
    // With one monster missing, even 45 seconds bring no attack. The debt keeps the enemy from
    // buying the last one himself.
    Run(45);
    EXPECT_FALSE(battle.enemy.IsAttacking());

    battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    // The one who was missing is the only change, and within 4.2 seconds they set out.
    Run(4.2f);
    EXPECT_TRUE(battle.enemy.IsAttacking());
}

TEST_F(EnemyTest, AfterAnEarlyCallForHelpNoAttackIsAnnounced)
{
    for (const bool isScratched : {false, true}) {
        ModeLogicBase& battle = Level(17);
        Recruit(6);
        Run(5);
        // Takes off 1 if true and 0 if false. That is enough to call for help before the army is
        // large.
        battle.enemy.headquarters->Hp -= isScratched;
        for (int i = 0; i < 40; ++i)
            battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
        Run(22);
        // An attack or raid has to be on in both rounds, or a hint that did not come would prove
        // nothing.
        ASSERT_TRUE(battle.enemy.IsAttacking() || battle.enemy.IsHarassType);
        EXPECT_EQ(enemy.hints.count(GameHint::eSneakAttack), isScratched ? 0u : 1u);
    }
}

TEST_F(EnemyTest, WhoWasAtThePortalIsRemindedInHisNextFight)
{
    ModeLogicBase& battle = Level(14);
    Fighter& scout = *battle.armyMaker.CreateArmy(ArmyType::eArmySword_1);
    scout.Shield(1e6f);
    Run(10.2f);
    // A moment at the portal is enough to be remembered. He is then sent back to his post, so the
    // reminder cannot come from where he stands.
    scout.GetObj().setWorldPosition({0, 0, 61});
    Run(0.05f);
    scout.GetObj().setWorldPosition(scout.mEndPos());
    for (const auto& monster : battle.enemy.fighters)
        if (monster->type != ArmyType::eArmySword_1)
            monster->Hp = 0;
    Run(2);
    // Having been there does not bring the hint by itself; it waits for the next fight.
    EXPECT_EQ(enemy.hints.count(GameHint::eAttackTips), 0u);
    Run(20);
    EXPECT_EQ(enemy.hints.count(GameHint::eAttackTips), 1u);
}

TEST_F(EnemyTest, WhatThePlayerHasMetIsStored)
{
    // Up to level 5 a new kind of monsters is introduced first.
    const std::pair<int, const char*> firsts[] = {{1, "eArmySword"},
                                                  {LevelOf(LevelAttackType::LevelDefemd, 6), "eDefemdLevel"},
                                                  {LevelOf(LevelAttackType::LevelAwave, 6), "eAwaveLevel"},
                                                  {LevelOf(LevelAttackType::LevelBoss), "eBossLevel"},
                                                  {2, "SetPassFps"}};
    EXPECT_FALSE(Settings::get().has("eNomalLevel"));
    for (const auto& [level, key] : firsts) {
        Level(level);
        // Each key is looked at on both sides of its moment: unset after 4 seconds and set after
        // 5, or for level 2 unset after 24.5 and set after 25.5.
        Run(level == 2 ? 24.5f : 4);
        EXPECT_EQ(Settings::get().getInt(key), 0) << key;
        Run(1);
        EXPECT_EQ(Settings::get().getInt(key), 1) << key;
    }
    EXPECT_EQ(Settings::get().getInt("eNomalLevel"), 1);
}

TEST_F(EnemyTest, TheFrameRateIsReportedOnceForAllBattles)
{
    LocalHost& host = LocalHost::Instance();
    // The order of the rows matters: levels 1 and 4 report nothing, level 2 does so the first time
    // and is silent the second.
    for (const auto& [level, reports] : {std::pair{1, 0}, {4, 0}, {2, 1}, {2, 0}}) {
        // Skips to 24 seconds, so the 1.1 below pass the mark at 25. Events from the start of the
        // level are forgotten first.
        Level(level).clock.now = 24;
        host.ForgetEvents();
        Run(1.1f);
        EXPECT_EQ(std::ranges::count(host.Events(), "FPS", &LocalHost::Event::name), reports) << level;
    }
}

TEST_F(EnemyTest, ElitesStandBeforeTheOthers)
{
    const ModeLogicBase& battle = Level(4);
    for (int i = 0; i < 60; ++i)
        manager.mCurMode()->monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    std::set<float> places;
    for (const auto& fighter : battle.enemy.fighters)
        if (fighter->Is_jingying()) {
            EXPECT_EQ(fighter->mEndPos().z, 66);
            // Inserting fails for a place already in the set, so no two elites may share one.
            EXPECT_TRUE(places.insert(fighter->mEndPos().x).second);
            const ModelView& model = fighter->GetObj().get<ModelView>("mode");
            EXPECT_EQ(model.look(), model.model()->look("elite2"))
                << "armed as the others fifteen grades later";
        }
    // Without this the test would pass if not a single elite had appeared.
    EXPECT_FALSE(places.empty());
    EXPECT_LE(places.size(), 3u);
}

TEST_F(EnemyTest, AfterAReliveTheEnemyFallsBackAndComesAgain)
{
    ModeLogicBase& battle = Level(2);
    battle.enemy.gold = -1'000'000;
    Run(1);
    battle.Lose(battle.player);
    Run(12);
    ASSERT_EQ(enemy.hasWon, false);
    // Both are set by hand, so that there is something for the relive to turn round.
    battle.enemy.IsAddAttack = true;
    battle.enemy.armyStateType = ArmyStateType::eAttack;
    manager.ReliveGame();
    EXPECT_FALSE(battle.enemy.IsAddAttack);
    EXPECT_TRUE(battle.player.IsAddAttack);
    // The enemy is still attacking right after the relive and falls back about five seconds later.
    EXPECT_TRUE(battle.enemy.IsAttacking());
    Run(5.1f);
    EXPECT_FALSE(battle.enemy.IsAttacking());
    Run(14);
    // An army that is full would attack at once.
    for (int i = 0; i < 61; ++i)
        battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    // Even a full army waits: 19.6 seconds after the relive it is still holding back, and by 25.6
    // it attacks.
    Run(0.5f);
    EXPECT_FALSE(battle.enemy.IsAttacking());
    Run(6);
    EXPECT_TRUE(battle.enemy.IsAttacking());
}

TEST_F(EnemyTest, LongBattlesGetHarder)
{
    ModeLogicBase& battle = Level(2);
    Run(1);
    const float health = battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1)->Hp;
    battle.enemy.gold = 0;
    battle.clock.now = 299;
    // Carries the clock from 299 to 301, past the 300 at which the enemy gets more gold and
    // sturdier monsters.
    battle.clock.Run(2);
    EXPECT_GE(battle.enemy.gold, 10000);
    // Compared with a monster of the same kind made at the start, so only the time that has passed
    // can explain four times the health.
    EXPECT_FLOAT_EQ(battle.monterMaker.MoterCreateArmy(ArmyType::eArmySword_1)->Hp, 4 * health);
}

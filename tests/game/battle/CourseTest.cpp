/*
 * Plays whole battles through the mode manager and checks how a level starts, pauses, falls,
 * revives and is left again. Levels are started with Begin, time passes with Run, and then the
 * armies, the camera, the speed of the clock and the result on the screen are compared with what
 * is expected. The tests work on the manager, screen and world of the fixture, so the order of
 * starting, running and leaving matters. The opening of a level is checked once per row of a
 * table.
 */
#include "engine/anim/Animator.h"
#include "engine/platform/Screen.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/data/PlayerDate.h"
#include "game/ui/MiddleScrollRect.h"
#include "tests/game/battle/BattleTest.h"

namespace {

class CourseTest : public BattleTest
{
protected:
    // The level number has to be in place before StartGame, and the result of an earlier battle is
    // dropped so that hasWon only tells of this one. The mode is fetched after the start, so
    // callers take a new reference with each Begin.
    ModeLogicBase& Begin(int level)
    {
        PlayerDate::mPlayLevel = level;
        screen.hasWon.reset();
        manager.StartGame(ModeType::nomalType);
        return *manager.mCurMode();
    }

    // An object that does not exist counts as not shown, just like one that is there but inactive.
    static bool IsShown(const char* name)
    {
        const Object* const object = World::get().find("GameModelRoot/" + std::string(name) + "(Clone)");
        return object && object->isActive();
    }

    // Counts the object itself and everything below it, so a leaf gives 1 and a parent of two
    // leaves gives 3.
    static size_t Objects(const Object& below)
    {
        size_t count = 1;
        for (size_t i = 0; i < below.childCount(); ++i)
            count += Objects(below.child(i));
        return count;
    }

    // As the hub finds it.
    void ExpectCleanHall()
    {
        // The mode is still asked for its armies after the battle is over, so it has to stay
        // reachable with both of them emptied.
        EXPECT_FALSE(manager.isGaming());
        EXPECT_TRUE(manager.mCurMode()->player.fighters.empty());
        EXPECT_TRUE(manager.mCurMode()->enemy.fighters.empty());
        EXPECT_TRUE(IsShown("scene0"));
        for (const char* const building :
             {"scene0_tower_army", "scene0_tower_monster", "new_zhalan_army", "heidong"})
            EXPECT_FALSE(IsShown(building)) << building;
        // A fallen headquarters slows the clock, so an exit in the middle of that has to bring the
        // speed back to 1.
        EXPECT_EQ(Clock::get().scale(), 1);
        EXPECT_EQ(CameraAnimatior::Instance()->object().position().z, CameraAnimatior::home);
    }
};

struct Opened
{
    // Becomes the last part of the test's name, where GoogleTest takes only letters, digits and
    // underscores.
    const char* name;
    int level;
    // Null where the enemy has a headquarters, otherwise the one portal that has to be seen
    // instead.
    const char* portal;
    // A range, because levels 6 and 10 may have two or three miners by then. Equal bounds ask for
    // an exact number.
    int leastMiners;
    int mostMiners;
    int enemyMiners;
    // On these levels every kind that is there comes in threes.
    int warriors;
    int archers;
    int mages;
};

class OpeningTest : public CourseTest, public testing::WithParamInterface<Opened>
{
};

INSTANTIATE_TEST_SUITE_P(Levels, OpeningTest,
                         testing::Values(Opened{"First", 1, nullptr, 2, 2, 5, 0, 0, 0},
                                         Opened{"Second", 2, nullptr, 2, 2, 5, 3, 0, 0},
                                         Opened{"Third", 3, nullptr, 2, 2, 5, 3, 3, 0},
                                         Opened{"Elite", 4, nullptr, 2, 2, 5, 3, 3, 0},
                                         Opened{"Defence", 5, "heidong", 2, 2, 0, 3, 3, 3},
                                         Opened{"Wave", 6, "heidong_2", 2, 3, 0, 3, 3, 3},
                                         Opened{"Attack", 8, nullptr, 2, 2, 5, 3, 3, 3},
                                         Opened{"Strike", 9, nullptr, 2, 2, 5, 3, 3, 3},
                                         Opened{"Boss", 10, "heidong", 2, 3, 0, 3, 3, 3},
                                         Opened{"Later", 12, nullptr, 2, 2, 5, 0, 0, 0}),
                         [](const auto& info) { return info.param.name; });

} // namespace

TEST_P(OpeningTest, BringsWhatTheLevelAsksFor)
{
    const Opened& opened = GetParam();
    const ModeLogicBase& battle = Begin(opened.level);
    Run(6);
    const Army& player = battle.player;
    EXPECT_GE(player.CountOf(ArmyType::eArmyMill_4), opened.leastMiners);
    EXPECT_LE(player.CountOf(ArmyType::eArmyMill_4), opened.mostMiners);
    EXPECT_EQ(battle.enemy.CountOf(ArmyType::eArmyMill_4), opened.enemyMiners);
    EXPECT_EQ(player.CountOf(ArmyType::eArmySword_1), opened.warriors);
    EXPECT_EQ(player.CountOf(ArmyType::eArmyShooter_2), opened.archers);
    EXPECT_EQ(player.CountOf(ArmyType::eArmyMaster_3), opened.mages);

    // A level has either an enemy headquarters or a portal, not both and not neither.
    EXPECT_EQ(bool(battle.enemy.headquarters), !opened.portal);
    // Both portals are looked up on each level, so a wrong one that is seen fails as well as a
    // missing one. The null check comes first because a std::string must not be built from null.
    for (const char* const portal : {"heidong", "heidong_2"})
        EXPECT_EQ(IsShown(portal), opened.portal && std::string(opened.portal) == portal) << portal;
}

TEST_F(CourseTest, WhatTheBoxesAndTheHubGaveComesOnce)
{
    // The settings and the flags of the manager are in place before Begin. The first battle uses
    // them up: the same level begun again has 800 gold instead of 8888 and nobody whom AttackNum
    // counts.
    Settings::get().set("SuperBuff", 2);
    Settings::get().set("ArcherBuff", 1);
    manager.IsGoballistic = manager.Is_double_Attack = true;
    const Army& first = Begin(12).player;
    EXPECT_EQ(first.gold, 8888);
    Run(3);
    EXPECT_EQ(first.AttackNum(), 15 + 6 + 5);
    EXPECT_EQ(std::ranges::count_if(first.fighters, [](const auto& fighter) { return fighter->Is_big(); }),
              6);

    const Army& second = Begin(12).player;
    EXPECT_EQ(second.gold, 800);
    Run(3);
    EXPECT_EQ(second.AttackNum(), 0);
}

TEST_F(CourseTest, TheDoubledAttackEndsInTimeEvenInAPause)
{
    // The setting of 2 has to run out during the 2.2 seconds of the pause, so its time must not
    // depend on the battle going on. A swordsman made before with an attack of 20 needs one of 10
    // afterwards.
    Settings::get().set("SetDoubleTime", 2);
    const float doubled = Begin(1).armyMaker.CreateArmy(ArmyType::eArmySword_1)->strength.attack;
    manager.PauseGame(ModeLogicManager::Pause::Player);
    Run(2.2f);
    manager.ResumeGame(ModeLogicManager::Pause::Player);
    EXPECT_EQ(manager.mCurMode()->armyMaker.CreateArmy(ArmyType::eArmySword_1)->strength.attack, doubled / 2);
}

TEST_F(CourseTest, BeginnersSeeWhereTheArmiesMeet)
{
    CameraAnimatior& camera = *CameraAnimatior::Instance();
    camera.GuideCameraMove();
    Run(2);
    EXPECT_GT(camera.object().position().z, 5);
    Run(3);
    EXPECT_NEAR(camera.object().position().z, 22.15f, 0.1f);
}

TEST_F(CourseTest, TheFingerTakesTheCameraAsFarAsTheModeAndTheScreenAllow)
{
    // The third row is one pixel higher than the second, and that alone moves the far limit from
    // 40 to 49.5. In rewardType both limits are the same, so the finger moves nothing.
    const struct
    {
        ModeType mode;
        int height;
        float nearest;
        float farthest;
    } cases[] = {{ModeType::nomalType, 2160, -4.3f, 40},
                 {ModeType::endlessType, 2159, -5, 40},
                 {ModeType::endlessType, 2160, -5, 49.5f},
                 {ModeType::rewardType, 1920, -4.3f, -4.3f}};
    const Object& camera = CameraAnimatior::Instance()->object();
    for (const auto& [mode, height, nearest, farthest] : cases) {
        // The size is set before the mode starts, so that the limits are those of this screen.
        Screen::get().setSize(1080, height);
        manager.StartGame(mode);
        Run(0.1f);
        EXPECT_NEAR(camera.position().z, nearest, 0.01f) << height;
        MiddleScrollRect::Instance()->setPosition(1);
        Run(0.1f);
        EXPECT_NEAR(camera.position().z, farthest, 0.01f) << height;
    }
}

TEST_F(CourseTest, AFallenHeadquartersIsWatchedAndThenTheResultComes)
{
    struct
    {
        bool isPlayer;
        Fall::Cause cause;
        float least;
        float most;
    } const falls[] = {{true, Fall::Cause::Blows, 7, 8.5f},
                       {true, Fall::Cause::Time, 5, 6},
                       {false, Fall::Cause::Blows, 5.5f, 7}};
    // Each fall is looked at twice. At the lower bound there must be no result yet and the clock
    // still runs slowly, at the upper bound the result is there and the speed is back to 1. For
    // the first row that is after 7 and after 8.5 seconds.
    for (const auto& fall : falls) {
        ModeLogicBase& battle = Begin(1);
        Run(3);
        Army& loser = fall.isPlayer ? battle.player : battle.enemy;
        battle.Lose(loser, fall.cause);
        // Only the first fall counts.
        battle.Lose(loser.Foe());
        Run(fall.least);
        // Asks whether there is a result at all, not whether it is a victory.
        EXPECT_FALSE(screen.hasWon);
        EXPECT_TRUE(loser.fighters.empty());
        // It is enough that the headquarters is dead or its model hidden. Only a living one that
        // can still be seen fails.
        EXPECT_FALSE(loser.headquarters->IsAlive() && loser.headquarters->GetObj().get("mode").isActive());
        EXPECT_LT(Clock::get().scale(), 1);
        Run(fall.most - fall.least);
        // Told from the player's side: his own fall gives false, the enemy's true. A result that
        // is still missing equals neither.
        EXPECT_EQ(screen.hasWon, !fall.isPlayer);
        EXPECT_EQ(Clock::get().scale(), 1);
    }
}

TEST_F(CourseTest, AReliveBringsGoldAndHelp)
{
    for (const int level : {1, 10}) {
        ModeLogicBase& battle = Begin(level);
        Run(1);
        // Started before the defeat, so that the relive has a buff to end.
        battle.StartBuff();
        battle.Lose(battle.player);
        Run(12);
        // Only a lost battle can be revived, so the test stops here if the defeat has not come
        // within 12 seconds.
        ASSERT_EQ(screen.hasWon, false);
        const int gold = battle.player.gold;
        manager.ReliveGame();
        EXPECT_FALSE(battle.isBuff());
        // The gold comes on top of what was left: 300 become 8300.
        EXPECT_EQ(battle.player.gold, gold + 8000);
        EXPECT_EQ(battle.player.CountOf(ArmyType::eArmyMill_5), level == 1 ? 5 : 0);
        EXPECT_EQ(battle.player.AttackNum(), 5);
        EXPECT_TRUE(battle.player.headquarters->IsAlive());
        EXPECT_EQ(CameraAnimatior::Instance()->object().position().z, CameraAnimatior::home);
    }
}

TEST_F(CourseTest, EveryWayOutLeadsToACleanHall)
{
    const std::pair<const char*, std::function<void()>> moments[] = {
        {"opening", [] {}},
        {"fight", [] { Run(4); }},
        {"pause", [&] { manager.PauseGame(ModeLogicManager::Pause::Player); }},
        {"flight", [&] { manager.mCurMode()->Lose(manager.mCurMode()->player), Run(0.5f); }},
        {"explosion", [&] { manager.mCurMode()->Lose(manager.mCurMode()->enemy), Run(3); }},
        {"slow motion", [&] { manager.mCurMode()->Lose(manager.mCurMode()->player), Run(5.5f); }},
        {"relive",
         [&] { manager.mCurMode()->Lose(manager.mCurMode()->player), Run(12), manager.ReliveGame(); }},
    };
    for (const auto& [name, reach] : moments) {
        // Names the moment in each failure that ExpectCleanHall reports, as all of them share its
        // checks.
        SCOPED_TRACE(name);
        // Level 5 shows the portal "heidong", so its absence in the hall means something.
        Begin(5);
        reach();
        manager.ExitGame();
        ExpectCleanHall();
        // The hall is checked again two seconds later, in case something begun in the battle still
        // goes on and changes it after the exit.
        Run(2);
        ExpectCleanHall();
    }
}

TEST_F(CourseTest, WhoeverFightsAfterABrokenOffBattleCanMoveAndFall)
{
    Begin(8);
    Run(3);
    // The first battle is left while it is paused and without a ResumeGame. The pause must not
    // reach the animators of those who fight in the next one.
    manager.PauseGame(ModeLogicManager::Pause::Player);
    ModeLogicBase& next = Begin(8);
    Run(3);
    for (const Army* army : {&next.player, &next.enemy})
        for (const auto& fighter : army->fighters)
            EXPECT_TRUE(fighter->GetAnimator().isEnabled());
}

TEST_F(CourseTest, BattlesLeaveNothingBehind)
{
    const auto fight = [&](int count) {
        for (int i = 0; i < count; ++i) {
            // Without elites, of whom each battle wants another number of bodies.
            Begin(8);
            Run(8);
        }
        manager.ExitGame();
        // Gives whatever goes away with a delay the time to do so before the objects are counted.
        Run(1);
        return Objects(World::get().root());
    };
    // Two battles come first and are not measured, so that things made once and then kept do not
    // count as growth. After one more battle sets the measure, six others may add a twentieth at
    // most: 2000 objects may become 2100.
    fight(2);
    const size_t before = fight(1);
    EXPECT_LE(fight(6), before + before / 20);
}

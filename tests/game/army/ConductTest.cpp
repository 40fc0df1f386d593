/*
 * Sets up small scenes at fixed places along the z axis and watches the state, the foe and the
 * health of those in them. Where the moment of an event is open, Until steps the battle and tells
 * whether the condition came true in time, so a false result can be what a test wants. Places and
 * speeds are set by hand, as the outcome often hangs on a distance.
 */
#include "tests/game/battle/ArenaTest.h"

#include "engine/anim/Animator.h"
#include "game/app/host/LocalHost.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/kinds/FighterType.h"

// Whom fighters go for, and what they do about it.
using ConductTest = ArenaTest;

TEST_F(ConductTest, TwoTroopsGoForEachPieceOfAFenceAndARaidForOnlyOne)
{
    for (Army* army : {&battle().player, &battle().enemy})
        for (const auto& fence : army->fences)
            fence->Raise();
    for (int i = 0; i < 15; ++i) {
        Dummy(Troop(sword, 35));
        Dummy(Monster(sword, 55)).SendOnRaid();
    }
    Run(2.2f);
    // Fifteen troops are to be had, yet each enemy fence draws just two, while all fifteen raiders
    // take the same fence.
    for (const auto& fence : battle().enemy.fences)
        EXPECT_EQ(fence->pursuers, 2);
    EXPECT_EQ(battle().player.fences[0]->pursuers, 15);
}

TEST_F(ConductTest, AWarriorAtTheFrontRaisesHisShieldAgainstWhomHeMayNotReach)
{
    Level(5);
    Attack(battle().player);
    Fighter& warrior = Troop(sword, 62);
    Run(1);
    EXPECT_EQ(warrior.stateType, PlayStateType::sit);
    // The foe stands 2.5 beyond the warrior, who has to raise his shield without following him
    // past 63.1.
    Dummy(Monster(ArmyType::eArmyMill_4, 64.5f));
    Run(1);
    EXPECT_EQ(warrior.stateType, PlayStateType::graud);
    EXPECT_LT(warrior.GetPos().z, 63.1f);
}

TEST_F(ConductTest, WavesGetClearOfTheirPortalBeforeTheyShoot)
{
    Level(5).player.fences[0]->Raise();
    Attack(battle().enemy);
    Fighter& monster = Monster(shooter, 79);
    // Without speed he stays at 79 until the other one stands at 74. Given it back, he has to walk
    // to about 76 before he shoots.
    const float speed = std::exchange(monster.strength.moveSpeed, 0.0f);
    Run(2);
    Dummy(Troop(shooter, 74));
    monster.strength.moveSpeed = speed;
    ASSERT_TRUE(Until(3, [&] { return monster.stateType == PlayStateType::attack; }));
    EXPECT_NEAR(monster.GetPos().z, 76, 0.1f);
}

TEST_F(ConductTest, GuardingArchersDoNotShootInStep)
{
    std::vector<const Fighter*> archers;
    for (int i = 0; i < 5; ++i)
        archers.push_back(battle().armyMaker.CreateArmy(shooter, Entrance::InFormation));
    Run(2);
    Dummy(Monster(ArmyType::eArmyMill_4, 24));
    const auto shooting = [&] {
        return std::ranges::count(archers, PlayStateType::attack, &Fighter::stateType);
    };
    ASSERT_TRUE(Until(1, [&] { return shooting() > 0; }));
    // At the first shot some have to be waiting still, and 0.75 s later all five are at it.
    EXPECT_LT(shooting(), 5);
    Run(0.75f);
    EXPECT_EQ(shooting(), 5);
}

TEST_F(ConductTest, ASpecialAttackComesOnceWhateverIsDoneToHim)
{
    Attack(battle().enemy);
    Fighter& monster = Monster(sword, 50);
    Run(0.2f);
    monster.GetPlayType().OrderSpecial();
    // He is thrown at each tick, and for the first 45 his state is overwritten too. Neither may
    // swallow the attack or start it twice.
    for (int tick = 0; tick < 65; ++tick) {
        engine::step();
        monster.Knock({0, 0, 1}, Blow::Throw);
        if (tick < 45)
            monster.stateType = PlayStateType::charge;
    }
    EXPECT_EQ(CountOf("eff_attack6_monster_0"), 1);
    Run(1.3f);
    // Until has to run out here: the effect is gone and must not come back.
    EXPECT_FALSE(Until(3, [] { return CountOf("eff_attack6_monster_0") > 0; }));
    EXPECT_EQ(monster.stateType, PlayStateType::charge);
}

TEST_F(ConductTest, ALeaderShootsAtWallsAsAnybodyDoes)
{
    Attack(battle().enemy);
    const Fighter& leader = Put(battle().monterMaker.CreateLeader(shooter, {0, 0, 60}), 19);
    const GuardTowerBase& headquarters = *battle().player.headquarters;
    ASSERT_TRUE(Until(4, [&] { return headquarters.Hp < headquarters.MaxHp; }));
    Run(0.1f);
    // Just one shot has landed, for the loop above stopped at the first loss of health.
    EXPECT_FLOAT_EQ(headquarters.MaxHp - headquarters.Hp, leader.strength.attack);
}

TEST_F(ConductTest, SlownessLastsUntilHeDoesSomethingElse)
{
    Attack(battle().enemy);
    Fighter& monster = Monster(sword, 60);
    Run(0.5f);
    monster.GetPlayType().Hasten(0.5f);
    Run(0.5f);
    // The share of his full speed he makes in one second: at a speed of 2, a way of 1 gives 0.5.
    const auto pace = [&] {
        const vec3 start = monster.GetPos();
        Run(1);
        return distance(start, monster.GetPos()) / monster.strength.moveSpeed;
    };
    EXPECT_NEAR(pace(), 0.5f, 0.02f);
    monster.Knock({0, 0, 1}, Blow::Push);
    // Lets the push pass first, or it would spoil the measurement.
    Run(1.2f);
    EXPECT_NEAR(pace(), 1, 0.02f);
    EXPECT_FALSE(monster.GetObj().get("huanman_game").isActive());
}

TEST_F(ConductTest, WithoutAFoeTheFireBrutesLastFireFlaresUpAgain)
{
    Fighter& boss = Put(Level(30).enemy.fighters.at(0).get(), 60);
    Run(0.5f);
    Fighter& first = Dummy(Troop(mage, 55));
    ASSERT_TRUE(Until(5, [&] { return first.Hp < first.MaxHp; }));
    // Waits for this attack to end and the next to begin, so that the foe is taken away early in
    // an attack.
    ASSERT_TRUE(Until(2, [&] { return boss.stateType != PlayStateType::attack; }));
    ASSERT_TRUE(Until(2, [&] { return boss.stateType == PlayStateType::attack; }));
    Run(0.05f);
    first.strength.Is_wushi = true;
    // He loses his foe in the middle of the attack, and the mage has to be burnt all the same. The
    // last check shows that he took up no new foe meanwhile.
    boss.foe = nullptr;
    const float health = first.Hp;
    EXPECT_TRUE(Until(1.5f, [&] { return first.Hp < health; }));
    EXPECT_FALSE(boss.foe);
}

TEST_F(ConductTest, TheFallenLieThereForAWhile)
{
    Fighter* const fallen[] = {&Monster(sword, 60), &Troop(sword, 30)};
    const Object* const bricks[] = {&fallen[0]->GetObj().get("eff_dead"),
                                    &fallen[1]->GetObj().get("eff_dead")};
    for (Fighter* const fighter : fallen)
        fighter->Hp = 0;
    ASSERT_TRUE(Until(2, [&] { return battle().enemy.CountOf(sword) == 0; }));
    Run(2.9f);
    for (const Object* const those : bricks) {
        // The rounds of this loop follow each other in time. The monster's bricks appear between
        // 2.9 and 3.1 s after the wait above, those of the troop between 3.9 and 4.1 s, so he lies
        // there a second longer.
        EXPECT_FALSE(those->isActive());
        Run(0.2f);
        EXPECT_TRUE(those->isActive());
        Run(0.8f);
    }
}

TEST_F(ConductTest, HitsDeathsAndFallingFencesAreFelt)
{
    // Stands in for the device and notes the style of each vibration asked for.
    struct Phone : LocalHost
    {
        void vibrate(int style) override { styles.push_back(style); }
        std::vector<int> styles;
    } phone;
    // The phone is in use during the deed alone, so nothing else is noted, and the list is emptied
    // for the next call.
    const auto felt = [&](const std::function<void()>& deed) {
        HostApi::use(phone);
        deed();
        HostApi::use(LocalHost::Instance());
        return std::exchange(phone.styles, {});
    };
    PlayerDate::mIsShake = true;
    Fighter& monster = Monster(sword, 60);
    Fighter& troop = Troop(shooter, 30);
    ResistBase& fence = *battle().enemy.fences[0];
    fence.Raise();
    Run(0.2f);
    using Styles = std::vector<int>;
    EXPECT_EQ(felt([&] { monster.Blood(1, nullptr); }), Styles{0});
    EXPECT_EQ(felt([&] { troop.Blood(1e6f, nullptr); }), Styles{});
    // The deadly blow itself is not felt. His own next steps bring the vibration, and two of them
    // bring it once.
    EXPECT_EQ(felt([&] { troop.Run(0.01f), troop.Run(0.01f); }), Styles{0});
    EXPECT_EQ(felt([&] { battle().enemy.headquarters->Blood(1, nullptr); }), Styles{0});
    EXPECT_EQ(felt([&] { fence.Blood(1e9f, nullptr); }), Styles{1});
}

TEST_F(ConductTest, AGuardAtThePortalGoesToHisPlaceBeforeHeFights)
{
    Level(5);
    for (const float z : {79.0f, 84.0f}) {
        for (Army* army : {&battle().player, &battle().enemy})
            army->Dismiss();
        Fighter& foe = Dummy(Troop(sword, z + 2));
        Fighter& guard = Monster(shooter, z);
        // In two seconds he gets 0.2 at most, so the one who starts at 84 cannot come below 80 and
        // must not shoot yet. Both have picked their foe all the same.
        guard.strength.moveSpeed = 0.1f;
        EXPECT_EQ(Until(2, [&] { return guard.stateType == PlayStateType::attack; }), z < 80) << z;
        EXPECT_EQ(guard.foe.get(), &foe);
    }
}

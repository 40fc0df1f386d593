/*
 * Sets off fighters and actions by hand and checks what they do to those around them. Dummies with
 * a million health serve as targets, so that what a blow costs can be read off, and their
 * distances are chosen to lie just inside or outside a range. Orders are given directly on the
 * fighter, his play type or his army. Some take effect at once and are checked without a step,
 * others are awaited with Until().
 */
#include "tests/game/battle/ArenaTest.h"

#include "game/army/MonterBase.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/hits/Radar.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/kinds/MasterType.h"
#include "game/modes/reward/Brossbow.h"

using DormantKindsTest = ArenaTest;

TEST_F(DormantKindsTest, TheBossWithASwordHasABarAndKillsWhomHeRunsDown)
{
    Attack(battle().enemy);
    Newcomer giant = battle().Terms().Monster(sword);
    // The body has to be changed before Make(), which builds the boss from these terms.
    giant.body = "monster_01_juying_boss";
    Fighter& boss = battle().monterMaker.Make(ArmyType::eArmyBoss_juying_10, giant, {0, 0, 45});
    Fighter& foe = Dummy(Troop(shooter, 44.2f));
    Run(0.2f);
    boss.Blood(10, nullptr);
    EXPECT_FLOAT_EQ(enemy.bossBar, boss.Hp);
    ASSERT_TRUE(Until(3, [&] { return foe.Hp < foe.MaxHp; }));
    // An ordinary blow leaves the dummy alive, which sets it apart from the crash at the end.
    EXPECT_GT(foe.Hp, 0);

    const float health = foe.Hp;
    // Brought back to 0.8 before the boss, as the earlier blow may have moved one of them.
    Put(&foe, boss.GetPos().z - 0.8f);
    boss.GetPlayType().OrderSpecial();
    ASSERT_TRUE(Until(4, [&] { return !boss.GetPlayType().Is_Special(); }));
    EXPECT_LT(foe.Hp, health);

    Put(&foe, 42);
    // The state is forced instead of waiting for him to choose it. Running somebody down kills
    // outright, even with nearly a million health left.
    boss.stateType = PlayStateType::crash;
    EXPECT_TRUE(Until(2, [&] { return foe.Hp <= 0; }));
}

TEST_F(DormantKindsTest, TheEnemysBomberThrowsOnAttackAndHurtsBothSidesInTheEnd)
{
    // A handle and not a reference, since the bomber disappears during the test and the handle
    // then tells so. His attack is noted for the same reason.
    const Handle<Fighter> bomber = &Put(&battle().monterMaker.InstansZhaDanren(), 55);
    const float attack = bomber->strength.attack;
    Fighter& foe = Dummy(Troop(shooter, 51));
    // Three seconds without an order to attack: he keeps his place and throws nothing.
    Run(3);
    EXPECT_FALSE(bomber->IsBoss());
    EXPECT_EQ(bomber->MaxHp, 2 * bomber->Base().hp);
    EXPECT_EQ(bomber->GetPos().z, 55);
    EXPECT_EQ(foe.Hp, foe.MaxHp);

    Attack(battle().enemy);
    ASSERT_TRUE(Until(3, [&] { return foe.Hp < foe.MaxHp; }));
    EXPECT_NEAR(foe.MaxHp - foe.Hp, attack, 0.1f);

    const Fighter& near = Dummy(Troop(shooter, 53.5f));
    Fighter& ally = Dummy(Monster(sword, 59));
    // The shield does not spare him: he is to lose the full attack below, though he is on the
    // bomber's own side.
    ally.Shield(1e6f);
    bomber->Hp = 0;
    ASSERT_TRUE(Until(2, [&] { return !bomber; }));
    EXPECT_NEAR(near.MaxHp - near.Hp, attack, 0.1f);
    EXPECT_NEAR(ally.MaxHp - ally.Hp, attack, 0.1f);
    // Still the loss from the one bomb, so the bomber's end has added nothing for him.
    EXPECT_NEAR(foe.MaxHp - foe.Hp, attack, 0.1f);
}

TEST_F(DormantKindsTest, ASwordWhoIsSentAtTheHeadquartersPassesEverybodyBy)
{
    battle().player.fences[0]->Raise();
    const Fighter& troop = Dummy(Troop(shooter, 20));
    auto& raider = dynamic_cast<MonterBase&>(Monster(sword, 70));
    // Wherever he comes out, he is to outlast the arrows.
    raider.Shield(1e6f);
    raider.SendAtHeadquarters();
    raider.TuXi();
    // Checked without a step in between: he is moved at once, past the fence and to within 2 of
    // the troop, whom he is to leave alone.
    EXPECT_EQ(raider.GetPos().z, 22);
    const GuardTowerBase& headquarters = *battle().player.headquarters;
    EXPECT_TRUE(Until(4, [&] { return headquarters.Hp < headquarters.MaxHp; }));
    EXPECT_EQ(troop.Hp, troop.MaxHp);
}

TEST_F(DormantKindsTest, AnArmyThatIsHeldBackNeitherWalksNorFights)
{
    // They stand 0.8 apart, close enough for a sword, so only the state of the army keeps the
    // warrior from striking.
    battle().player.armyStateType = ArmyStateType::eBack;
    const Fighter& warrior = Troop(sword, 30);
    const Fighter& monster = Dummy(Monster(sword, 30.8f));
    Run(2);
    EXPECT_EQ(warrior.GetPos().z, 30);
    EXPECT_EQ(monster.Hp, monster.MaxHp);
}

TEST_F(DormantKindsTest, AMagesBlastThrowsThoseAroundHim)
{
    const Fighter& caster = Troop(mage, 45);
    const Fighter& near = Dummy(Monster(ArmyType::eArmyMill_4, 46.9f));
    const Fighter& far = Dummy(Monster(ArmyType::eArmyMill_4, 42.9f));
    // The blast works within the call. The victims stand 1.9 and 2.1 from the mage, so its edge
    // lies between them.
    dynamic_cast<MasterType&>(caster.GetPlayType()).Attack3();
    EXPECT_NEAR(near.MaxHp - near.Hp, 1.5f * caster.strength.attack, 0.1f);
    EXPECT_EQ(near.stateType, PlayStateType::beatBack);
    EXPECT_EQ(far.Hp, far.MaxHp);
}

TEST_F(DormantKindsTest, AnArrowCanFollowACurveToItsEnd)
{
    constexpr vec3 from(0, 1, 40), to(0, 1, 48);
    Shot::Fire("bow", from, to, 1, Troop(shooter, 30).shared_from_this());
    // Taken at once after firing, while the arrow is sure to be in flight; at() throws if there is
    // none.
    Radar& arrow = *World::get().root().componentsBelow<Radar>().at(0);
    arrow.RaderStartMove(from, to);
    float highest = 0, farthest = 0;
    // The condition also takes the measurements. Once the arrow is gone it returns early, so the
    // last place seen is kept.
    EXPECT_TRUE(Until(1.1f, [&] {
        if (CountOf("bow") == 0)
            return true;
        highest = std::max(highest, arrow.object().worldPosition().y);
        farthest = arrow.object().worldPosition().z;
        return false;
    }));
    // Both ends are at a height of 1, so the curve rises 1.5 above them.
    EXPECT_NEAR(highest, 2.5f, 0.01f);
    EXPECT_NEAR(farthest, 48, 0.2f);
}

TEST_F(DormantKindsTest, ACartCanTurnToAMonster)
{
    Brossbow cart(battle().player, {-4, 0, 30}, {-4, 0, 30}, 1);
    Dummy(Monster(sword, 34));
    cart.TurnToMonster();
    Run(0.6f);
    // The monster is 4 to the side and 4 ahead of the cart, which makes 45 degrees.
    EXPECT_NEAR(World::get().find("crossbowcar")->child(0).angles().y, 45, 0.1f);
}

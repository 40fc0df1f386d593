/*
 * Puts fighters, spells and buildings into a battle, lets it run and checks what the blows have
 * done to health, places, effects and sounds. A fighter is placed by one number, his z. Until runs
 * the battle for at most the given time and answers whether the condition came true, so tests also
 * use it to show that something does not happen. Effects are recognised by counting the objects
 * with the name of their prefab.
 */
#include "tests/game/battle/ArenaTest.h"

#include <pugixml.hpp>

#include "engine/anim/Animator.h"
#include "engine/field/Obstacle.h"
#include "engine/render/Camera.h"
#include "engine/render/models/ModelView.h"
#include "game/app/core/PoolManager.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/hits/SkillMessage.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/troops/GameModeManager.h"
#include "game/data/troops/ArmyManager.h"

using BlowsTest = ArenaTest;

TEST_F(BlowsTest, NobodyOutlivesHisBattleInASpell)
{
    // The handle only watches the mage, while the spell is given a shared pointer to him. The
    // handle can become empty only if ResetGame makes the spell let go of him.
    const Handle<Fighter> caster = &Troop(mage, 40);
    SkillMessage::Cast("effskill_0", Monster(sword, 45), caster->shared_from_this());
    Run(0.2f);
    manager.ResetGame();
    EXPECT_FALSE(caster);
}

TEST_F(BlowsTest, ABodyReturnsUnboundAndAsGoodAsNew)
{
    // A shot of his may hold him like this.
    const auto fallen = Troop(mage, 40).shared_from_this();
    const Object* const used = &fallen->GetObj();
    fallen->Hp = 0;
    ASSERT_TRUE(Until(7, [&] { return !used->isActive(); }));

    Object& body = spawnPrefab(GameModeManager::GetObj(mage), {0, 0, 40});
    // The rest means something only if the pool hands out the very body that was used before.
    ASSERT_EQ(&body, used);
    EXPECT_EQ(body.get<ModelView>("mode").fade, 0);
    EXPECT_EQ(body.get("mode").position(), vec3(0)) << "it is still sunk";
    EXPECT_FALSE(body.get("eff_dead").isActive());
    // The body plays its death with no fighter in it. Were the fallen one still bound to it, he
    // would have it put away within these four seconds.
    body.get<Animator>("").setBool("Dead", true);
    Run(4);
    EXPECT_TRUE(body.isActive()) << "its last fighter fell once more";
}

TEST_F(BlowsTest, WhoseModelIsDamagedIsUnseenAndFallsAllTheSame)
{
    Object& body = spawnPrefab(GameModeManager::GetElite(sword), {0, 0, 40});
    // The body loses its model, and its animator is given an empty description, so no clip can
    // tell a fighter that a fall or a death is over. He has to get through both without it.
    body.get("mode").destroy();
    body.get<Animator>("").read({});
    Run(0.1f);
    // A bare model under the same name takes the lost one's place before the body goes back to the
    // pool, from which the leader then gets it.
    Object::create("mode", &body).add<ModelView>();
    PoolManager::Instance().Unspawn(body);

    const Handle<Fighter> leader = battle().monterMaker.CreateLeader(sword, {0, 0, 60});
    ASSERT_EQ(&leader->GetObj(), &body);
    Run(1);
    leader->Knock({0, 0, 1}, Blow::Blast);
    Run(0.1f);
    // A blast would throw a sound body down; here he must go on charging, as nothing could end his
    // fall.
    EXPECT_EQ(leader->stateType, PlayStateType::charge);
    leader->Blood(leader->MaxHp * 2, nullptr);
    EXPECT_TRUE(Until(1, [&] { return !leader; })) << "nobody would ever win against him";
    EXPECT_TRUE(Until(7, [&] { return !body.isActive(); }));
}

TEST_F(BlowsTest, ASwordMissesWhomHeHasLeftForAnother)
{
    Attack(battle().player);
    Fighter& warrior = Troop(sword, 45);
    // Too far back to run anybody down.
    warrior.TakePlace(9, warrior.mEndPos());
    Fighter& first = Dummy(Monster(sword, 45.8f));
    ASSERT_TRUE(Until(2, [&] { return warrior.stateType == PlayStateType::attack; }));
    // The swing has begun but has not struck yet, which is the moment to take the foe away.
    Run(0.05f);
    const float health = first.Hp;
    Put(&first, 54);
    // The second foe stands at 44.2, as near to the warrior at 45 as the first did at 45.8, but on
    // his other side, so he turns while the swing is still going on.
    const Fighter& second = Dummy(Monster(sword, 44.2f));
    ASSERT_TRUE(Until(0.3f, [&] { return warrior.foe.get() == &second; }));
    Run(0.6f);
    EXPECT_EQ(first.Hp, health);
}

TEST_F(BlowsTest, PushesAddUp)
{
    Fighter& warrior = Dummy(Troop(sword, 30));
    Fighter& monster = Dummy(Monster(sword, 45));
    Run(0.2f);
    // The four blows fall in the same moment and together push the monster from 45 to about 47,
    // half a unit for each. If a new push replaced the one before, he would stop near 45.5.
    for (int i = 0; i < 4; ++i)
        monster.Blood(1, &warrior);
    Run(0.8f);
    EXPECT_GE(monster.GetPos().z, 46.99f);
}

TEST_F(BlowsTest, ABomberHasThePaceOfTheTableAndStaysOnHisFeet)
{
    Fighter& bomber = *battle().armyMaker.CreateZhaDanRen();
    // The bomber is measured by the shooter's row of the table.
    EXPECT_FLOAT_EQ(bomber.strength.moveSpeed, ArmyManager::Instance().GetArmyInfo(int(shooter)).MoveSpeed);
    bomber.Knock({0, 0, -1}, Blow::Throw);
    bomber.Knock({0, 0, -1}, Blow::Blast);
    EXPECT_EQ(bomber.stateType, PlayStateType::charge);
}

TEST_F(BlowsTest, ShotsAndSpellsLookAsStrongAsWhoSendsThem)
{
    // The player's two ranks come first, so that a comparison with superSoldier tells the sides
    // apart.
    enum Rank
    {
        troop,
        superSoldier,
        monster,
        leader
    };
    // The number in the name grows with the grade. For the swords it fits (grade - 1) / 10 rounded
    // down: 9 gives 0, 25 gives 2 and 90 gives 8. The shooters count differently, as grade 10
    // already gives 2.
    const struct
    {
        Rank rank;
        ArmyType type;
        int grade;
        bool isSpecial;
        // The first that he sends.
        const char* shot;
    } cases[] = {
        {troop, sword, 25, true, "eff_attack6_army_2"},
        {troop, sword, 90, true, "eff_attack6_army_8"},
        {monster, sword, 9, true, "eff_attack6_monster_0"},
        {troop, shooter, 10, true, "bow_army2"},
        {monster, shooter, 70, true, "monterflybow4"},
        {leader, mage, 99, false, "jingyingguai_fashi_9"},
        {leader, shooter, 35, false, "jingyingguai_gongjian_4"},
        {superSoldier, shooter, 1, false, "bow_fen"},
    };
    for (const auto& [rank, type, grade, isSpecial, shot] : cases) {
        Clear();
        const bool isPlayers = rank <= superSoldier;
        Fighter& fighter = rank == troop          ? Troop(type, 53)
                           : rank == superSoldier ? Put(battle().armyMaker.CreateOurBigArmy(type), 53)
                           : rank == monster      ? Monster(type, 55)
                                             : Put(battle().monterMaker.CreateLeader(type, {0, 0, 55}), 55);
        // The foe stands two units away on the other side, at 55 for the player's fighters and at
        // 53 for the monsters.
        Dummy(isPlayers ? Monster(sword, 55) : Troop(sword, 53));
        Attack(fighter.army);
        fighter.strength.grade = grade;
        // After the dice have counted him.
        battle().clock.Run(0.5f);
        fighter.strength.zizpiqijian = 2;
        if (isSpecial)
            fighter.GetPlayType().OrderSpecial();
        // A plain variable spares the lambda the capture of a structured binding, which not every
        // compiler accepts.
        const char* const name = shot;
        EXPECT_TRUE(Until(4, [&] { return CountOf(name) > 0; })) << name;
    }
}

TEST_F(BlowsTest, SuperSoldiersDoNotOpenWithASpecialAttack)
{
    Attack(battle().player);
    for (const ArmyType type : {sword, shooter}) {
        const Fighter& giant = Put(battle().armyMaker.CreateOurBigArmy(type), 45);
        Dummy(Monster(sword, 45.8f));
        ASSERT_TRUE(Until(3, [&] { return giant.stateType == PlayStateType::attack; }));
        // The first half second of his first attack is watched, so a special one at the start
        // would be seen.
        EXPECT_FALSE(Until(0.5f, [&] { return giant.GetPlayType().Is_Special(); }));
    }
}

TEST_F(BlowsTest, LeadersComeOutOfTheGroundAsEverybodyDoes)
{
    const int before = CountOf("eff_xiaogaichuxian");
    battle().monterMaker.CreateLeader(sword, {0, 0, 64});
    EXPECT_EQ(CountOf("eff_xiaogaichuxian"), before + 1);
}

// --- mages

TEST_F(BlowsTest, MagesCastAsSoonAsTheyHaveAFoe)
{
    Attack(battle().player);
    Dummy(Monster(sword, 48));
    for (int i = 0; i < 5; ++i)
        Troop(mage, 45);
    // Five mages have to send five spells in less than a second; if one of them waited before his
    // first spell, the count would fall short.
    Run(0.95f);
    EXPECT_EQ(CountOf("effskill_0"), 5);
}

TEST_F(BlowsTest, AGuardingShamanOnlyCastsAtWhoIsInRangeInHisHalf)
{
    const struct
    {
        float shaman;
        float foe;
        // The foes are 9, 4, 1 and 1 away. The first is out of range. The last is near enough but
        // stands at 43, outside the shaman's half, while the one at 52 still counts as inside it.
        bool casts;
    } cases[] = {{63, 54, false}, {63, 59, true}, {53, 52, true}, {44, 43, false}};
    for (const auto& row : cases) {
        Clear();
        // He was called back a moment ago.
        Attack(battle().enemy);
        Fighter& shaman = Monster(mage, row.shaman);
        Run(0.15f);
        battle().ChangeArmyState(battle().enemy, ArmyStateType::eGuard);
        shaman.HoldPost({0, 0, 63});
        // Only the shaman who is at his post already gets a second to settle there; the others
        // meet their foe on the way back to 63.
        if (row.shaman == 63)
            Run(1);
        Dummy(Troop(sword, row.foe));
        EXPECT_EQ(Until(1.5f, [&] { return CountOf("effskillmonster_0") > 0; }), row.casts) << row.foe;
        // The foes stand at a lower z, so a shaman who went after one would fall below this line.
        EXPECT_GT(shaman.GetPos().z, row.shaman - 0.5f) << "he walked up to " << row.foe;
    }
}

TEST_F(BlowsTest, AShamansSpellComesToNothingWhenHisFoeHasGone)
{
    const Fighter& shaman = Monster(mage, 60);
    Fighter& foe = Dummy(Troop(sword, 58));
    ASSERT_TRUE(Until(2, [&] { return shaman.stateType == PlayStateType::attack; }));
    Run(0.1f);
    // The foe goes from 2 to 8 units away after the cast has begun and before the spell is out.
    Put(&foe, 52);
    EXPECT_FALSE(Until(1, [&] { return CountOf("effskillmonster_0") > 0; }));
}

TEST_F(BlowsTest, ASpellOnAHeadquartersStrikesAtOnce)
{
    for (const bool isPlayers : {true, false}) {
        Clear();
        const Army& victims = isPlayers ? battle().enemy : battle().player;
        const float z = victims.side.headquarters;
        Fighter& caster = isPlayers ? Troop(mage, z - 3) : Monster(mage, z + 3);
        // The guard stands 0.3 in front of the headquarters, on the side that faces the foe, so a
        // spell on the building reaches him too.
        const float before = z + victims.side.forward * 0.3f;
        const Fighter& guard =
            Dummy(isPlayers ? Monster(ArmyType::eArmyMill_4, before) : Troop(ArmyType::eArmyMill_4, before));
        // Its walls keep everybody farther away than that.
        victims.headquarters->GetObj().get<Obstacle>("").setEnabled(false);
        caster.strength.rayDistans = 0;
        Attack(caster.army);
        ASSERT_TRUE(Until(2, [&] { return CountOf(isPlayers ? "effskill_0" : "effskillmonster_0") > 0; }));
        const float attack = caster.strength.attack;
        // The health is read as soon as the effect is there, so the whole damage must have been
        // done by then, and only once.
        EXPECT_NEAR(guard.MaxHp - guard.Hp, attack, 0.1f);
        // The two sides differ here: a spell of the player's hurts the guard but not the building,
        // while a monster's costs the building its full attack as well.
        EXPECT_NEAR(victims.headquarters->MaxHp - victims.headquarters->Hp, isPlayers ? 0 : attack, 0.1f);
    }
}

// --- buildings

TEST_F(BlowsTest, EachBuildingTakesHitsInItsOwnWay)
{
    const Army& army = Level(2).player;
    const vec3 camera = Camera::main()->object().worldPosition();
    JianTaBase& tower = *army.towers.at(0);
    tower.ShowUp();
    tower.Blood(1, nullptr);
    // A blow on a tower is not reported as damage, unlike those on the fence and the headquarters
    // further down.
    EXPECT_TRUE(enemy.damage.empty());
    Run(4);
    EXPECT_TRUE(tower.GetObj().get("HpShow").isActive());

    ResistBase& fence = *army.fences.at(0);
    fence.Raise();
    fence.Blood(1, nullptr);
    ASSERT_TRUE(Heard("soure_jizhong"));
    // The sound comes from where the camera is and not from the fence.
    EXPECT_EQ(Heard("soure_jizhong")->object().worldPosition(), camera);
    army.headquarters->Blood(1, nullptr);
    army.headquarters->Blood(1e9f, nullptr);
    // The headquarters was hit twice but stands in the list once, with the point where its health
    // is shown in place of its position.
    EXPECT_EQ(enemy.damage, (std::vector{fence.GetPos(), army.headquarters->mHpShowPoint()}));
}

TEST_F(BlowsTest, WhoDiesOfTheTimeLimitDiesSilently)
{
    // The silent round comes first, so no cry from the other round can be left over in it.
    for (const bool isTimeUp : {true, false}) {
        Clear();
        Troop(sword, 22);
        Run(0.2f);
        battle().Is_LimtTime = isTimeUp;
        battle().Lose(battle().player, isTimeUp ? Fall::Cause::Time : Fall::Cause::Blows);
        EXPECT_EQ(Until(2, [] { return Heard("soure_xiaorendead") != nullptr; }), !isTimeUp);
    }
}

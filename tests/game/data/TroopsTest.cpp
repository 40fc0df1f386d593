/*
 * Checks the formulas for the attack, health and attack speed of troops, monsters and bosses
 * against tables of expected results, and then the endless share and the health of two structures.
 * Troop formulas are called on an ArmyInfo that carries just an id, so the id and the level passed
 * in pick the row. Tests that write static player data or settings do so inside ownRun, while the
 * plain formula tables run without it.
 */
#include "tests/Common.h"

#include "game/data/PlayerDate.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/ArmyInfo.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BossInfo.h"
#include "tests/OwnRun.h"

namespace {

// Sets nothing but ID, so the other fields keep their defaults.
ArmyInfo kind(int id)
{
    ArmyInfo info;
    info.ID = id;
    return info;
}

} // namespace

TEST(Troops, StrengthByLevel)
{
    struct
    {
        int id;
        float level;
        int attack;
        int health;
        int monsterAttack;
        int monsterHealth;
    } const cases[] = {
        {0, 1, 46, 401, 45, 350},          {0, 10, 481, 4141, 477, 3612},
        {1, 10, 506, 2141, 496, 1912},     {2, 10, 294, 1100, 327, 900},
        {3, 10, 40, 1600, 40, 1600},       {0, 15, 733, 6337, 682, 5541},
        {0, 70, 3735, 37267, 3035, 33485}, {1, 50, 3190, 14495, 2707, 13304},
        {2, 70, 2857, 11900, 2857, 10500},
    };
    for (const auto& c : cases) {
        const ArmyInfo info = kind(c.id);
        // The cast drops the fraction, so the table holds results rounded down: any value from 46
        // up to just under 47 matches 46.
        EXPECT_EQ(int(info.mCurAttack(c.level)), c.attack) << c.id << " at " << c.level;
        EXPECT_EQ(int(info.mCurHp(c.level)), c.health) << c.id << " at " << c.level;
        EXPECT_EQ(int(info.mCurMonsterAttack(c.level)), c.monsterAttack) << c.id << " at " << c.level;
        EXPECT_EQ(int(info.mCurMonsterHp(c.level)), c.monsterHealth) << c.id << " at " << c.level;
    }
    // Monsters may be weakened below the first level.
    EXPECT_FLOAT_EQ(kind(0).mCurMonsterAttack(0.5f), 22.5f);
}

TEST(Troops, AttackSpeed)
{
    ownRun([] {
        for (int id = 0; id < 3; ++id)
            EXPECT_EQ(kind(id).mCurAttackSpeed(9), 2);
        // The play level is static, so the loop above has to run before this write. From here the
        // speeds differ by kind, such as 2.15 for kind 0 at level 30.
        PlayerDate::mPlayLevel = 2;
        EXPECT_FLOAT_EQ(kind(0).mCurAttackSpeed(30), 2.15f);
        EXPECT_FLOAT_EQ(kind(1).mCurAttackSpeed(90), 2.1f);
        EXPECT_FLOAT_EQ(kind(2).mCurAttackSpeed(25), 3);
        EXPECT_FLOAT_EQ(kind(3).mCurAttackSpeed(30), 1.8f);
    });
}

TEST(Troops, Bosses)
{
    // Columns are level, attack, health and segments. Level 9 has 20000 health but no attack. The
    // whole numbers convert to float exactly, so exact comparison is fine.
    const int cases[][4] = {
        {9, 0, 20000, 4}, {10, 2600, 76400, 5}, {20, 5735, 179523, 5}, {30, 9126, 313062, 6}};
    for (const auto& [level, attack, health, segments] : cases) {
        EXPECT_EQ(BossInfo().mCurAttack(level), float(attack));
        EXPECT_EQ(BossInfo().mCurHp(level), float(health));
        EXPECT_EQ(BossInfo().mCurEveryCount(level), segments);
    }
}

TEST(Troops, KindsBeyondTheFormulasHaveNoStrength)
{
    // -1 and 4 lie just outside the kinds 0 to 3 that the strength table covers. The listed
    // formulas share one signature, which lets a single loop call them through member pointers.
    for (const int id : {-1, 4}) {
        for (const auto formula : {&ArmyInfo::mCurAttack, &ArmyInfo::mCurHp, &ArmyInfo::mCurAttackSpeed,
                                   &ArmyInfo::mCurMonsterAttack, &ArmyInfo::mCurMonsterHp,
                                   &ArmyInfo::hGetArmyAttack, &ArmyInfo::hGetArmyHP, &ArmyInfo::hGetEnemyHP})
            EXPECT_EQ((kind(id).*formula)(10), 0) << id;

        const BossInfo boss{.BossID = id};
        for (const auto formula : {&BossInfo::mCurHp, &BossInfo::hGetBossHP, &BossInfo::mGetBossSpeed})
            EXPECT_EQ((boss.*formula)(20), 0) << id;
        // Attack is the exception for bosses and so stays out of the loop: it is 120 at level 20
        // for either id.
        EXPECT_EQ(boss.mCurAttack(20), 120);
        EXPECT_EQ(boss.hGetBossAttack(20), 120);
    }
}

TEST(Troops, EndlessShare)
{
    ownRun([] {
        const std::tuple<int, int, int, float> cases[] = {
            {1, 1, 0, 0.7f},    {7, 1, 2, 1.25f},   {17, 11, 1, 1},    {27, 11, 1, 1.1f},
            {22, 11, 1, 1.05f}, {22, 10, 0, 1.15f}, {44, 31, 0, 1.4f}, {57, 90, 2, 1.3f},
        };
        // CountPercent takes no arguments, so level, card levels and defeats must all be stored
        // before the call. With card level 11 and one defeat, levels 17, 22 and 27 give 1, 1.05
        // and 1.1.
        for (const auto& [level, cards, defeats, share] : cases) {
            PlayerDate::mEndLessPlayLevel = level;
            ArmyLevels::itemMaxLevelAry.fill(cards);
            Settings::get().set("EndlessDefeat", defeats);
            EXPECT_FLOAT_EQ(kind(0).CountPercent(), share) << level;
        }
    });
}

TEST(Troops, Structures)
{
    ownRun([] {
        PlayerDate::mEventValueMaxLevel = 6;
        EXPECT_EQ(UIStringCounter::GetZhalanHP(), 501);
        EXPECT_EQ(UIStringCounter::GetShuijingHP(), 3001);
        // The event level stays at 6, so the rise from 501 to 5398 and from 3001 to 31000 comes
        // from the card levels alone.
        ArmyLevels::itemMaxLevelAry.fill(10);
        EXPECT_EQ(UIStringCounter::GetZhalanHP(), 5398);
        EXPECT_EQ(UIStringCounter::GetShuijingHP(), 31000);
    });
}

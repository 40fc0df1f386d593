/*
 * Puts the bosses of chosen levels through their fights: the rampage, blows at close range, the
 * step back after a blow, and their answer to archers who keep away. The suite with parameters
 * runs on levels 10, 20 and 30, while the others name their levels themselves. All of them take
 * the boss to be the enemy's first fighter and give him time to arrive where his place matters.
 */
#include "engine/anim/Animator.h"
#include "tests/game/battle/EnemyTest.h"

namespace {

// From the portal, for the slowest of them.
constexpr float untilPost = 22;

class BossTest : public EnemyTest, public testing::WithParamInterface<int>
{
protected:
    Fighter& Boss() { return *manager.mCurMode()->enemy.fighters.at(0); }
};

INSTANTIATE_TEST_SUITE_P(Levels, BossTest, testing::Values(10, 20, 30), testing::PrintToStringParamName());

} // namespace

TEST_P(BossTest, RampagesOnceAndIsHarderToHurtAfterwards)
{
    Level(GetParam());
    Run(1);
    Fighter& boss = Boss();
    const float attack = boss.strength.attack;
    // This leaves 31 % of his health and the next blow 10 %, so the rampage has to start somewhere
    // between.
    boss.Blood(boss.MaxHp * 0.69f, nullptr);
    Run(0.1f);
    EXPECT_FALSE(boss.Is_wudi());
    boss.Blood(boss.MaxHp * 0.21f, nullptr);
    Run(0.1f);
    EXPECT_TRUE(boss.Is_wudi());
    // Read while he cannot be hurt, so it serves as the base for both sums further down.
    const float health = boss.Hp;
    boss.Blood(1000, nullptr);
    EXPECT_EQ(boss.Hp, health);

    Run(12);
    EXPECT_EQ(enemy.hints.count(GameHint::eBossBaoZou), 1u);
    EXPECT_FLOAT_EQ(boss.strength.attack, attack * 1.5f);
    boss.Blood(1000, nullptr);
    // Of 1000 only half gets through once the rampage is over.
    EXPECT_NEAR(boss.Hp, health - 500, 1);
    // This state does not halve the damage a second time: 500 and 500 make the 1000 expected
    // below.
    boss.stateType = PlayStateType::graud;
    boss.Blood(1000, nullptr);
    EXPECT_NEAR(boss.Hp, health - 1000, 1);
}

TEST_P(BossTest, HitsWhoeverStandsBeforeIt)
{
    Level(GetParam());
    Run(untilPost);
    Recruit(3);
    Run(0.2f);
    float health = 0;
    for (const auto& fighter : manager.mCurMode()->player.fighters) {
        // With so much health nobody falls, and the sum before less the sum after is the damage
        // done.
        fighter->Hp = fighter->MaxHp = 1e6f;
        fighter->strength.moveSpeed = 0;
        fighter->GetObj().setWorldPosition(Boss().GetPos() + vec3(0, 0, -1.8f));
        health += fighter->Hp;
    }
    Run(8);
    for (const auto& fighter : manager.mCurMode()->player.fighters)
        health -= fighter->Hp;
    EXPECT_GT(health, Boss().strength.attack * 3);
}

TEST_F(EnemyTest, TheApeManGetsFasterEvenIfAnOrderCutsHisRampageShort)
{
    ModeLogicBase& battle = Level(10);
    Run(1);
    Fighter& boss = *battle.enemy.fighters.at(0);
    boss.Hp = boss.MaxHp / 4;
    Run(0.1f);
    // The order comes a tenth of a second after his health was cut, while the rampage is still
    // under way.
    battle.ChangeArmyState(battle.enemy, ArmyStateType::eAttack);
    Run(4);
    EXPECT_FLOAT_EQ(boss.strength.attackSpeed, boss.Base().attackSpeed + 0.2f);
}

TEST_F(EnemyTest, GuardiansBackAwayToTheirPostAfterABlow)
{
    for (const int level : {170, 30}) {
        ModeLogicBase& battle = Level(level);
        const Fighter& boss = *battle.enemy.fighters.at(0);
        Run(untilPost);
        Fighter& archer = *battle.armyMaker.CreateArmy(ArmyType::eArmyShooter_2);
        archer.Hp = archer.MaxHp = 1e7f;
        archer.strength.moveSpeed = 0;
        // Nine before the boss's post, and unable to move, so the boss has to do all the walking.
        archer.GetObj().setWorldPosition(boss.mEndPos() - vec3(0, 0, 9));
        float nearest = boss.GetPos().z, longestWayBack = 0;
        for (int step = 0; step < 150; ++step) {
            Run(0.1f);
            // He advances towards smaller z, so the smallest z is his foremost point, and a way
            // back is measured from there. Going from 50 to 47 and then to 48.5 gives a nearest of
            // 47 and a way back of 1.5.
            nearest = std::min(nearest, boss.GetPos().z);
            longestWayBack = std::max(longestWayBack, boss.GetPos().z - nearest);
        }
        EXPECT_NEAR(nearest, archer.GetPos().z + boss.strength.attackRang, 0.3f) << level;
        EXPECT_GT(longestWayBack, 0.3f) << level;
    }
}

// From 5 away they only know their long blow, which hurts by and by.
TEST_F(EnemyTest, GuardiansAnswerArchersHoweverQuickTheirBlowsAre)
{
    const std::pair<int, float> cases[] = {{20, 11.75f}, {30, 11.75f}, {110, 5}, {170, 5}, {210, 5}};
    for (const auto& [level, away] : cases) {
        ModeLogicBase& battle = Level(level);
        const Fighter& boss = *battle.enemy.fighters.at(0);
        // The ape is not meant by this test, so a level that brings him stops it here.
        ASSERT_NE(boss.type, ArmyType::eArmyBoss_xingxing_6) << level;
        Run(untilPost);
        Fighter& archer = *battle.armyMaker.CreateArmy(ArmyType::eArmyShooter_2);
        archer.Hp = archer.MaxHp = 1e7f;
        archer.strength.moveSpeed = 0;
        archer.GetObj().setWorldPosition(boss.GetPos() - vec3(0, 0, away));
        Run(45);
        EXPECT_LT(archer.Hp, archer.MaxHp - 2 * boss.strength.attack) << level;
    }
}

TEST_F(EnemyTest, FourOfFiveBlowsOfTheRevenantIntoACrowdHurt)
{
    for (const int level : {20, 110, 230}) {
        ModeLogicBase& battle = Level(level);
        Fighter& boss = *battle.enemy.fighters.at(0);
        Run(untilPost);
        Recruit(20);
        for (const auto& fighter : battle.player.fighters)
            fighter->Hp = fighter->MaxHp = 1e7f;
        battle.ChangeArmyState(battle.player, ArmyStateType::eAttack);
        Run(15);

        const auto health = [&] {
            float sum = 0;
            for (const auto& fighter : battle.player.fighters)
                sum += fighter->Hp;
            return sum;
        };
        int blows = 0, hits = 0;
        float before = health();
        float part = 0;
        while (blows < 20) {
            // Filled up at each step, so that the crowd cannot kill him before he has struck
            // twenty times.
            boss.Hp = boss.MaxHp;
            Run(0.1f);
            const bool strikes = boss.GetAnimator().state().starts_with("Attack");
            // How far the present round of the clip has got, from 0 to 1, or 0 when he does not
            // strike. A step from 0.95 to 0.1 ends a blow, while one from 0.85 to 0.95 does not.
            const float last = std::exchange(part, strikes ? std::fmod(boss.ClipPart(), 1.0f) : 0);
            // One has just ended.
            if (last < 0.9f || part > 0.9f)
                continue;
            ++blows;
            const float now = health();
            // Adds one if the crowd has lost health since the blow before, and keeps the new sum
            // for the next one.
            hits += std::exchange(before, now) > now;
        }
        EXPECT_GE(hits, 16) << level;
    }
}

/*
 * Runs the same two tests against the boss of levels 10, 20 and 30. One takes him down in steps to
 * the point where he rampages, the other lines up troops before him and adds up what they lose.
 */
#include "tests/game/battle/EnemyTest.h"

#include "game/data/levels/LevelMessage.h"

namespace {

class BossTest : public EnemyTest, public testing::WithParamInterface<int>
{
protected:
    // Relies on the boss being the enemy's first fighter.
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
    // After this he has 31% left, which is not yet enough. The next blow leaves 10% and sets him
    // off.
    boss.Blood(boss.MaxHp * 0.69f, nullptr);
    Run(0.1f);
    EXPECT_FALSE(boss.Is_wudi);
    boss.Blood(boss.MaxHp * 0.21f, nullptr);
    Run(0.1f);
    EXPECT_TRUE(boss.Is_wudi);
    const float health = boss.Hp;
    boss.Blood(1000, nullptr);
    // While he rampages, a blow of 1000 costs him nothing.
    EXPECT_EQ(boss.Hp, health);

    Run(12);
    EXPECT_EQ(enemy.hints.count(GameHint::eBossBaoZou), 1u);
    EXPECT_FLOAT_EQ(boss.strength.attack, attack * 1.5f);
    boss.Blood(1000, nullptr);
    // Afterwards he takes half: 500 of 1000.
    EXPECT_NEAR(boss.Hp, health - 500, 1);
}

TEST_P(BossTest, HitsWhoeverStandsBeforeIt)
{
    Level(GetParam());
    Run(12);
    Recruit(3);
    Run(0.2f);
    float health = 0;
    for (const auto& fighter : manager.mCurMode()->player.fighters) {
        fighter->Hp = fighter->MaxHp = 1e6f;
        // Held in place and with a million health each, they neither walk off nor die, so what
        // they lose comes out whole.
        fighter->strength.moveSpeed = 0;
        fighter->GetObj().setWorldPosition(Boss().GetPos() + vec3(0, 0, -1.8f));
        health += fighter->Hp;
    }
    Run(8);
    for (const auto& fighter : manager.mCurMode()->player.fighters)
        health -= fighter->Hp;
    // The sum over the three is to exceed three blows' worth within eight seconds.
    EXPECT_GT(health, Boss().strength.attack * 3);
}

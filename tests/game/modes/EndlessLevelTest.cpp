/*
 * Checks the figures that an endless level derives from its number, without starting a battle. An
 * EndlessLevel is built from the number and gives the grades and the waiting time, while a
 * WavePlan adds a second number, the way, and gives the wave sizes, the coins and the mix of a
 * wave.
 */
#include "game/modes/endless/field/WavePlan.h"
#include "tests/Common.h"

TEST(EndlessLevel, ItsNumberDecidesWavesGradesAndGold)
{
    struct Case
    {
        int level;
        int way;
        int buildings;
        int monsters;
        int total;
        std::vector<int> sizes;
        int gold;
    };
    // The way only moves monsters between waves: level 14 splits 38 into 13 + 25, 15 + 23 or 11 +
    // 27. TotalNum isn't always the sum of Sizes: the four waves of level 67 add up to 99, against
    // 100.
    const Case cases[] = {
        {3, 0, 1, 1, 10, {10}, 1500},
        {4, 0, 2, 2, 10, {10}, 1500},
        {10, 0, 7, 4, 1, {1}, 2500},
        {11, 0, 4, 4, 16, {16}, 2400},
        {14, 0, 5, 5, 38, {13, 25}, 2850},
        {14, 1, 5, 5, 38, {15, 23}, 2850},
        {14, 2, 5, 5, 38, {11, 27}, 2850},
        {25, 0, 8, 8, 80, {16, 24, 40}, 3000},
        {27, 0, 9, 9, 62, {22, 40}, 3000},
        {30, 0, 13, 10, 1, {1}, 2500},
        {67, 2, 21, 21, 100, {10, 20, 30, 39}, 3000},
        {99, 0, 30, 30, 40, {40}, 3000},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.level);
        const EndlessLevel level{c.level};
        const WavePlan plan(level, c.way);
        EXPECT_EQ(level.EnemyGrade(), c.buildings);
        EXPECT_EQ(level.mMonterLevel(), c.monsters);
        EXPECT_EQ(plan.TotalNum(), c.total);
        EXPECT_EQ(plan.Sizes(), c.sizes);
        EXPECT_EQ(plan.CountCoins(), c.gold);
    }
}

TEST(EndlessLevel, ALargeArmyWaitsLess)
{
    struct Case
    {
        int level;
        size_t archers;
        float seconds;
    };
    // On level 21 a fifth archer cuts the wait from 42 to 18 seconds, and 25 archers cut it to 6.
    const Case cases[] = {{1, 4, 15},  {1, 10, 14}, {10, 0, 25}, {11, 0, 20}, {20, 0, 25},
                          {21, 4, 42}, {21, 5, 18}, {21, 25, 6}, {22, 0, 25}, {22, 25, 3}};
    for (const Case& c : cases)
        EXPECT_EQ(EndlessLevel{c.level}.GetBindingTime(std::vector(c.archers, ArmyType::eArmyShooter_2)),
                  c.seconds)
            << c.level;
}

TEST(EndlessLevel, MagesAreFewInAWave)
{
    using enum ArmyType;
    const WavePlan early({24}, 0), late({26}, 0);
    // The drawing is repeated so that a share which is right just by luck doesn't pass. Of 24
    // monsters a quarter are mages on level 24 and a third on level 26.
    for (int i = 0; i < 50; ++i) {
        EXPECT_EQ(std::ranges::count(early.DrawWave(24, {eArmySword_1, eArmyMaster_3}), eArmyMaster_3), 6);
        EXPECT_EQ(std::ranges::count(late.DrawWave(24, {eArmyShooter_2, eArmyMaster_3}), eArmyMaster_3), 8);
        EXPECT_LE(std::ranges::count(early.DrawWave(40, {eArmySword_1, eArmyShooter_2, eArmyMaster_3}),
                                     eArmyMaster_3),
                  8);
    }
}

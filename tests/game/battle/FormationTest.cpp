/*
 * Compares the places of formations and the factors between kinds with worked values, without any
 * battle running.
 */
#include "game/army/Formation.h"
#include "game/army/hits/Counter.h"
#include "tests/Common.h"

namespace {

struct Place
{
    FormationType shape;
    int count;
    // Of the last one.
    vec3 place;
    // The player's side unless the row names another.
    const Side& side = Side::player;
};

} // namespace

TEST(Formation, EverybodyHasHisPlace)
{
    // In FormationOne the last of four stands 0.4 behind the front and 0.5 to the side, the last
    // of nine 0.8 behind and 1 to the side. Behind means a smaller z for the player, 20 to 19.6,
    // and a larger one for the enemy, 68 to 68.4.
    const Place places[] = {
        {FormationType::FormationOne, 1, {0, 0, 20}},
        {FormationType::FormationOne, 4, {0.5f, 0, 19.6f}},
        {FormationType::FormationOne, 9, {1, 0, 19.2f}},
        {FormationType::FormationTwo, 7, {1.5f, 0, 19.64f}},
        {FormationType::FormationThree, 7, {1.5f, 0, 20.36f}},
        {FormationType::FormationFour, 15, {0, 0, 19.2f}},
        {FormationType::FormationFive, 1, {1.3f, 0, 26}},
        {FormationType::FormationFive, 9, {0, 0, 20}},
        {FormationType::FormationSix, 8, {-0.5f, 0, 24.8f}},
        {FormationType::FormationSix, 8, {-0.5f, 0, 64.2f}, Side::enemy},
        {FormationType::FormationSix, 10, {-0.5f, 0, 68.02f}, Side::enemy},
        {FormationType::FormationOne, 4, {0.5f, 0, 68.4f}, Side::enemy},
    };
    for (const Place& expected : places) {
        const auto all = formationPlaces(expected.shape, expected.count, expected.side);
        // Has to hold before the last place is read, since an empty list has none.
        ASSERT_EQ(all.size(), size_t(expected.count));
        EXPECT_LT(distance(all.back(), expected.place), 0.001f)
            << "shape " << int(expected.shape) << ", " << expected.count << " fighters";
    }
    EXPECT_TRUE(formationPlaces(FormationType::FormationSix, 0, Side::player).empty());
}

TEST(Counter, EachKindIsGoodAgainstAnother)
{
    using enum ArmyType;
    // The order of the two kinds matters: shooter and sword give 1.6, sword and shooter 1.45. A
    // factor may also be below 1, and pairs without a rule get exactly 1.
    EXPECT_FLOAT_EQ(counterFactor(eArmyShooter_2, eArmySword_1), 1.6f);
    EXPECT_FLOAT_EQ(counterFactor(eArmyMaster_3, eArmyShooter_2), 1.6f);
    EXPECT_FLOAT_EQ(counterFactor(eArmySword_1, eArmyMaster_3), 0.7f);
    EXPECT_FLOAT_EQ(counterFactor(eArmySword_1, eArmyShooter_2), 1.45f);
    EXPECT_FLOAT_EQ(counterFactor(eArmyMill_4, eArmySword_1), 1);
    EXPECT_FLOAT_EQ(counterFactor(eArmySword_1, eArmyBoss_xingxing_6), 1);
}

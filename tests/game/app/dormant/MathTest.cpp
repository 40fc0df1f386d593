/*
 * Checks helpers for ranges, angles, distances and display values, mostly as tables of input and
 * expected result. The functions are called directly, without a game.
 */
#include "engine/platform/Screen.h"
#include "game/app/dormant/Extension.h"
#include "game/app/dormant/MathExtension.h"
#include "game/app/dormant/NumberHelper.h"
#include "tests/Common.h"

TEST(Math, WhatARangeLeavesOfAnother)
{
    struct Case
    {
        int beginB, endB;
        std::vector<MathRange> left;
        MathRange before;
    };
    // Both ends belong to a range: 0 to 9 without 3 to 5 leaves 0 to 2 and 6 to 9. The second
    // function gives only the part before the gap, or the whole range when nothing overlaps.
    const Case cases[] = {{3, 5, {{0, 2}, {6, 9}}, {0, 2}}, {0, 9, {}, {}},        {12, 15, {{0, 9}}, {0, 9}},
                          {-5, -1, {{0, 9}}, {0, 9}},       {-5, 6, {{7, 9}}, {}}, {9, 20, {{0, 8}}, {0, 8}}};
    for (const Case& c : cases) {
        EXPECT_EQ(MathExtension::RangeCrossWithoutA_UE(0, 9, c.beginB, c.endB), c.left) << c.beginB;
        EXPECT_EQ(MathExtension::RangeCrossWithoutA(0, 9, c.beginB, c.endB), c.before) << c.beginB;
    }
}

TEST(Math, AnglesHaveASide)
{
    // Swapping the two directions turns the sign, and their length does not matter.
    EXPECT_NEAR(Extension::GetIncludedAngleInXZ({1, 0, 0}, {0, 0, 3}), -90, 1e-3);
    EXPECT_NEAR(Extension::GetIncludedAngleInXZ({0, 0, 1}, {1, 0, 0}), 90, 1e-3);
    EXPECT_NEAR(MathExtension::GetAngleFromVec3IgnoreZ({0, 1, 5}, {1, 1, -2}), -45, 1e-3);
    EXPECT_EQ(MathExtension::GetDisFromVec3IgnoreZ({0, 0, 5}, {3, 4, -2}), 5);
}

TEST(Math, PercentsHeadCountsAndTallScreens)
{
    // Values are hundredths of a percent; zeros at the end are dropped, as in 1200.
    for (const auto& [value, text] :
         {std::pair{1234, "12.34%"}, {1205, "12.05%"}, {1200, "12%"}, {5, "0.05%"}})
        EXPECT_EQ(MathExtension::ParseIntToPercentString(value), text);
    for (const auto& [level, count] : {std::pair{3, 15}, {4, 16}, {15, 18}, {16, 19}, {80, 31}, {500, 31}})
        EXPECT_EQ(NumberHelper::GetPeopleNum(level), count) << level;
    // A taller screen shrinks by 1920 / 2340; shorter ones are not enlarged.
    for (const auto& [height, rate] : {std::pair{2340, 0.8205f}, {1440, 1.0f}, {1920, 1.0f}}) {
        Screen::get().setSize(1080, height);
        EXPECT_NEAR(Extension::VerticalScreenGetScaleRate(1080, 1920), rate, 1e-4);
    }
}

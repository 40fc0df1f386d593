/*
 * Changes level and mode by hand and checks which haze colour the manager sets at once or aims at.
 * TargetColor is empty while there is nothing to fade to.
 */
#include "game/ui/dormant/ColorManager.h"

#include "engine/render/scenery/Scenery.h"
#include "game/app/ModeChoice.h"
#include "game/data/PlayerDate.h"
#include "tests/game/ui/UiTest.h"

using ColorManagerTest = UiTest;

TEST_F(ColorManagerTest, TheHazeFollowsLevelAndMode)
{
    const Colour red(1, 0, 0, 1), green(0, 1, 0, 1), blue(0, 0, 1, 1);
    Show("<color-manager sceneries='#000000, #FF0000 #00FF00' boss='#000000' reward='#0000FF'/>");
    ColorManager& colours = *ColorManager::Instance();

    // Level 11 takes the first colour behind the comma, red, and level 12 the second, green.
    PlayerDate::mPlayLevel = 11;
    colours.ChangeColorWithoutWhilte();
    EXPECT_EQ(Scenery::current()->light().haze, vec3(red));
    colours.ReturnIsLerp();
    colours.RewardColor();
    // The haze is red already, and outside the reward mode RewardColor asks for nothing, so no
    // target arises.
    EXPECT_FALSE(colours.TargetColor());

    PlayerDate::mPlayLevel = 12;
    colours.ReturnIsLerp();
    EXPECT_EQ(colours.TargetColor(), green);

    PlayerDate::mPlayLevel = 11;
    ModeChoice::CurModeType = ModeType::rewardType;
    colours.RewardColor();
    EXPECT_EQ(colours.TargetColor(), blue);
    colours.ReturnIsLerp();
    EXPECT_EQ(colours.TargetColor(), red);

    for (const LevelAttackType type : {LevelAttackType::LevelElite, LevelAttackType::LevelBoss}) {
        colours.BossColor(type);
        // Only the boss turns the target black; at an elite level it is still red.
        EXPECT_EQ(colours.TargetColor(), type == LevelAttackType::LevelBoss ? Colour(0, 0, 0, 1) : red);
    }
}

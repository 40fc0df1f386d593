/*
 * Turns the grey screen on and off and follows the veil over the picture as time runs. Turning
 * grey takes seconds, turning back none, and an object in the scenery is hidden meanwhile.
 */
#include "engine/render/Veil.h"
#include "engine/render/scenery/Scenery.h"
#include "game/ui/display/GreySetManager.h"
#include "tests/game/GameTest.h"

using GreySetTest = GameTest;

TEST_F(GreySetTest, ColoursFadeAndComeBackAtOnce)
{
    GreySetManager& grey = GreySetManager::Instance();
    Start();
    EXPECT_FALSE(Veil::current());
    const Object& fire = Object::create("wujian_new_shu2", &Scenery::current()->object());

    grey.SetIsGreyScreen(true);
    Run(1);
    EXPECT_FALSE(fire.isActive());
    ASSERT_TRUE(Veil::current());
    EXPECT_NEAR(Veil::current()->grey, 0.4f, 0.01f);
    EXPECT_NEAR(Veil::current()->darkness, 1.3f, 0.01f);

    // The next fall begins with all colours.
    grey.SetIsGreyScreen(false);
    EXPECT_FALSE(Veil::current());
    EXPECT_TRUE(fire.isActive());
    Run(1);
    grey.SetIsGreyScreen(true);
    // Read before a step has passed: the fade starts from 0 again, not from where the last one
    // broke off.
    EXPECT_EQ(Veil::current()->grey, 0);
    Run(5);
    EXPECT_EQ(Veil::current()->grey, 1);
    EXPECT_EQ(Veil::current()->darkness, 2);
    grey.SetIsGreyScreen(false);
}

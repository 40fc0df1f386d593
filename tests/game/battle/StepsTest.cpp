/*
 * Listens to the sounds of an arena battle and expects twelve marching fighters to make about ten
 * steps together in three seconds, not ten each, and the way home to have a sound of its own.
 */
#include "game/main/script/ScriptEar.h"
#include "tests/game/battle/ArenaTest.h"

class StepsTest : public ArenaTest
{
protected:
    // In three seconds.
    long Steps(const std::string& sound)
    {
        // Drops what was heard earlier, so that only these three seconds count.
        ear.take();
        Run(3);
        return std::ranges::count_if(ear.take(),
                                     [&](const std::string& name) { return name.starts_with(sound); });
    }

    ScriptEar ear;
};

TEST_F(StepsTest, AnArmyIsHeardAsOneOnItsWayOutAndHome)
{
    // Miners would be heard first.
    Run(10);
    battle().player.Dismiss();
    battle().enemy.Dismiss();
    for (int i = 0; i < 12; ++i)
        Troop(sword, 30);
    Attack(battle().player);
    Run(0.5f);
    EXPECT_NEAR(Steps("soure_xiangqianpaobu"), 10, 1);

    battle().ChangeArmyState(battle().player, ArmyStateType::eGuard);
    EXPECT_GT(Steps("soure_fanhuipaobu"), 0);
}

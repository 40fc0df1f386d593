#include "tests/game/modes/EndlessTest.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/modes/endless/EndlessRecord.h"

using EndlessRunTest = EndlessTest;

TEST_F(EndlessRunTest, BeginsWithAChoiceAndGoesFromLevelToLevel)
{
    Enter(1);
    EXPECT_EQ(battle().recruits.Check(ArmyType::eArmySword_1), RecruitQueue::Refusal::Locked);
    EXPECT_EQ(AwaitChoice().Cards().size(), 3u);
    EXPECT_FALSE(manager.isGaming());
    battle().Choice()->beginnerGuidance();
    TakeFirstCard();
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 1);
    EXPECT_EQ(battle().player.gold, 1500);
    EXPECT_EQ(battle().player.CountOf(ArmyType::eArmyMill_4), 2);
    EXPECT_EQ(battle().player.headquarters->Hp, 1201);

    for (int i = 0; i < 12; ++i)
        battle().armyMaker.CreateArmy(ArmyType(i % 3));
    ASSERT_TRUE(Until([] { return battle().enemy.CountOf(ArmyType::eArmySword_1) == 10; }, 16));
    EXPECT_NEAR(battle().clock.now, 15, 0.1);
    // They are beaten in earnest.
    ASSERT_TRUE(Until([] { return battle().isLevelClear; }));
    const int survivors = battle().player.AttackNum();
    battle().recruits.AddArmy(ArmyType::eArmySword_1);
    AwaitChoice();
    EXPECT_TRUE(battle().player.fighters.empty());
    EXPECT_EQ(battle().monterDeadNum, 10);

    TakeFirstCard();
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 2);
    EXPECT_EQ(battle().player.AttackNum(), survivors);
    // The bodies were given back in a pause, and move all the same.
    const Fighter& first = *battle().player.fighters.front();
    const float z = first.GetPos().z;
    Run(2);
    EXPECT_GT(first.GetPos().z, z + 2);
    EXPECT_EQ(PlayerDate::mPlayLevel, 2001);
}

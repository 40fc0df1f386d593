/*
 * Tests the recruit queue of the current battle: what an order costs, how long it takes, which
 * limit refuses it and what a cancelled one pays back. SetUp fills the purse with 100000, so that
 * gold is short only where a test makes it so. Prices and times are read from ArmyManager and not
 * written out, so the tests hold when those change. Orders go in through AddArmy, and running the
 * battle turns them into fighters of the army one by one.
 */
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyManager.h"
#include "tests/game/battle/BattleTest.h"

using enum ArmyType;
using Refusal = RecruitQueue::Refusal;

// Nobody else joins or pays.
class RecruitTest : public BattleTest
{
protected:
    void SetUp() override
    {
        BattleTest::SetUp();
        army().gold = 100000;
    }

    static int Price(ArmyType type) { return ArmyManager::Instance().GetArmyInfo(int(type)).Price; }
    static float Time(ArmyType type) { return ArmyManager::Instance().GetArmyInfo(int(type)).MaskTime; }
    // How many more of a kind can be had.
    int Buy(ArmyType type, Refusal reason)
    {
        int count = 0;
        // Orders until the queue refuses, then makes sure that the expected limit stopped it and
        // not another.
        while (recruits().AddArmy(type) == Refusal::None)
            ++count;
        EXPECT_EQ(recruits().Check(type), reason);
        return count;
    }

    Army& army() { return manager.mCurMode()->player; }
    RecruitQueue& recruits() { return manager.mCurMode()->recruits; }
};

TEST_F(RecruitTest, BuildsOneAfterTheOther)
{
    const int before = army().CountOf(eArmySword_1);
    for (int i = 0; i < 3; ++i)
        recruits().AddArmy(eArmySword_1);
    // All three are paid for when ordered, before the first is built.
    EXPECT_EQ(army().gold, 100000 - 3 * Price(eArmySword_1));

    Run(Time(eArmySword_1) - 0.1f);
    EXPECT_EQ(recruits().CountOf(eArmySword_1), 3);
    Run(0.2f);
    EXPECT_EQ(recruits().CountOf(eArmySword_1), 2);
    EXPECT_EQ(army().CountOf(eArmySword_1), before + 1);
    // Left is the share still to go. The run is 0.1 past the first sword, so the second has used
    // 0.1 of its time; if a sword took 2 seconds, 0.95 would be left.
    EXPECT_NEAR(recruits().Left(eArmySword_1), 1 - 0.1f / Time(eArmySword_1), 0.03f);

    manager.mCurMode()->StartBuff();
    Run(Time(eArmySword_1) / 2);
    EXPECT_EQ(recruits().CountOf(eArmySword_1), 1) << "in a rage everybody hurries";
}

TEST_F(RecruitTest, CancelsTheLastOfAKind)
{
    for (const ArmyType type : {eArmySword_1, eArmyShooter_2, eArmySword_1})
        recruits().AddArmy(type);
    Run(0.5f);
    const float left = recruits().Left(eArmySword_1);
    recruits().CancelRemoveArmy(eArmySword_1);
    EXPECT_EQ(recruits().Left(eArmySword_1), left) << "the one in production goes on";
    recruits().CancelRemoveArmy(eArmySword_1);
    // With both swords gone the shooter still has its whole time to go; the progress of the
    // cancelled sword does not pass to it.
    EXPECT_EQ(recruits().Left(eArmyShooter_2), 1);
    // No sword is left to cancel, so this must not pay anything back.
    recruits().CancelRemoveArmy(eArmySword_1);
    EXPECT_EQ(army().gold, 100000 - Price(eArmyShooter_2));
}

TEST_F(RecruitTest, ThereAreNeverMoreThanSixMiners)
{
    const int free = manager.mCurMode()->InstansKuanBingNum;
    // Miners the battle gives for free count towards the six.
    EXPECT_EQ(Buy(eArmyMill_4, Refusal::Miners), 6 - free);
    recruits().CancelRemoveArmy(eArmyMill_4);
    EXPECT_EQ(Buy(eArmyMill_4, Refusal::Miners), 1);

    Run(10.5f);
    Buy(eArmyMill_4, Refusal::Miners);
    EXPECT_EQ(army().CountOf(eArmyMill_4) + recruits().CountOf(eArmyMill_4), 6);
}

TEST_F(RecruitTest, AnArmyHasAsManyHeadsAsItMay)
{
    Buy(eArmyShooter_2, Refusal::Heroes);
    Buy(eArmySword_1, Refusal::Heroes);
    EXPECT_EQ(recruits().HeroCount(), PlayerDate::mCurGameHeroCount);
    // The army is full and the purse too small at once; Gold is the answer, so the purse is looked
    // at before the heads.
    army().gold = Price(eArmySword_1) - 1;
    EXPECT_EQ(recruits().AddArmy(eArmySword_1), Refusal::Gold);
}

TEST_F(RecruitTest, ReliveGivesBackWhatStillWaits)
{
    for (const ArmyType type : {eArmySword_1, eArmyMill_4, eArmyMaster_3})
        recruits().AddArmy(type);
    recruits().ReliveGame();
    EXPECT_EQ(army().gold, 100000);
    EXPECT_EQ(recruits().CountOf(eArmyMaster_3), 0);
}

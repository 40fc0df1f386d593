/*
 * Checks what a player's troops gain when their number reaches 3, 6 and 9 of a kind, and that a
 * loss takes it away again. Recruit brings a kind up to a number and runs the clock so that the
 * count takes effect; the tests then compare the strength of one fighter.
 */
#include "tests/game/battle/BattleTest.h"

#include "game/data/PlayerDate.h"

// Beginners have a lucky number of 3.
class LuckyNumberTest : public BattleTest
{
protected:
    void SetUp() override
    {
        BattleTest::SetUp();
        PlayerDate::mPlayLevel = 2;
        manager.StartGame(ModeType::nomalType);
    }

    // With that many of its kind, when the dice have counted them.
    Fighter& Recruit(ArmyType type, int count)
    {
        Army& army = manager.mCurMode()->player;
        // Fills up to the number instead of adding it, so calls with 3, 6 and 9 in one battle end
        // with nine fighters.
        while (army.CountOf(type) < count)
            manager.mCurMode()->armyMaker.CreateArmy(type);
        manager.mCurMode()->clock.Run(0.5f);
        return **std::ranges::find(army.fighters, type, [](const auto& fighter) { return fighter->type; });
    }
};

TEST_F(LuckyNumberTest, ArchersOfEachTierAreBetterThanThoseBefore)
{
    const Fighter& archer = Recruit(ArmyType::eArmyShooter_2, 2);
    // A copy, because the strength of the archer itself changes with each tier.
    const Fighter::Strength base = archer.strength;
    Recruit(ArmyType::eArmyShooter_2, 3);
    EXPECT_FLOAT_EQ(archer.strength.attackSpeed, base.attackSpeed + 0.18f);
    EXPECT_FLOAT_EQ(archer.strength.attack, base.attack);
    Recruit(ArmyType::eArmyShooter_2, 6);
    EXPECT_FLOAT_EQ(archer.strength.attack, base.attack * 1.08f);
    // The range must not grow before the third tier.
    EXPECT_FLOAT_EQ(archer.strength.attackRang, base.attackRang);
    Recruit(ArmyType::eArmyShooter_2, 9);
    EXPECT_FLOAT_EQ(archer.strength.attackRang, base.attackRang + 1.5f);
}

TEST_F(LuckyNumberTest, ALossEndsATier)
{
    Fighter& mage = Recruit(ArmyType::eArmyMaster_3, 3);
    const float attack = mage.Base().attack;
    EXPECT_FLOAT_EQ(mage.strength.attack, attack * 1.2f);
    Army& army = mage.army;
    // Two mages are left of three, which is below the first tier. The bonus of a fifth has to be
    // gone at once, as no time passes before the check.
    army.fighters[army.AttackNum() - 1]->PlayDead();
    EXPECT_FLOAT_EQ(army.fighters[army.AttackNum() - 1]->strength.attack, attack);
}

TEST_F(LuckyNumberTest, WarriorsOfTheThirdTierDodgeAndStrikeBack)
{
    Fighter& warrior = Recruit(ArmyType::eArmySword_1, 9);
    Fighter& monster = *manager.mCurMode()->monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
    // Enough for all the blows: with 830 of 1000 landing, the warrior loses 83,000 of his 100,000.
    monster.Hp = warrior.Hp = 1e5f;
    int dodged = 0;
    for (int i = 0; i < 1000; ++i) {
        const float before = warrior.Hp;
        warrior.Blood(100, &monster);
        // A blow that leaves the health unchanged was dodged.
        dodged += warrior.Hp == before;
    }
    // 16 in a hundred, and as many give a fifth back.
    EXPECT_NEAR(dodged, 170, 40);
    // Of the 830 blows that land, about 141 are answered with a fifth of 80, which is 16 each and
    // about 2258 together.
    EXPECT_NEAR(1e5f - monster.Hp, 1000 * 0.83f * 0.17f * 80 * 0.2f, 600);
}

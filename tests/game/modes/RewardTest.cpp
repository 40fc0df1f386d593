/*
 * Plays rounds of the reward mode in game time and checks their shooting, carts, batches of
 * monsters, first-round tip, ending and prizes. The fixture starts a round through the manager; a
 * test then puts monsters on the range, shoots and lets time run before it looks at carts, misses
 * and combo. Each Enter starts another round, so the range is looked up anew through Current()
 * rather than kept. The prize is drawn without a battle, and the last three tests build a helper
 * object or scene themselves on an emptied range.
 */
#include "engine/platform/Input.h"
#include "engine/render/Camera.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelMessage.h"
#include "game/modes/dormant/Reward_ArmyCreate.h"
#include "game/modes/dormant/Reward_Scene.h"
#include "game/modes/dormant/Reward_Touch.h"
#include "game/modes/reward/ModeLogic_Reward.h"
#include "game/modes/reward/RewardPrize.h"
#include "tests/game/battle/BattleTest.h"

using Phase = ModeLogic_Reward::Phase;

class RewardTest : public BattleTest
{
protected:
    // The number of rounds already played, so 0 stands for the first round and 2 for the third.
    static constexpr int firstRound = 0;
    static constexpr int thirdRound = 2;

    ModeLogic_Reward& Enter(int roundsPlayed = thirdRound)
    {
        PlayerDate::mGameModeAwardCount = roundsPlayed;
        // The rhythm is static and outlives a round. Without this reset the -100 that EnterEmpty
        // leaves in it would also hold back the batches of the next round.
        Reward_Monster::rhythm = {};
        // TapUntilResult stops as soon as there is a result, so one left from an earlier round
        // would end it before the first tap.
        screen.hasWon.reset();
        manager.StartGame(ModeType::rewardType);
        return range();
    }
    // No batches come for a long time.
    ModeLogic_Reward& EnterEmpty()
    {
        Enter();
        // This has to follow Enter, which resets the rhythm.
        Reward_Monster::rhythm.addTime = -100;
        return range();
    }
    // Needs a round that has been entered, as it dereferences the current mode unchecked.
    static ModeLogic_Reward& range() { return *ModeLogic_Reward::Current(); }

    static Fighter& Put(ArmyType type, vec3 place) { return *range().monterMaker.Create(type, place); }
    static Fighter& PutDummy(vec3 place, ArmyType type = ArmyType::eArmySword_1)
    {
        Fighter& dummy = Put(type, place);
        // Keeps him where he was put, so that a test can rely on his distance from the carts.
        dummy.GetPlayType().Afflict(PlayStateType::vertigo, 100);
        return dummy;
    }
    void TapUntilResult(float secondsBetween)
    {
        // The limit of 60 on the round's clock lets a round that brings no result fail the test's
        // expectations instead of hanging it.
        while (!screen.hasWon && range().clock.now < 60) {
            range().Shoot();
            Run(secondsBetween);
        }
    }
};

TEST_F(RewardTest, AParkedCartShootsOneBoltThatTakesHalfAMonsterAndFliesOnlySoFar)
{
    EnterEmpty();
    const Fighter& near = PutDummy({2, 0, 30});
    const Fighter& far = PutDummy({-2, 0, 49});
    range().Shoot();
    Run(3);
    EXPECT_EQ(near.Hp, near.MaxHp) << "carts that still drive don't remember a tap";
    EXPECT_FALSE(near.IsLeader());

    // Three taps within 0.15 seconds must yield a single bolt: the near monster is left with
    // exactly half his life, and the one at 49 with all of it.
    for (int tap = 0; tap < 3; ++tap) {
        range().Shoot();
        Run(0.05f);
    }
    Run(2);
    EXPECT_EQ(near.Hp, near.MaxHp / 2);
    EXPECT_EQ(far.Hp, far.MaxHp);

    // The second half falls to this bolt, which makes a combo of 1. Four more seconds without a
    // kill take the combo back to 0, while the best one stays.
    range().Shoot();
    Run(2.5f);
    EXPECT_EQ(range().Kills().Kills(), 1);
    Run(4);
    EXPECT_EQ(range().Kills().Kills(), 0);
    EXPECT_EQ(range().Kills().Best(), 1);
}

TEST_F(RewardTest, EveryKindOfMonsterWrecksCartsAndThenBreaksThrough)
{
    for (const ArmyType kind : {ArmyType::eArmySword_1, ArmyType::eArmyShooter_2, ArmyType::eArmyMaster_3}) {
        EnterEmpty();
        Run(2);
        // With so strong an attack his blows settle the matter quickly, whatever life the carts
        // have.
        Put(kind, {0, 0, 30}).strength.attack = 1e6f;
        Run(25);
        EXPECT_EQ(range().Carts(), 0) << int(kind);
        EXPECT_EQ(range().Misses(), 1) << int(kind);
        EXPECT_EQ(range().Kills().Best(), 0) << int(kind);
    }
}

TEST_F(RewardTest, FiveBatchesOfTheRowAreFollowedByAMixedOneNearby)
{
    Enter();
    const float between = LevelMessage::Instance().GetRewardLevelInfo(1).creatMonsterTime;
    const Army& monsters = range().enemy;
    // Half an interval beyond the fifth batch, so that a small shift in time doesn't change the
    // count: 12 and 3 monsters from five batches. One interval later, at 6.5, the sixth has come
    // too.
    Run(between * 5.5f);
    EXPECT_EQ(monsters.CountOf(ArmyType::eArmySword_1), 12);
    EXPECT_EQ(monsters.CountOf(ArmyType::eArmyShooter_2), 3);
    Run(between);
    // Whoever is younger than one interval has come since the last look, so he belongs to the
    // mixed batch.
    const auto isNew = [&](const auto& monster) { return monster->Age() < between; };
    EXPECT_GE(std::ranges::count_if(monsters.fighters, isNew), 1);
    for (const auto& monster : monsters.fighters)
        EXPECT_TRUE(!isNew(monster) || monster->GetPos().z <= 39);

    // With 51 on the field, two further intervals must add nobody.
    const int crowd = 51;
    while (monsters.AttackNum() < crowd)
        PutDummy({0, 0, 60});
    Run(between * 2);
    EXPECT_EQ(monsters.AttackNum(), crowd);
}

TEST_F(RewardTest, AFirstRoundWaitsForItsTipWithFiveTargetsStandingStill)
{
    Enter(firstRound);
    const auto targets = [] {
        return std::ranges::count_if(range().enemy.fighters, [](const auto& monster) {
            return monster->stateType == PlayStateType::sit && monster->GetPos().z > 29;
        });
    };
    // The tip still stands at 4.7 seconds, with the 30 seconds of the round untouched, and has
    // gone by 4.9, along with the sitting targets. A third round is counting down after 0.7
    // already.
    Run(4.7f);
    EXPECT_EQ(range().CurrentPhase(), Phase::Tip);
    EXPECT_EQ(range().SecondsLeft(), 30);
    EXPECT_EQ(targets(), 5);
    Run(0.2f);
    EXPECT_EQ(range().CurrentPhase(), Phase::Countdown);
    EXPECT_EQ(targets(), 0);

    Enter(thirdRound);
    Run(0.7f);
    EXPECT_EQ(range().CurrentPhase(), Phase::Countdown);
}

TEST_F(RewardTest, AThirdMissInTheLastSecondEndsTheRoundOnce)
{
    struct : BattleView
    {
        void EndGame(bool) override { ++ends; }
        int ends = 0;
    } counter;
    manager.SetView(&counter);
    EnterEmpty();
    Run(29);
    // Four break through almost together, yet the misses stop at 3. The dummy farther off leaves
    // somebody to aim at, so that Shoot is refused because the round is over.
    for (int i = 0; i < 4; ++i)
        Put(ArmyType::eArmySword_1, {0, 0, 7});
    PutDummy({0, 0, 40});
    Run(1.55f);
    EXPECT_EQ(range().Misses(), 3);
    EXPECT_FALSE(range().Shoot());
    Run(8);
    EXPECT_EQ(counter.ends, 1);
    EXPECT_EQ(range().monterDeadNum, 0);
    // The counter is a local of this test, so the manager must let go of it before it is
    // destroyed.
    manager.SetView(&screen);
}

TEST_F(RewardTest, QuickFingersReachTheBestBoxOnTheFastestRowAndSlowOnesNone)
{
    PlayerDate::mPlayLevel = 12;
    // Only the fastest row has sent anybody by then.
    const auto enterFastest = [&] {
        // Rounds are entered again until one has a monster on the field after 0.48 seconds.
        do {
            Enter();
            Run(0.48f);
        } while (range().enemy.fighters.empty());
    };
    enterFastest();
    // Four taps a second must lead beyond a combo of 161, which already earns box 2 in the prize
    // test below. One tap a second has to stay under 50, where there is no box at all.
    TapUntilResult(0.25f);
    EXPECT_GT(range().Kills().Best(), 161);
    EXPECT_EQ(range().Misses(), 0);
    EXPECT_EQ(CameraAnimatior::Instance()->object().position().z, CameraAnimatior::home);

    enterFastest();
    TapUntilResult(1);
    EXPECT_LT(range().Kills().Best(), 50);
    EXPECT_EQ(range().Misses(), 3);
}

TEST(RewardPrize, GrowsWithTheComboAndEveryFifthLevel)
{
    struct Case
    {
        int combo;
        int level;
        std::optional<int> box;
        std::set<int64_t> coins;
    };
    // Coins are the combo times 10 for every full five levels, varied in steps of a tenth. Combo
    // 120 at level 23 gives 120 * 40 = 4800, drawn from 80 to 120 percent: 3840 to 5760. Level 4
    // has no full five, so its box holds 0 coins.
    const Case cases[] = {{49, 23, {}, {0}},
                          {50, 4, 0, {0}},
                          {50, 5, 0, {450, 500, 550}},
                          {120, 23, 1, {3840, 4320, 4800, 5280, 5760}},
                          {160, 5, 1, {1280, 1440, 1600, 1760, 1920}},
                          {161, 5, 2, {1449, 1610, 1771, 1932, 2093}}};
    for (const Case& wanted : cases) {
        std::set<int64_t> coins;
        // So many draws make it all but certain that each possible amount turns up, as the whole
        // set is compared.
        for (int i = 0; i < 300; ++i) {
            const RewardPrize prize = RewardPrize::Draw(wanted.combo, wanted.level);
            ASSERT_EQ(prize.box, wanted.box) << wanted.combo;
            coins.insert(prize.coins);
        }
        EXPECT_EQ(coins, wanted.coins) << wanted.combo;
    }
}

// --- what no round has yet

TEST_F(RewardTest, ASwipeCutsWhomItCrossesOnceAndMagesDeeper)
{
    Reward_Touch touch(EnterEmpty());
    Fighter& sword = PutDummy({-1, 0, 25});
    Fighter& mage = PutDummy({1, 0, 25}, ArmyType::eArmyMaster_3);
    const Fighter& behind = PutDummy({0, 0, 35});
    sword.strength.attack = mage.strength.attack = 2;
    const auto at = [](float x) { return *Camera::main()->canvasPoint({x, 0.6f, 25}); };

    // One press goes from left of both to their right and back, crossing each of them twice. The
    // expected losses, 6 and 12, are those of the whole press.
    Input::get().pressPointer(at(-2.5f));
    for (const float x : {-2.5f, 2.5f, -2.5f}) {
        Input::get().movePointer(at(x));
        Run(float(Clock::tick));
        touch.Update();
    }
    Input::get().releasePointer();
    EXPECT_FLOAT_EQ(sword.Hp, sword.MaxHp - 6);
    EXPECT_FLOAT_EQ(mage.Hp, mage.MaxHp - 12);
    EXPECT_EQ(behind.Hp, behind.MaxHp);
}

TEST_F(RewardTest, AFenceIsBrokenBeforeAnyCart)
{
    Reward_Scene::StartGameAwardObsArmy(EnterEmpty());
    const auto& fences = range().player.fences;
    ASSERT_EQ(fences.size(), 7u);
    Run(2);
    Put(ArmyType::eArmySword_1, {0, 0, 35}).strength.attack = 1e6f;
    // Looks every tenth of a second and stops at the first broken fence, so the carts are counted
    // before the monster can get much farther.
    while (std::ranges::all_of(fences, &ResistBase::IsAlive) && range().clock.now < 10)
        Run(0.1f);
    EXPECT_FALSE(std::ranges::all_of(fences, &ResistBase::IsAlive));
    EXPECT_EQ(range().Carts(), 5);
}

TEST_F(RewardTest, TheRecruiterSendsFreeHeroesWhoStayWithTheCarts)
{
    Reward_ArmyCreate recruiter(EnterEmpty());
    // A foe at 19 tempts the heroes, who must nevertheless stay below 17.
    PutDummy({0, 0, 19});
    for (int second = 0; second < 16; ++second) {
        recruiter.Update(1);
        Run(1);
    }
    const Army& heroes = range().player;
    EXPECT_GE(heroes.AttackNum(), 2);
    EXPECT_LE(heroes.AttackNum(), 4);
    EXPECT_EQ(heroes.gold, 0);
    for (const auto& hero : heroes.fighters) {
        EXPECT_EQ(hero->type, ArmyType::eArmySword_1) << "nothing else is unlocked";
        EXPECT_LT(hero->GetPos().z, 17);
        EXPECT_FALSE(hero->foe);
    }
}

/*
 * Plays endless runs in a real battle and checks what passes from one level to the next: fighters,
 * gold, buffs, the level reached and the coins paid. A level is entered, then cleared or skipped,
 * and a card has to be taken before the next one begins. Entering a level again stands for a game
 * that was left and continued, so what is expected after that must have been kept outside the
 * battle. Settings, PlayerDate and the buff manager are shared by the steps of a test, so the
 * order of the steps matters.
 */
#include "game/data/endless/EndlessTickets.h"
#include "tests/game/modes/EndlessTest.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "tests/game/GameTest.h"

using EndlessRunTest = EndlessTest;

TEST_F(EndlessRunTest, BeginsWithAChoiceAndGoesFromLevelToLevel)
{
    Enter(1);
    // While the first choice is open, recruiting is refused as locked.
    EXPECT_EQ(battle().recruits.Check(ArmyType::eArmySword_1), RecruitQueue::Refusal::Locked);
    EXPECT_EQ(AwaitChoice().Cards().size(), 3u);
    EXPECT_FALSE(manager.isGaming());
    battle().Choice()->beginnerGuidance();
    TakeFirstCard();
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 1);
    EXPECT_EQ(battle().player.gold, 1500);
    EXPECT_EQ(battle().player.CountOf(ArmyType::eArmyMill_4), 2);
    EXPECT_EQ(battle().player.headquarters->Hp, 1201);

    // The remainder runs through the enum values 0 to 2, so four of each are made.
    for (int i = 0; i < 12; ++i)
        battle().armyMaker.CreateArmy(ArmyType(i % 3));
    // The limit of 16 leaves one second beyond the 15 that EndlessLevelTest expects for level 1
    // with 4 archers.
    ASSERT_TRUE(Until([] { return battle().enemy.CountOf(ArmyType::eArmySword_1) == 10; }, 16));
    EXPECT_NEAR(battle().clock.now, 15, 0.1);
    // They are beaten in earnest.
    ASSERT_TRUE(Until([] { return battle().isLevelClear; }));
    // Counted before the next order, so that a soldier ordered after the level was cleared would
    // show up as one too many on level 2.
    const int survivors = battle().player.AttackNum();
    battle().recruits.AddArmy(ArmyType::eArmySword_1);
    AwaitChoice();
    EXPECT_TRUE(battle().player.fighters.empty());
    EXPECT_EQ(battle().monterDeadNum, 10);

    // A card moves the run on only if a level was cleared before it: the first pick left the level
    // at 1, this one makes it 2.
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

namespace {

const auto coins = GameTest::Coins;

// Notes what the screen would show.
struct EndlessScreen : EndlessView
{
    // Registers itself as the screen, so the moment of construction decides which events are
    // noted. Create it before the Enter whose events are to be counted.
    EndlessScreen() { ModeLogic_endless::SetScreen(this); }

    void UpdateEndLessCountShow(int left) override { counts.push_back(left); }
    void ShowEndlessHint(GameHint hint) override { hints.push_back(hint); }
    void PlayAnimCoinToMoneyPot(MoneyPot::Rise shown) override { rise = shown; }
    void ShowInheritHaveBuff(const EndlessResult& result) override { summary = result; }

    std::vector<int> counts;
    std::vector<GameHint> hints;
    MoneyPot::Rise rise;
    // Stays empty until the summary has been shown, so a test can tell a missing summary from one
    // without buffs.
    std::optional<EndlessResult> summary;
};

} // namespace

TEST_F(EndlessRunTest, ADecadeIsPaidInTheTickOfItsEndAndTheNextBeginsWithBossBuffs)
{
    const EndlessScreen shown;
    Give(Buff::jingXiKuaidi);
    buffs.addBuffList(Bufftype::ArcheryBuff, 0);
    // Starts at 2 so that the win has something to change: after the decade the value must be 1.
    Settings::get().set("EndlessDefeat", 2);
    EndlessTickets::BeginRun();
    Enter(9);
    for (int i = 0; i < 9; ++i)
        battle().armyMaker.CreateArmy(ArmyType::eArmyMill_4);
    // One fence is raised and destroyed on level 9, to see below that level 10 starts with it
    // whole again.
    battle().player.fences[0]->Raise();
    battle().player.fences[0]->Blood(1e6f, nullptr);
    ASSERT_TRUE(ClearLevel());
    EXPECT_EQ(shown.rise.from, 2740);
    EXPECT_EQ(shown.rise.by, 640);

    TakeFirstCard();
    EXPECT_EQ(battle().player.gold, 2500);
    EXPECT_EQ(battle().player.CountOf(ArmyType::eArmyMill_4), 6);
    EXPECT_EQ(battle().player.headquarters->Hp, 8743);
    for (const auto& fence : battle().player.fences)
        EXPECT_TRUE(fence->IsAlive() && fence->Hp == 1557);
    ASSERT_TRUE(Until([] { return !battle().enemy.fighters.empty(); }));
    EXPECT_EQ(battle().enemy.fighters[0]->MaxHp, 53370);

    // Taken after level 9, whose clearing showed a rise of 640. The 4902 coins that come with
    // level 10 are far more than its own rise of 704, since the whole decade is paid at once.
    const int64_t before = coins();
    ASSERT_TRUE(ClearLevel());
    EXPECT_EQ(shown.rise.by, 704);
    EXPECT_EQ(coins() - before, 4902);
    // The run stands at 11 and its buffs are gone before the victory is shown, so leaving the game
    // at this point loses nothing.
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 11);
    EXPECT_EQ(BuffManager::dangqianguanqia(), 10);
    EXPECT_TRUE(buffs.PlayBuffDate().empty() && buffs.everyList().empty());

    ASSERT_TRUE(Until([this] { return screen.hasWon.has_value(); }, 8));
    EXPECT_TRUE(*screen.hasWon);
    // The buff lists were found empty above, yet the summary still has two, so it can't be filled
    // from the lists as they are now.
    EXPECT_EQ(shown.summary->buffs.size(), 2u);
    const EndlessResult result = battle().Settle();
    EXPECT_TRUE(result.isDecadeWon && result.isNewBest);
    EXPECT_EQ(result.amounts.size(), 10u);
    // Settle hands out the result of a decade that is already paid. If it paid again, the
    // difference would be twice result.coins.
    EXPECT_EQ(coins() - before, result.coins);
    EXPECT_EQ(Settings::get().getInt("EndlessDefeat"), 1);

    Enter(11);
    EXPECT_EQ(battle().player.CountOf(ArmyType::eArmyMill_4), 6);
    EXPECT_EQ(battle().Terms().PlayendlessLevel(ArmyType::eArmySword_1), 4);
    EXPECT_TRUE(AwaitChoice().mCurBuffBoss());
    TakeFirstCard();
    // The boss card opens level 11 and doesn't use it up, as no level was cleared since Enter.
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 11);
    EXPECT_EQ(buffs.bossBuffNumList().size(), 8u);
}

TEST_F(EndlessRunTest, ALostRunIsPaidOnceAndGoesBackToItsCheckpoint)
{
    Settings::get().set("isPauseEndless", 0);
    buffs.BossBuffRemove(IdOf(Buff::fuHuo));
    // Level 24 lies inside the decade that starts at 21, so the checkpoint below can be told from
    // the level that was lost.
    Enter(24);
    // The second life clears the level, and both hold even if the game is left at once.
    battle().player.headquarters->Blood(1e9f, nullptr);
    EXPECT_TRUE(battle().IsEnd && battle().isLevelClear);
    Enter(24);
    // Level 24 counts as cleared, so this pick leads to 25, the LastLevel expected below. The next
    // blow to the headquarters loses, as the second life is spent.
    TakeFirstCard();
    battle().player.headquarters->Blood(1e9f, nullptr);
    Run(0.1f);
    EXPECT_EQ(screen.hasWon, false);

    const int gold = battle().player.gold;
    manager.ReliveGame();
    EXPECT_EQ(battle().player.gold, gold + 5000);
    EXPECT_EQ(battle().player.AttackNum(), 21);
    battle().player.headquarters->Blood(1e9f, nullptr);
    EXPECT_TRUE(battle().IsEnd);
    Run(10.1f);
    battle().player.headquarters->Blood(1e9f, nullptr);

    const int64_t before = coins();
    // Settle is called twice on purpose: the second call must return the same 6070 coins without
    // adding them again.
    EXPECT_EQ(battle().Settle().LastLevel, 25);
    EXPECT_EQ(battle().Settle().coins, 6070);
    EXPECT_EQ(coins() - before, 6070);
    // Lost on 25, the run falls back to 21, the first level of its decade.
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 21);
    EXPECT_EQ(Settings::get().getInt("isPauseEndless"), 1);
    EXPECT_EQ(Settings::get().getInt("EndlessDefeat"), 1);
    // The next run is left before its first pick, and continued.
    EXPECT_TRUE(EndlessTickets::BeginRun());
    Enter(21);
    // BeginRun returns true when a new run starts and false when one is continued. Entering level
    // 21 is enough to make the run count as begun, even with no card taken.
    EXPECT_FALSE(EndlessTickets::BeginRun());
    Enter(21);
    EXPECT_TRUE(battle().player.fighters.empty() && buffs.PlayBuffDate().empty());
    EXPECT_EQ(buffs.bossBuffNumList().size(), 9u);
    EXPECT_FALSE(AwaitChoice().mCurBuffBoss());
}

TEST_F(EndlessRunTest, AHeadStartLastsUntilItsDecadeIsWonOrLost)
{
    const auto level = [] { return battle().Terms().PlayendlessLevel(ArmyType::eArmySword_1); };
    // Asks for the head start before Enter. It is set once for the two entries that follow, so the
    // second one must find it saved.
    manager.Is_level = 1;
    Enter(10);
    // The game is closed and comes back.
    Enter(10);
    EXPECT_EQ(level(), 2);
    ASSERT_TRUE(ClearLevel());
    Enter(11);
    EXPECT_EQ(level(), 4);

    // With the head start level 11 gives 5 instead of 4, and Settle ends it although no level was
    // cleared.
    manager.Is_level = 1;
    Enter(11);
    EXPECT_EQ(level(), 5);
    battle().Settle();
    Enter(11);
    EXPECT_EQ(level(), 4);
}

TEST_F(EndlessRunTest, TheSecondRunOfADayPaysHalfAndTheFifthLeast)
{
    // What two cleared levels are worth, with so many runs started before.
    const int64_t worth[] = {265, 132, 132, 132, 53, 53, 53};
    // Inside the loop coins is the expected sum and hides the function of the same name. A ticket
    // is added in each round so that BeginRun can't fail for want of one.
    for (const int64_t coins : worth) {
        EndlessTickets::Add(1);
        ASSERT_TRUE(EndlessTickets::BeginRun());
        Enter(3);
        EXPECT_EQ(battle().Settle().coins, coins) << PlayerDate::mPlayEndLessCount;
    }
}

TEST_F(EndlessRunTest, OnlyMoreClearedLevelsAreANewBest)
{
    Settings::get().set("MaxEndlessLevel", 0);
    // Against the best so far the rounds compare 0 > 0, 2 > 0, 2 > 2, 1 > 2 and 3 > 2, so just the
    // second and the last are records.
    for (const int cleared : {0, 2, 2, 1, 3}) {
        const int best = Settings::get().getInt("MaxEndlessLevel");
        Enter(1);
        for (int level = 0; level < cleared; ++level) {
            TakeFirstCard();
            battle().SkipLevel();
        }
        // Opens one more level that stays uncleared, hence LastLevel is cleared + 1.
        TakeFirstCard();
        EXPECT_EQ(battle().Settle().LastLevel, cleared + 1);
        EXPECT_EQ(battle().Settle().isNewBest, cleared > best) << cleared;
    }

    // After a boss the best is the next level, which isn't cleared by that.
    Enter(10).SkipLevel();
    EXPECT_TRUE(battle().Settle().isNewBest);
    EXPECT_EQ(Settings::get().getInt("MaxEndlessLevel"), 11);
    // The stored best is already 11 when level 11 is cleared for the first time, and that must
    // still be a record. The second pass clears the same level and must not be one.
    for (const bool isFirst : {true, false}) {
        Enter(11);
        TakeFirstCard();
        battle().SkipLevel();
        TakeFirstCard();
        EXPECT_EQ(battle().Settle().isNewBest, isFirst);
    }
}

TEST_F(EndlessRunTest, ARecordIsToldEvenIfTheGameWasLeftOnTheWay)
{
    const auto clearLevel = [this] {
        TakeFirstCard();
        battle().SkipLevel();
    };
    Settings::get().set("MaxEndlessLevel", 1);
    // The first run clears two levels against a best of 1. The second does the same against its
    // own record, so it has nothing to tell.
    for (const bool isFirst : {true, false}) {
        Enter(1);
        clearLevel();
        clearLevel();
        // Left with a choice to make, and once more on the next level.
        Enter(2);
        TakeFirstCard();
        Enter(3);
        EXPECT_EQ(battle().Settle().isNewBest, isFirst);
    }

    // The boss's result has told it already.
    Enter(10).SkipLevel();
    EXPECT_TRUE(battle().Settle().isNewBest);
    Enter(11);
    TakeFirstCard();
    Enter(11);
    EXPECT_FALSE(battle().Settle().isNewBest);
}

TEST_F(EndlessRunTest, AChoiceAndTheCardThatAVideoAddedOutlastALeftGame)
{
    Give(Buff::liqiang);
    Enter(11);
    ASSERT_TRUE(ClearLevel());
    // Picks a card without confirming it, then adds the second card by video. The choice is still
    // open when the game is left.
    AwaitChoice().Pick(0);
    ASSERT_TRUE(battle().Choice()->VideoSucceedNormalMoreAdBuff());

    Enter(11);
    BuffChoice& again = AwaitChoice();
    // With the extra card two picks stand side by side: the first goes to the normal item, the
    // second to the added one. Nothing moves on until Confirm.
    again.Pick(2);
    again.Pick(1);
    EXPECT_EQ(again.mCurNormalItem(), 2);
    EXPECT_EQ(again.mCurNormalAdItem(), 1);
    again.Confirm();
    EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 12);

    EXPECT_FALSE(Enter(12).isLevelClear);
    ASSERT_TRUE(ClearLevel());
    // The added card belongs to the one choice it was earned in, so the choice after level 12
    // starts without it.
    EXPECT_FALSE(AwaitChoice().isCurChooseNormalAdBuff());
}

TEST_F(EndlessRunTest, EachLevelBeginsWithFourMinersAtMost)
{
    Enter(2);
    for (int level = 2; level <= 3; ++level) {
        int bought = 0;
        // Orders until the queue refuses. Level 3 must allow four again, so the orders from level
        // 2 may not count against it.
        while (battle().recruits.AddArmy(ArmyType::eArmyMill_4) == RecruitQueue::Refusal::None)
            ++bought;
        EXPECT_EQ(bought, 4) << "on level " << level;
        battle().SkipLevel();
        TakeFirstCard();
    }
}

TEST_F(EndlessRunTest, WavesSneakAreLedAndCallForRescue)
{
    const auto leaders = [] {
        return std::ranges::count_if(battle().enemy.fighters, [](const auto& m) { return m->Is_big(); });
    };
    // CurrentLevelNum is compared with the number of a wave here, not of a level.
    const auto awaitWave = [this](int wave) {
        return Until([=] { return battle().Waves()->CurrentLevelNum() == wave; });
    };
    // Sets the health to zero directly, without a blow. The dead leave the list in a later tick,
    // so callers have to let time run before they count.
    const auto beatAllBut = [](size_t spared) {
        for (size_t i = spared; i < battle().enemy.fighters.size(); ++i)
            battle().enemy.fighters[i]->Hp = 0;
    };
    // Counts monsters whose z lies outside the given strip, with half a unit of tolerance at both
    // ends.
    const auto countOutside = [](float least, float most) {
        return std::ranges::count_if(battle().enemy.fighters, [=](const auto& m) {
            return m->GetPos().z < least - 0.5f || m->GetPos().z > most + 0.5f;
        });
    };

    Enter(16);
    ASSERT_TRUE(awaitWave(1));
    EXPECT_GE(leaders(), 2);

    // Created after level 16 was entered, so that the hints of level 15 are not mixed with those
    // before.
    const EndlessScreen shown;
    Enter(15);
    // Sizes are read from the plan because the split may differ from one entry to the next. The
    // total of 38 does not.
    const std::vector<int> sizes = battle().Waves()->Plan().Sizes();
    ASSERT_TRUE(awaitWave(1));
    EXPECT_EQ(shown.hints, std::vector{GameHint::eSneakAttack});
    EXPECT_EQ(countOutside(30, 34), 0);
    beatAllBut(0);
    ASSERT_TRUE(Until([] { return battle().enemy.fighters.empty(); }));
    const float beaten = battle().clock.now;
    // One more tick lets the screen hear of the last deaths before its counts are read.
    step();
    EXPECT_EQ(shown.counts.front(), 38);
    EXPECT_EQ(shown.counts.back(), 38 - sizes[0]);

    ASSERT_TRUE(awaitWave(2));
    // The 20 seconds run from the end of the first wave, not from its arrival.
    EXPECT_NEAR(battle().clock.now - beaten, 20, 0.2);
    beatAllBut(1);
    ASSERT_TRUE(Until([&] { return shown.hints.size() == 2; }, 5));
    // One survivor of the second wave calls help as large as that wave, so sizes[1] + 1 monsters
    // are on the field.
    EXPECT_EQ(battle().enemy.AttackNum(), sizes[1] + 1);
    // But for the one who has called.
    EXPECT_EQ(countOutside(55, 59), 1);
    // The rescuers are beaten and the caller is spared again. Nobody has come three seconds later,
    // so a second call isn't answered.
    beatAllBut(1);
    Run(3);
    EXPECT_EQ(battle().enemy.AttackNum(), 1);
}

TEST_F(EndlessRunTest, MagicTowersPunishAnArmyThatGoesTooFarButNotOneThatWaits)
{
    Enter(22);
    // The shared pointer keeps the soldier readable after his death, when the battle may have
    // dropped him from its list.
    const auto bold =
        battle().armyMaker.CreateArmy(ArmyType::eArmySword_1, Entrance::InFormation)->shared_from_this();
    for (int i = 0; i < 40; ++i)
        battle().armyMaker.CreateArmy(ArmyType(i % 3), Entrance::InFormation);
    battle().ChangeArmyState(battle().player, ArmyStateType::eAttack);
    Run(20);
    // The army has marched past 55 and waits there, and nobody has been hurt.
    EXPECT_GT(bold->GetPos().z, 55);
    for (const auto& fighter : battle().player.fighters)
        EXPECT_EQ(fighter->Hp, fighter->MaxHp);

    // A target at 80 that can't move draws the army on beyond the place where it waited.
    Fighter& monster = *battle().monterMaker.Create(ArmyType::eArmySword_1, {0, 0, 80});
    monster.strength.moveSpeed = 0;
    ASSERT_TRUE(Until([&] { return bold->Hp < bold->MaxHp; }, 20));
    EXPECT_GT(bold->GetPos().z, 59);
    // The towers take health in halves of the maximum: with 100 at full health, 50 or 0 would be
    // left, and both give a remainder of 0. A second hit is therefore enough, and it has to come
    // within 4 seconds.
    EXPECT_EQ(std::fmod(bold->Hp, bold->MaxHp / 2), 0);
    EXPECT_TRUE(Until([&] { return !bold->IsAlive(); }, 4));
    EXPECT_TRUE(battle().IsEnd);
}

TEST_F(EndlessRunTest, ADismissedBuilderLeavesHisWorkToTheNext)
{
    Enter(4).armyMaker.CreateArmy(ArmyType::eArmyMill_4);
    const auto standing = [] {
        return std::ranges::count_if(battle().player.fences,
                                     [](const auto& fence) { return fence->IsAlive(); });
    };
    ASSERT_TRUE(Until([&] { return standing() == 2; }));
    battle().player.fences[0]->Blood(1e6f, nullptr);
    // This order is still in the queue when the level is skipped, and must be gone on the next
    // one.
    battle().recruits.AddArmy(ArmyType::eArmyMaster_3);
    battle().SkipLevel();
    TakeFirstCard();
    EXPECT_EQ(battle().recruits.CountOf(ArmyType::eArmyMaster_3), 0);
    // The result is ignored on purpose: this gives the new builder up to 15 seconds, and the next
    // lines look at single fences. He must carry on with the third one and leave the destroyed
    // first one down.
    Until([] { return battle().player.fences.back()->IsRaised(); }, 15);
    EXPECT_TRUE(battle().player.fences[2]->IsRaised());
    EXPECT_FALSE(battle().player.fences[0]->IsAlive());
}

TEST_F(EndlessTest, MonstersRunNobodyDown)
{
    Enter(5);
    bool hasMet = false;
    // Until is expected to run out of time here. Its condition also refills both sides in each
    // tick, to at least six monsters and about three soldiers, so that the fight never dries up.
    const bool hasCrashed = Until([&] {
        if (battle().player.AttackNum() < 3)
            battle().armyMaker.CreateArmy(ArmyType::eArmySword_1);
        for (int i = battle().enemy.AttackNum(); i < 6; ++i)
            battle().monterMaker.MoterCreateArmy(ArmyType::eArmySword_1);
        return std::ranges::any_of(battle().enemy.fighters, [&](const auto& monster) {
            // Once true it stays true. Without it the test would also pass if the two sides had
            // never met.
            hasMet = hasMet || (monster->foe && battle().enemy.IsAttacking());
            return monster->stateType == PlayStateType::crash;
        });
    });
    EXPECT_TRUE(hasMet);
    EXPECT_FALSE(hasCrashed);
}

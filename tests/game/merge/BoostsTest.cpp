/*
 * Checks the two boosts of the board: automatic merging, which also buys cards, and fivefold
 * income. Tests start a boost by tapping its button, or store its remaining seconds before Open so
 * that it is already running. The effects are read from the cards, the coins and the timers. Where
 * nothing may be bought, the coins are set to 0.
 */
#include "engine/platform/Input.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "tests/game/merge/BoardTest.h"

static const std::string automatic = "CompositeBG/Btn_AutoComposite";
static const std::string fiveTimes = "CompositeBG/Btn_double";

// The remaining time as it is stored, not as the button shows it.
static int autoSeconds()
{
    return Settings::get().getInt("autoCoinsComposite");
}

TEST_F(BoardTest, TheBoardMergesPairAfterPairByItself)
{
    Open({.cards = "0_1 1_2 0_1 1_2 3_90 3_90", .armies = "9|9|1|90", .coins = 0});
    Tap(automatic, 0);
    // Either slot may keep the merged card, so the sum is checked: 2 in one and 0 in the other.
    // That alone would also fit two cards of level 1, which the next line rules out.
    EXPECT_EQ(NewCompositeManager::Card(0).level + NewCompositeManager::Card(2).level, 2);
    EXPECT_NE(NewCompositeManager::Card(0).level, 1);
    // The second pair has to wait its turn.
    EXPECT_EQ(NewCompositeManager::Card(1).level, 2);
    Run(3);
    // One card of level 3 and an empty slot; two unmerged cards would give 4.
    EXPECT_EQ(NewCompositeManager::Card(1).level + NewCompositeManager::Card(3).level, 3);
    // 90 is the last level, so this pair must stay as it is.
    EXPECT_EQ(NewCompositeManager::Card(5).level, 90);
    EXPECT_FALSE(Shown("Root_NoEnoughCoins"));
    ExpectAtRest();
}

TEST_F(BoardTest, ARenewedBoostBuysOneCardASecondAndAnOfferHoldsIt)
{
    Settings::get().set("autoCoinsComposite", 3);
    Open({.armies = "19|19|1|1", .coins = 100000});
    // Lets the stored boost run out, so that the tap below renews it. It buys cards meanwhile,
    // which is why the coins are noted afterwards.
    while (autoSeconds() > 0)
        step();
    const int64_t before = Coins();
    Tap(automatic, 4.5f);
    // One card at once and one after each of four full seconds: five at 172, or 860 coins.
    EXPECT_EQ(before - Coins(), 5 * 172);
    EXPECT_EQ(Text(automatic + "/Txt_timer"), "116s");

    NewCompositeManager::Instance().Pause();
    Run(3);
    // The pause holds both the purchases and the countdown.
    EXPECT_EQ(before - Coins(), 5 * 172);
    EXPECT_EQ(autoSeconds(), 116);
}

TEST_F(BoardTest, AHandAmongAutomaticMergesLosesNoCard)
{
    Settings::get().set("autoCoinsComposite", 120);
    Open({.armies = "19|19|1|1", .coins = 100000});
    Random chance;
    while (autoSeconds() > 0) {
        const int from = chance.range(0, 8);
        hand.drag(Path(Slot(from)), Path(Slot(chance.range(0, 8))), chance.range(0.02f, 0.4f));
    }
    Run(2);
    // Each card is made of bought ones.
    int bought = 0;
    // Two cards make one of the next level, so level n stands for 2 to the power n - 1 bought
    // cards: a 3 for four of them. Merging keeps this sum. The armies are at 19, too high for
    // these cards to feed them.
    for (const BoardCard& card : BoardCards::cards)
        bought += card.IsEmpty() ? 0 : 1 << (card.level - 1);
    // Every 172 coins spent must be found again on the board. A lost or doubled card would break
    // the balance.
    EXPECT_EQ(bought, (100000 - Coins()) / 172);
    // Makes sure that the boost really was at work among the drags.
    EXPECT_GT(bought, 100);
    ExpectAtRest();
}

TEST_F(BoardTest, ATwinThatWasHeldMergesOnceItLiesInAnEmptySlot)
{
    Settings::get().set("autoCoinsComposite", 120);
    Open({.cards = "0_1", .coins = 0});
    hand.press(Path(Slot(0)));
    // The twin arrives while its partner is in the player's hand, and with no coins nothing else
    // can join them.
    NewCompositeManager::Instance().SpawnItem("", {0, 1});
    Run(1);
    EXPECT_TRUE(NewCompositeManager::FirstPair()) << "no card leaves the player's hand";
    Input::get().movePointer(*ScriptHand::place(Get(Slot(6))));
    // The board must see the pointer over the new slot before the card is let go.
    step();
    hand.release();
    Run(1.5f);
    EXPECT_FALSE(NewCompositeManager::FirstPair());
    ExpectAtRest();
}

TEST_F(BoardTest, ABoardWithoutRoomAndPairsLeavesNothingToDo)
{
    std::string cards;
    // Sixteen levels of one kind: no two cards match, and the army at 20 is above them all.
    for (int level = 1; level <= 16; ++level)
        cards += "0_" + std::to_string(level) + " ";
    Open({.cards = cards, .armies = "20|9|9|9"});
    Tap(automatic, 1);
    EXPECT_FALSE(Shown(automatic + "/Txt_timer"));
    EXPECT_TRUE(Shown("CompositeBG/RootTips/TutorialTipsDrag"));
    EXPECT_TRUE(Shown(automatic + "/Free")) << "and costs nothing";
}

TEST_F(BoardTest, ThreeAutomaticMergesADayAreFree)
{
    Settings::get().set("autoCoinsComposite", 500);
    Open({.coins = 0});
    // Leaves one second on the timer and waits until it has passed, so that the button can be
    // tapped anew.
    const auto runOut = [] {
        Settings::get().set("autoCoinsComposite", 1);
        Run(3.5f);
    };

    // Without a synchronised time the day is unknown, so no free use may be granted.
    const int64_t time = std::exchange(SDKManager::Synchronised_time, 0);
    Tap(automatic, 1);
    EXPECT_FALSE(Shown(automatic + "/Txt_timer"));
    EXPECT_EQ(Hint(), "Please try again later");
    SDKManager::Synchronised_time = time;

    for (const char* left : {"today: 2", "today: 1", "today: 0"}) {
        EXPECT_TRUE(Shown(automatic + "/Free"));
        Tap(automatic, 1.2f);
        EXPECT_NE(Hint().find(left), std::string::npos) << Hint();
        runOut();
    }
    EXPECT_TRUE(Shown(automatic + "/Txt_IOS/Img_ad"));
    Watch(automatic);
    EXPECT_EQ(autoSeconds(), 120);
    // The three free uses count as well: 3 + 1 = 4.
    EXPECT_EQ(PlayerDate::ADCOUNT(), 4);

    // Both clocks move on by a day; this one counts in milliseconds, the other in seconds.
    SDKManager::Synchronised_time += 24 * 3600 * 1000;
    Clock::get().pass(24 * 3600);
    runOut();
    EXPECT_TRUE(Shown(automatic + "/Free"));
}

TEST_F(BoardTest, TheLessonsOfferEachBoostOnceAndInTurn)
{
    PlayerDate::mCurFailedGameState = true;
    Open({.cards = fullBoard, .armies = "9|9|9|9", .coins = 20 * 172});
    EXPECT_TRUE(Shown(automatic + "/Tutorial_Auto"));
    EXPECT_FALSE(Shown(fiveTimes + "/Tutorial_Double"));
    Tap(automatic);
    EXPECT_GT(autoSeconds(), 0);
    // The use given by the lesson is not taken from the free ones of the day.
    EXPECT_EQ(Settings::get().getInt("dailyFreeComposite"), 0);

    // The second lesson comes when the board is opened again, not directly after the first.
    Tap("CompositeBG/Btn_back");
    Tap("Root_Bottom/Buttom/Btn_guide");
    EXPECT_TRUE(Shown(fiveTimes + "/Tutorial_Double"));
    Tap(fiveTimes);
    EXPECT_EQ(Text(fiveTimes + "/Txt_timer"), "120s");
    EXPECT_FALSE(Shown(fiveTimes + "/Tutorial_Double"));
}

TEST_F(BoardTest, CardsAndArmiesEarnFiveTimesAsMuchWhileTheBoostLasts)
{
    Settings::get().set("doubleCoinsTimer", 9);
    Open({.cards = "2_5", .armies = "5|5|6|6", .income = Income::Flows});
    // 5 * 14 = 70 in 7.5 seconds is 93.3 in ten, cut to 93.
    EXPECT_EQ(Text("CompositeBG/Coin"), "93/10s") << "14 every 7.5 s, five times";
    Run(7.7f);
    // The card earns 14 and the two unlocked armies 10 each: 34, paid five times.
    EXPECT_EQ(Coins(), 800 + 5 * 34);
    Run(8);
    // The second payment falls after the nine seconds of the boost and is a single one again: 5 +
    // 1 = 6 times 34.
    EXPECT_EQ(Coins(), 800 + 6 * 34);
    EXPECT_EQ(Text("CompositeBG/Coin"), "18/10s");
    NewCompositeManager::Instance().RecycleItem(0);
    step();
    EXPECT_EQ(Text("CompositeBG/Coin"), "0/10s");
}

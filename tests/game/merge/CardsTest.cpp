/*
 * Checks the rules of the merging board: what a drop, a purchase, a sale or a gift does to cards,
 * armies and coins, and which hints follow. The stored result has to be right at once, whereas the
 * pictures catch up over the next frames; tests therefore compare the settings first and call
 * ExpectAtRest after a run. Offers and milestones are observed through functions set in
 * BoardHooks. Rules that rest on chance are called many times and judged by their counts.
 */
#include "engine/platform/Application.h"
#include "engine/platform/Input.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/hub/offers/cards/UI_UpdateSpawnLevel.h"
#include "game/merge/BoardHooks.h"
#include "game/merge/UIManager.h"
#include "game/merge/buying/AutoSpawnFree.h"
#include "game/merge/buying/FreeUpgradeRoll.h"
#include "game/merge/buying/SpawnItemTypeRule.h"
#include "game/merge/dormant/UI_ADInfo.h"
#include "game/merge/parcel/ParcelClock.h"
#include "tests/game/merge/BoardTest.h"

namespace {

// One drop with the board and the armies before and after it. The milestone is the army level to
// be reported, 0 if there is none.
struct Drop
{
    const char* name;
    const char* cards;
    const char* armies;
    // Where the first slot's card is let go: a slot, or a way from where it lies.
    const char* to;
    const char* cardsAfter;
    const char* armiesAfter;
    int milestone = 0;
};

// A merged card below its army's level stays on the board. Level with it, it feeds the army and
// vanishes: 7 and 7 make 8, which lifts an army of 8 to 9. Two 4s make 5, above an army of 4, and
// take it to 6. At the end there is nothing left to feed: the 90 made of two 89s raises the army
// to 90 and stays.
const Drop drops[] = {
    {"Merges", "1_3 1_3", "9|9|1|1", "Slot1", "- 1_4", "9|9|1|1"},
    {"Moves", "1_3", "9|9|1|1", "Slot2", "- - 1_3", "9|9|1|1"},
    {"SwapsWithAnotherKind", "1_3 0_3", "9|9|1|1", "Slot1", "0_3 1_3", "9|9|1|1"},
    {"SwapsWithAnotherLevel", "1_3 1_4", "9|9|1|1", "Slot1", "1_4 1_3", "9|9|1|1"},
    {"CannotPassTheLastLevel", "1_90 1_90", "9|90|1|1", "Slot1", "1_90 1_90", "9|90|1|1"},
    {"MergesWithATwinThatItCovers", "1_3 1_3", "9|9|1|1", "+60,0", "- 1_4", "9|9|1|1"},
    {"SlidesBackFromOutside", "1_3 - 1_3", "9|9|1|1", "+0,-300", "1_3 - 1_3", "9|9|1|1"},
    {"FeedsFromOneBelow", "1_7 1_7", "9|8|1|1", "Slot1", "", "9|9|1|1"},
    {"FeedsUpToAReward", "1_8 1_8", "9|9|1|1", "Slot1", "", "9|10|1|1", 10},
    {"JumpsOverAReward", "1_4 1_4", "9|4|1|1", "Slot1", "", "9|6|1|1"},
    {"StaysAtTheLastLevel", "1_89 1_89", "9|89|1|1", "Slot1", "- 1_90", "9|90|1|1", 90},
};

} // namespace

class DropTest : public BoardTest, public testing::WithParamInterface<Drop>
{
};

TEST_P(DropTest, StoresAllInOneTickAndThenShowsIt)
{
    const Drop& drop = GetParam();
    Open({.cards = drop.cards, .armies = drop.armies});
    int earned = 0, shown = 0;
    // Added up, so that a milestone reported twice would show as a wrong sum.
    BoardHooks::get().MilestoneEarned = [&](BoardCard army) { earned += army.level; };
    BoardHooks::get().MilestoneShown = [&] { ++shown; };

    // A way begins with "+" and goes to the drag as it is; a slot's name needs the path of the
    // board before it.
    Drag(0, drop.to[0] == '+' ? drop.to : Path("CompositeBG/CompositeBoard/") + drop.to);
    // From the first tick on the stored values must be final. The animation runs meanwhile and may
    // not change them again.
    for (int tick = 0; tick < 120; ++tick) {
        ASSERT_EQ(Cards(), Stored(drop.cardsAfter));
        ASSERT_EQ(Armies(), drop.armiesAfter);
        ASSERT_EQ(earned, drop.milestone);
        step();
    }
    // Showing the reward comes later than earning it, so it is checked after the ticks.
    EXPECT_EQ(shown, drop.milestone ? 1 : 0);
    EXPECT_EQ(Text("CompositeBG/Root_itemShow/Civilian/Img_hint/Txt_level"),
              std::to_string(ArmyLevels::Of(1)));
    ExpectAtRest();
}

INSTANTIATE_TEST_SUITE_P(Board, DropTest, testing::ValuesIn(drops),
                         [](const auto& drop) { return drop.param.name; });

TEST_F(BoardTest, ANewCardMeetsItsArmy)
{
    Open({.armies = "7|5|1|1"});
    NewCompositeManager& board = NewCompositeManager::Instance();
    std::vector<int> milestones;
    BoardHooks::get().MilestoneEarned = [&](BoardCard army) { milestones.push_back(army.level); };

    // Above it, it leaves the army's former level on the board; level with it, it feeds.
    for (const BoardCard card : {BoardCard{1, 7}, {0, 7}, {0, 10}}) {
        board.SpawnItem("", card);
        Run(1.5f);
    }
    // The 7 lifts army 1 from 5 to 7 and leaves 1_5. The next 7 feeds army 0 from 7 to 8. The 10
    // lifts that army to 10 and leaves 0_8.
    EXPECT_EQ(Cards(), Stored("1_5 0_8"));
    EXPECT_EQ(Armies(), "10|7|1|1");
    EXPECT_EQ(milestones, std::vector{10});
    EXPECT_EQ(Settings::get().getText("shopItemLevel"), "5|1|1|1");

    // While one card flies to an army, the next one stays where it is.
    board.SpawnItem("", {1, 7});
    Run(0.3f);
    board.SpawnItem("", {1, 8});
    Run(1.5f);
    // Slot 2 is empty because its card fed the army, 7 to 8. The 8 would now match the army but
    // keeps the slot it was given.
    EXPECT_EQ(Cards(), Stored("1_5 0_8 - 1_8"));
    EXPECT_EQ(ArmyLevels::Of(1), 8);
    ExpectAtRest();
}

TEST_F(BoardTest, ABusySlotTakesNoCardAndAHeldCardIsLeftAlone)
{
    Open({.cards = "1_8 1_8 0_2"});
    // Two 8s make 9, level with the army, so the merged card sets off from slot 1 and keeps it
    // busy during the next drag.
    Drag(0, Path(Slot(1)));
    Drag(2, Path(Slot(1)));
    EXPECT_EQ(Cards(), Stored("- - 0_2"));
    // The army has reached 10, which is a milestone; the empty function keeps its reward from
    // opening anything.
    BoardHooks::get().MilestoneShown = [] {};
    Run(1.5f);

    hand.press(Path(Slot(2)));
    Input::get().movePointer({500, 1000});
    step();
    EXPECT_TRUE(Shown(Slot(2) + "/Item/Img_bg/Img_line"));
    // Coming into focus in the middle of a drag must not upset the held card: after the release it
    // returns to its slot.
    Application::get().onFocus(true);
    hand.release();
    Run(0.5f);
    EXPECT_EQ(Cards(), Stored("- - 0_2"));
    ExpectAtRest();
}

TEST_F(BoardTest, BuysAndSellsInOneTickEach)
{
    // Exactly the price of one card, so the second tap cannot buy.
    Open({.coins = 172});
    hand.tap(Path(buy));
    EXPECT_EQ(Coins(), 0);
    EXPECT_EQ(NewCompositeManager::Card(0).level, 1);
    const std::string one = Cards();

    Tap(buy);
    EXPECT_EQ(Cards(), one);
    // The box that tells of the lacking coins would cover the board during the drag.
    Tap("Root_NoEnoughCoins/Root_scale/Btn_back");

    Drag(0, Path("CompositeBG/RecycleBin"));
    // The balance was 0, so this is the refund itself, 35 below the price.
    EXPECT_EQ(Coins(), 137);
    EXPECT_EQ(Cards(), Stored(""));
    EXPECT_EQ(Hint(), "+137");
    ExpectAtRest();
}

TEST_F(BoardTest, NoCardSellsForMoreThanTheButtonAsks)
{
    Open({});
    for (int level = 1; level <= ArmyLevels::highest; ++level) {
        CardLevels::SetSpawnBtnLevel(level);
        // Otherwise buying and selling in turn would make coins out of nothing. The amounts are
        // texts and have to be compared as numbers.
        for (int kind = 0; kind < ArmyLevels::kinds; ++kind)
            ASSERT_LE(std::stoll(CardStats::Refund({kind, level})), std::stoll(CardStats::GetSpawnCoins()));
    }
}

TEST_F(BoardTest, LockedArmiesAddNothingToTheBattleValue)
{
    // At this level the last two kinds are still locked. Their high levels would stand out in the
    // sum if they counted.
    Open({.armies = "3|5|20|20"});
    EXPECT_EQ(CardStats::GetAllItemPower(),
              CardStats::GetItemPower({0, 3}) + CardStats::GetItemPower({1, 5}));
}

TEST_F(BoardTest, AFullBoardPointsToAPairOrToTheBin)
{
    Settings::get().set("ThreeMoveTavline", 4);
    Open({.cards = fullBoard, .armies = "9|9|9|9"});
    const std::string glove = "CompositeBG/RootTips/TutorialTipsDrag";
    Tap(buy, 0);
    // Slot 8 holds 1_1, the lowest card of the full board, and there the hint begins.
    EXPECT_LT(glm::distance(*ScriptHand::place(Get(glove)), *ScriptHand::place(Get(Slot(8)))), 1);
    Run(0.3f);
    EXPECT_EQ(Hint(), "Drag low level cards into the trash bin!");
    Run(3);
    EXPECT_TRUE(Shown(glove));
    EXPECT_EQ(Coins(), 800);

    Drag(8, Path("CompositeBG/RecycleBin"));
    EXPECT_FALSE(Shown(glove));
    // The freed slot 8 is the only gap, so the new card lands there and forms a pair with the 0_2
    // in slot 0.
    NewCompositeManager::Instance().SpawnItem("", {0, 2});
    Run(3.1f);
    for (int slot = 0; slot < NewCompositeManager::MAX_GRID_COUNT; ++slot)
        EXPECT_EQ(Shown(Slot(slot) + "/Item/Img_bg/Img_line"), slot == 0 || slot == 8) << slot;
    Tap(buy);
    EXPECT_EQ(Hint(), "No free slot. Merge some cards!");
    EXPECT_FALSE(Shown(glove));
}

TEST_F(BoardTest, APairIsFramedAfterThreeSecondsAndAgainAfterADrop)
{
    Open({.cards = "0_2 1_3 0_2"});
    const auto isFramed = [] {
        return Shown(Slot(0) + "/Item/Img_bg/Img_line") && Shown(Slot(2) + "/Item/Img_bg/Img_line");
    };
    // Part of the three seconds has already passed inside Open, so the frame appears between 2.4
    // and 2.6 seconds from here.
    Run(2.4f);
    EXPECT_FALSE(isFramed());
    Run(0.2f);
    EXPECT_TRUE(isFramed());

    // The hint comes while the other card is still held, and goes with its drop.
    hand.drag(Path(Slot(1)), Path(Slot(5)), 3.5);
    EXPECT_FALSE(isFramed());
    Run(3.1f);
    EXPECT_TRUE(isFramed());
}

TEST_F(BoardTest, TheButtonFavoursTheWeakestArmies)
{
    Open({.armies = "9|3|8|2", .level = 6});
    SpawnItemTypeRule rule;
    const auto shares = [&] {
        std::array<int, 4> counts{};
        for (int card = 0; card < 2000; ++card)
            ++counts.at(size_t(rule.GetControlledItemType()));
        return counts;
    };
    // Draws 2000 cards. A share may miss its mark by 70, well beyond the usual scatter, but a
    // locked kind must not come up at all.
    const auto expect = [&](std::array<int, 4> expected) {
        const std::array<int, 4> counts = shares();
        for (size_t kind = 0; kind < counts.size(); ++kind)
            EXPECT_NEAR(counts[kind], expected[kind], expected[kind] ? 70 : 0) << kind;
    };
    // Kinds 1 and 3, at levels 3 and 2, are the weakest: together they get nine cards in ten.
    expect({100, 900, 100, 900});
    ArmyLevels::itemMaxLevelAry = {9, 10, 8, 10};
    // Kinds 0 and 2 are the weaker ones now, yet the rule keeps its earlier favourites. One more
    // level for kind 3 below makes it change over.
    expect({100, 900, 100, 900});
    ArmyLevels::itemMaxLevelAry = {9, 10, 8, 11};
    expect({900, 100, 900, 100});

    PlayerDate::mEventValueMaxLevel = 3;
    // A fresh rule, since the old one remembers whom it favours.
    rule = {};
    expect({1000, 1000, 0, 0});
}

TEST_F(BoardTest, AnOfferedUpgradeHoldsThePurchaseBack)
{
    // At level 5 the offer must not come in 200 tries; from level 6 on it may.
    Open({.armies = "3|3|3|3", .coins = 100000, .level = 5});
    FreeUpgradeRoll roll;
    for (int purchase = 0; purchase < 200; ++purchase)
        ASSERT_FALSE(roll.JudgeShowADFree());

    PlayerDate::mPlayLevel = 6;
    std::optional<FreeUpgrade> offer;
    BoardHooks::get().FreeUpgradeDue = [&](const FreeUpgrade& due) { offer = due; };
    int purchases = 0;
    // The offer is a matter of chance, so the loop has an upper limit. The coins would last for
    // 581 cards.
    for (; purchases < 400; ++purchases) {
        hand.tap(Path(buy));
        if (offer)
            break;
        Run(0.25f);
        // Emptied after each purchase, or the board would fill up and refuse the next one.
        BoardCards::cards = {};
    }
    ASSERT_TRUE(offer);
    // Offers come with a sixth tap: after 5, 11 or 17 purchases and so on.
    EXPECT_EQ(purchases % 6, 5);
    // The tap that brought the offer has cost nothing, and no card has come of it either. After
    // five purchases 99140 coins are left.
    EXPECT_EQ(Coins(), 100000 - 172 * purchases);
    EXPECT_TRUE(NewCompositeManager::Card(0).IsEmpty());
    EXPECT_TRUE(offer->targetLevel == 3 || offer->targetLevel == 4);
}

TEST_F(BoardTest, AnotherPromptAboutCardsHoldsTheUpgradeBack)
{
    Open({.armies = "3|3|3|3", .coins = 1000000, .level = 6});
    FreeUpgradeRoll roll;
    // A single refusal would prove nothing, as the roll depends on chance; 200 in a row do.
    const auto offers = [&roll] {
        int count = 0;
        for (int purchase = 0; purchase < 200; ++purchase)
            count += roll.JudgeShowADFree();
        return count;
    };
    UI_UpdateSpawnLevel& prompt = *UIManager::Instance().UI_UpdateSpawnLevel.get();
    EXPECT_GT(offers(), 0);
    prompt.ShowHidePanel(true);
    EXPECT_EQ(offers(), 0);
    prompt.ShowHidePanel(false);
    // Gives the prompt time to close before the rolls count again.
    Run(0.5f);
    EXPECT_GT(offers(), 0);
}

TEST_F(BoardTest, AFreeCardIsATwinOfTheLowest)
{
    Open({.cards = "0_6 1_5 1_3", .income = Income::Flows});
    Run(33.5f);
    EXPECT_EQ(Cards(), Stored("0_6 1_5 1_3"));
    Run(1.5f);
    // The lowest card is 1_3, although it is neither the first on the board nor of the first kind.
    EXPECT_EQ(Cards(), Stored("0_6 1_5 1_3 1_3"));

    // The wait depends on the highest army, here the second one. From 10 to 11 it grows by 15
    // seconds, and at 41 it has reached the 140 that still hold at 90.
    for (const auto& [best, seconds] : {std::pair{10, 35}, {11, 50}, {40, 125}, {41, 140}, {90, 140}}) {
        ArmyLevels::itemMaxLevelAry = {1, best, 1, 1};
        EXPECT_EQ(AutoSpawnFree::FreeTime(), seconds);
    }
}

TEST_F(BoardTest, IncomeWaitsInStoreWhileTheHubIsClosed)
{
    // The card earns 14, the two armies that are unlocked 10 each.
    Open({.cards = "2_5", .armies = "5|5|6|6", .income = Income::Flows});
    Run(7.7f);
    EXPECT_EQ(Coins(), 834);

    Leave();
    ArmyLevels::itemMaxLevelAry[1] = 10;
    Run(8);
    EXPECT_EQ(Coins(), 834);
    // 14 from the card, 10 from the first army and 18 from the second, which has risen to level 10
    // meanwhile: 42.
    EXPECT_EQ(Settings::get().getText("mOutCompositeCoinCount"), "42");
    HubDoor::Instance().Return({BattleOutcome::GivenUp, HubTab::Merge});
    // The store is paid out on the return itself, 834 + 42, and is empty afterwards.
    EXPECT_EQ(Coins(), 876);
    EXPECT_EQ(PlayerDate::GetmOutCompositeCoinCount(), "0");
    EXPECT_EQ(Text("CompositeBG/Root_itemShow/Civilian/Txt_income"), "18");
}

TEST_F(BoardTest, APressedArmyTellsWhatItCanDo)
{
    Open({});
    // This army is still locked, so pressing it opens nothing.
    Tap("CompositeBG/Root_itemShow/Guner");
    EXPECT_FALSE(Shown("CompositeBG/Root_ArmyInfo"));
    // After 1.1 seconds the box is still open; another 0.3 see it closed without a tap.
    Tap("CompositeBG/Root_itemShow/Miner", 1.1f);
    EXPECT_EQ(Text("CompositeBG/Root_ArmyInfo/Info0"),
              "Capacity: " + CardStats::GetRoleInfoByType({0, 9}).attack);
    EXPECT_TRUE(Shown("CompositeBG/Root_ArmyInfo"));
    Run(0.3f);
    EXPECT_FALSE(Shown("CompositeBG/Root_ArmyInfo"));
}

TEST_F(BoardTest, AParcelWaitsForTheNextTabAndComesBackOnce)
{
    const std::string parcel = "Root_Top/Top/Root_express";
    Open({});
    // The parcel is due by now but does not appear over the open board.
    Run(180);
    EXPECT_FALSE(Shown(parcel));
    Tap("CompositeBG/Btn_back");
    EXPECT_TRUE(Shown(parcel));
    Tap("Root_Bottom/Buttom/Btn_shop");
    EXPECT_FALSE(Shown(parcel));
    Tap("Root_Bottom/Buttom/Btn_guide");
    EXPECT_TRUE(Shown(parcel));

    // Opens the question whether to leave the game and answers it with staying. The parcel must be
    // hidden while the question is shown.
    const auto keepPlaying = [&] {
        Input::get().pressKey(Key::Back);
        Run(0.5f);
        EXPECT_FALSE(Shown(parcel));
        hand.tap("GUI_HintPanel:Exit_Game/BG/Btn_BackGame");
        Run(0.5f);
    };
    keepPlaying();
    EXPECT_FALSE(Shown(parcel)) << "over the board";
    Tap("Root_Bottom/Buttom/Btn_tiaozhan");
    EXPECT_TRUE(Shown(parcel));
    keepPlaying();
    EXPECT_TRUE(Shown(parcel));

    ParcelClock::Instance().Restart();
    Run(100);
    // Starts the wait from zero again. If the 100 seconds before it counted, the parcel would
    // appear during the next 179.
    ParcelClock::Instance().Restart();
    Run(179);
    EXPECT_FALSE(Shown(parcel));
    Run(1.5f);
    EXPECT_TRUE(Shown(parcel));
}

TEST_F(BoardTest, TheStatisticsBoxCountsRewards)
{
    Open({});
    PlayerDate::CountAd();
    UIManager::Instance().UI_ADInfo->ShowHidePanel(true);
    Run(0.4f);
    EXPECT_EQ(Text("Root_adInfo/Root_scale/Txt_title"), "1");
    EXPECT_EQ(Text("Root_adInfo/Root_scale/Txt_failed"), std::to_string(PlayerDate::mUIShowFailedCount));
    Tap("Root_adInfo/Root_scale/Btn_back");
    EXPECT_FALSE(Shown("Root_adInfo"));
}

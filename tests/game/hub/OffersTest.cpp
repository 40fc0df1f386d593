/*
 * Checks the windows in which the hub offers coins, cards or a head start, mostly in exchange for
 * a video. A test opens an offer through a board hook, a saved value or a return from battle,
 * chooses how the next video ends, and compares the purse, the board and the reported coin events
 * with what the window promised. Two themes run through it: a video that was not watched gives
 * nothing, and a hurried second tap must not pay again. Windows also have to wait for each other,
 * so several tests follow their order over time.
 */
#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "engine/gui/touch/Sight.h"
#include "game/app/HubDoor.h"
#include "game/app/core/Utils.h"
#include "game/app/host/LocalHost.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/army/DoubleAttack.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"
#include "game/data/troops/CardStats.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/hub/HubTabs.h"
#include "game/hub/offers/HubOffers.h"
#include "game/main/script/ScriptHand.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/UIManager.h"
#include "game/merge/parcel/ParcelClock.h"
#include "game/ui/dialogs/HubWindows.h"
#include "tests/game/GameTest.h"

using Ending = LocalHost::Ending;

class OffersTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        Settings::get().set("mIsShowTutorialExpress", 1);
    }

    void TearDown() override
    {
        // The coming tests share this static value, and one test here overwrites it.
        PlayerDate::mEventValueMaxLevel = bestLevelBefore;
        GameTest::TearDown();
    }

    static void StartOn(HubTab tab)
    {
        Start();
        GUI_CompoundPanel::Get()->Tabs().ButtonSwitch(tab);
        Run(0.5f);
    }

    static Object& Get(const std::string& path) { return ScriptHand::get("GUI_CompoundPanel:" + path); }
    static bool Shown(const std::string& path) { return ScriptHand::isShown("GUI_CompoundPanel:" + path); }
    static std::string Text(const std::string& path) { return sight::text(Get(path)); }

    // Twice, as a hurried player does.
    void Tap(const std::string& path)
    {
        // The place is taken before the first tap, because that tap may remove the control. The
        // second tap goes to the bare point and hits whatever lies there by then, with no time in
        // between.
        const vec2 point = ScriptHand::place(Get(path)).value();
        EXPECT_TRUE(hand.tap("GUI_CompoundPanel:" + path).ends_with(path)) << path;
        hand.tap(std::to_string(int(point.x)) + "," + std::to_string(int(point.y)));
    }

    void Watch(const std::string& button, Ending ending)
    {
        LocalHost::Instance().SetNextVideo(ending);
        hand.tap("GUI_CompoundPanel:" + button);
        // A watched video runs longer than one that is closed or fails, so it gets more time
        // before the caller looks at the result.
        Run(ending == Ending::Succeed ? 5.2f : 1.2f);
    }

    // The amounts that the analytics were told of, by where they came from. The board's income is not among
    // them.
    static std::vector<std::string> Paid(const std::string& source)
    {
        std::vector<std::string> amounts;
        // An event counts if the source is among its values; its last value is taken as the
        // amount. The order is that of the payments.
        for (const auto& event : LocalHost::Instance().Events())
            if (event.name == "gainCoinEvent" && std::ranges::count(event.values, source) > 0)
                amounts.push_back(event.values.back());
        return amounts;
    }

    static void FillBoard()
    {
        // Each slot gets a card of its own level, 1, 2, 3 and so on, so none is left empty and no
        // two cards are alike.
        for (size_t slot = 0; slot < BoardCards::cards.size(); ++slot)
            BoardCards::cards[slot] = {0, int(slot) + 1};
    }

    // Read while the fixture is built, before SetUp and the test body can change it.
    const int bestLevelBefore = PlayerDate::mEventValueMaxLevel;
};

// --- coins

namespace {

// One row for CoinWindowTest. It calls prepare before the game starts, for what has to be saved by
// then, and open afterwards. An empty plainAmount says that the plain button pays nothing.
struct CoinWindow
{
    const char* name;
    std::function<void()> prepare;
    std::function<void()> open;
    const char* source;
    // Below "Root_scale": each button, and the text that tells what it pays.
    std::string video, videoAmount, plain, plainAmount;
};

void awayFor(int seconds)
{
    // Puts the saved stamp into the past, so that the next start takes the difference for an
    // absence.
    Settings::get().set("outlineTime", int(Utils::GetNowTimeStampSeconds() - seconds));
}

void comeHome(BattleOutcome outcome, int level)
{
    ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
    step();
    step();
    // A failed assertion leaves only this function; the calling test goes on.
    ASSERT_FALSE(GUI_CompoundPanel::Get()->resource->isActiveSelf());
    const bool isWon = outcome == BattleOutcome::Won;
    // The level given is the one after the battle. A victory that leads to 11 starts from 10 and
    // lets ChangePlayLevel raise it; a battle given up is not reported to it.
    PlayerDate::mPlayLevel = isWon ? level - 1 : level;
    if (outcome != BattleOutcome::GivenUp)
        PlayerDate::ChangePlayLevel(isWon);
    HubDoor::Instance().Return({outcome});
}

// The offline window has nothing to open it, as it comes by itself after a start with an old
// stamp. The salary needs a victory that leads to level 11.
const CoinWindow coinWindows[] = {
    {"Root_Exress", [] {}, [] { BoardHooks::get().ParcelTapped(); }, "delivery_reward",
     "Root_btn/Btn_express", "Root_btn/Btn_express/Txt_desc", "Root_btn/Btn_back", "Root_coins"},
    {"Root_OutLine", [] { awayFor(3600); }, [] {}, "offline_reward", "Btn_ad", "Btn_ad/Txt_desc", "Btn_back",
     "Txt_coins"},
    {"Root_salary", [] {}, [] { comeHome(BattleOutcome::Won, 11); }, "move_reward", "Btn_ad", "Txt_coins",
     "Btn_back", ""},
    {"Root_NoEnoughCoins", [] { Settings::get().set("guanggaoShuangbei", 15); },
     [] { BoardHooks::get().CoinsLacking(); }, "lack_coin", "Btn_adRecv", "Btn_adRecv/Txt_cotent", "Btn_back",
     ""},
};

} // namespace

class CoinWindowTest : public OffersTest, public testing::WithParamInterface<size_t>
{
protected:
    void SetUp() override
    {
        OffersTest::SetUp();
        // The order matters: saved values first, then the start that reads them, then the call
        // that opens the window. If the window is missing, the test body does not run.
        window.prepare();
        Start();
        window.open();
        Run(2);
        ASSERT_TRUE(Shown(window.name));
    }

    std::string Part(const std::string& path) const
    {
        return std::string(window.name) + "/Root_scale/" + path;
    }

    // The purse has it at once; the army may have earned a little meanwhile.
    void ExpectPaidOnce(const std::string& shown, int64_t before) const
    {
        // Measured before time goes on, so the coins have to be in the purse already while the
        // window is still closing.
        const int64_t gain = Coins() - before;
        Run(3);
        EXPECT_FALSE(Shown(window.name));
        EXPECT_FALSE(HubWindows::Instance().IsAnyOpen());
        const std::vector<std::string> paid = Paid(window.source);
        ASSERT_EQ(paid.size(), 1u);
        // The text may carry a factor or a plus sign: a payment of 1500 fits "1.5K 4X" as well as
        // "+1.5K".
        EXPECT_TRUE(shown.starts_with(CoinUnit::UnitConversion(paid[0], true)) ||
                    shown == "+" + CoinUnit::UnitConversion(paid[0], true))
            << shown << " against " << paid[0];
        // The tolerance is for what the army earns meanwhile and is too small to hide a second
        // payment of the usual size.
        EXPECT_NEAR(double(gain), std::stod(paid[0]), 20);
    }

    const CoinWindow& window = coinWindows[GetParam()];
};

TEST_P(CoinWindowTest, OnlyAWatchedVideoPaysAndThenWhatWasShown)
{
    // Read before the first video, as the promise has to hold through the failed attempts as well.
    const std::string shown = Text(Part(window.videoAmount));
    for (const Ending ending : {Ending::Fail, Ending::Close}) {
        Watch(Part(window.video), ending);
        EXPECT_TRUE(Paid(window.source).empty());
        EXPECT_TRUE(Shown(window.name));
    }
    const int64_t before = Coins();
    Watch(Part(window.video), Ending::Succeed);
    // The window is still visible just after the payment, so both buttons can be tapped, but
    // neither may pay now.
    Tap(Part(window.plain));
    Tap(Part(window.video));
    ExpectPaidOnce(shown, before);
}

TEST_P(CoinWindowTest, ThePlainAnswerCountsOnce)
{
    const int64_t before = Coins();
    // Without an amount the plain button is a refusal: the window closes and no coin event may be
    // reported.
    const std::string shown = window.plainAmount.empty() ? "" : Text(Part(window.plainAmount));
    Tap(Part(window.plain));
    if (!shown.empty())
        return ExpectPaidOnce(shown, before);
    Run(0.5f);
    EXPECT_FALSE(Shown(window.name));
    EXPECT_TRUE(Paid(window.source).empty());
}

// The rows are chosen by index, so a new one is tested without further change. Its name becomes
// part of the test's name and has to be unique, made of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(Hub, CoinWindowTest, testing::Range<size_t>(0, std::size(coinWindows)),
                         [](const auto& row) { return coinWindows[row.param].name; });

TEST_F(OffersTest, AfterManyVideosTheFactorsShrinkAndNoParcelComesEarly)
{
    // The factors hold up to and including 15 videos and shrink from 16 on, while the count shown
    // stops at 15/15. A quarter of 1.5K is 375, and three times that shows as 1.1K; 4.8K at four
    // times becomes 2.4K at two.
    const struct
    {
        int videos;
        const char* parcel;
        const char* prompt;
        const char* count;
        bool bringsParcel;
    } cases[] = {{7, "1.5K 4X", "4.8K 4X", "7/15", true},
                 {15, "1.5K 4X", "4.8K 4X", "15/15", true},
                 {16, "1.1K 3X", "2.4K 2X", "15/15", false}};
    StartOn(HubTab::Merge);
    for (const auto& expected : cases) {
        Settings::get().set("guanggaoShuangbei", expected.videos);
        BoardHooks::get().ParcelTapped();
        Run(2);
        EXPECT_EQ(Text("Root_Exress/Root_scale/Root_btn/Btn_express"), expected.parcel);
        EXPECT_EQ(Text("Root_Exress/Root_scale/num"), expected.count);
        Tap("Root_Exress/Root_scale/Root_btn/Btn_back");
        EXPECT_FALSE(ParcelClock::Instance().IsDue());
        Run(2);

        BoardHooks::get().CoinsLacking();
        Run(0.3f);
        EXPECT_EQ(Text("Root_NoEnoughCoins/Root_scale/Btn_adRecv"), expected.prompt);
        Tap("Root_NoEnoughCoins/Root_scale/Btn_back");
        // Asked right after the prompt was refused, with no time between. It was not due after the
        // parcel window above, so the refusal is what brings the parcel.
        EXPECT_EQ(ParcelClock::Instance().IsDue(), expected.bringsParcel);
        Run(0.3f);
    }
}

TEST_F(OffersTest, TheTimePlayedBeforeAKillIsNoTimeAway)
{
    const auto secondsAway = [] {
        return Utils::GetNowTimeStampSeconds() - Settings::get().getInt("outlineTime");
    };
    awayFor(3600);
    Start();
    // Longer than the 60 seconds the stamp may lag at the end, so a stamp renewed too early would
    // show here. It may only run again once the absence has been answered.
    Run(70);
    EXPECT_GT(secondsAway(), 3600) << "an unpaid absence is kept";
    Tap("Root_OutLine/Root_scale/Btn_back");
    Run(400);
    EXPECT_LE(secondsAway(), 60);
}

TEST_F(OffersTest, TheSalaryFollowsEveryFifthVictory)
{
    // The level is the one reached, so 6 and 11 follow the fifth and the tenth victory. Standing
    // on 6 after a defeat or a battle given up must not bring the offer again.
    const struct
    {
        BattleOutcome outcome;
        int level;
        bool isOffered;
    } cases[] = {{BattleOutcome::Won, 5, false},  {BattleOutcome::Won, 6, true},
                 {BattleOutcome::Lost, 6, false}, {BattleOutcome::GivenUp, 6, false},
                 {BattleOutcome::Won, 7, false},  {BattleOutcome::Won, 11, true}};
    Start();
    for (const auto& expected : cases) {
        comeHome(expected.outcome, expected.level);
        Run(0.6f);
        ASSERT_EQ(Shown("Root_salary"), expected.isOffered) << expected.level;
        // Answered at once, so that it can't be mistaken for the offer of the next row.
        if (expected.isOffered)
            Tap("Root_salary/Root_scale/Btn_back");
        Run(0.3f);
    }
}

TEST_F(OffersTest, WhatNobodyAskedForComesOneByOneAfterTheCoins)
{
    const auto isMatchOffered = [] { return ScriptHand::isShown("GUI_PowerReset:Btn_Close"); };
    Start();
    // Two offers are made due at once, and the coins set flying below hold both back. First
    // nothing may open, then the salary, and the match only after the salary was answered.
    PlayerDate::mPlayLevel = 20;
    PlayerDate::mIsShowPowerReset = true;
    Settings::get().set("salaryUnanswered", 1);
    GUI_CompoundPanel::Get()->Counters().PlayCoinFly("5000", vec3(0));
    Run(0.3f);
    EXPECT_FALSE(HubWindows::Instance().IsAnyOpen());
    Run(2);
    EXPECT_TRUE(Shown("Root_salary"));
    EXPECT_FALSE(isMatchOffered());

    Tap("Root_salary/Root_scale/Btn_back");
    Run(5);
    EXPECT_TRUE(isMatchOffered());
    // The match has a panel of its own outside the hub, but must count as an open window too.
    EXPECT_TRUE(HubWindows::Instance().IsAnyOpen());
    hand.tap("GUI_PowerReset:Btn_Close");
    Run(1);
    EXPECT_FALSE(HubWindows::Instance().IsAnyOpen());
}

// --- cards

static const std::string upgrade = "Root_AdFreeGet/Root_scale/";

TEST_F(OffersTest, TheFreeUpgradeSettlesItsPurchaseOnce)
{
    // A watched video gives the target level for nothing. The plain button sells a level for the
    // full price: 20 for a gain of 2, but already 22 for a gain of 4. The last row is at the upper
    // end, where 89 + 3 is cut to 90.
    const struct
    {
        int buyLevel, gain, target;
        bool watches;
        int level;
    } cases[] = {
        {20, 2, 22, true, 22}, {20, 2, 22, false, 20}, {20, 4, 24, false, 22}, {89, 3, 90, false, 89}};
    StartOn(HubTab::Merge);
    // No card of these is good enough to leave the board.
    ArmyLevels::itemMaxLevelAry.fill(ArmyLevels::highest);
    PlayerDate::ChangeCoinCount("9000000", true);
    for (const auto& expected : cases) {
        // Emptied for each row, so that the new card has to land in the first slot.
        BoardCards::cards = {};
        BoardHooks::get().FreeUpgradeDue({{1, expected.buyLevel}, expected.gain, expected.target, "1000000"});
        Run(1.4f);
        EXPECT_TRUE(NewCompositeManager::Instance().IsPaused());
        // The hook has only announced the purchase. Its price is taken with the answer, so the
        // purse is read after the window is open.
        const int64_t before = Coins();
        if (expected.watches) {
            // A closed video must leave the purchase undecided: no card yet, and the button still
            // usable.
            Watch(upgrade + "Btn_upLevel", Ending::Close);
            EXPECT_TRUE(BoardCards::cards[0].IsEmpty());
            Watch(upgrade + "Btn_upLevel", Ending::Succeed);
        } else {
            EXPECT_EQ(Text(upgrade + "Btn_back"), "Buy Lv." + std::to_string(expected.level) + " 1.0M");
            Tap(upgrade + "Btn_back");
        }
        EXPECT_NEAR(double(before - Coins()), expected.watches ? 0 : 1000000, 10000);
        EXPECT_EQ(BoardCards::cards[0], (BoardCard{1, expected.level}));
        // A second card here would mean that the hurried second tap had bought again.
        EXPECT_TRUE(BoardCards::cards[1].IsEmpty());
        EXPECT_FALSE(NewCompositeManager::Instance().IsPaused());
        Run(0.6f);
        EXPECT_FALSE(Shown("Root_AdFreeGet"));
    }
}

TEST_F(OffersTest, TheFreeUpgradeWantsRoomAndCoins)
{
    StartOn(HubTab::Merge);
    BoardHooks::get().FreeUpgradeDue({{1, 1}, 2, 3, "5000"});
    Run(1.4f);
    // The board fills up while the window is already open. The button has to look for room when it
    // is tapped, before a video is shown that could not be rewarded.
    FillBoard();
    Watch(upgrade + "Btn_upLevel", Ending::Player);
    EXPECT_FALSE(ScriptHand::isShown("Canvas/video(Clone)"));

    // With room again, only the coins are missing for a price of 5000, so the plain button leads
    // to the coin prompt and places no card.
    BoardCards::cards = {};
    hand.tap("GUI_CompoundPanel:" + upgrade + "Btn_back");
    Run(0.3f);
    EXPECT_TRUE(BoardCards::cards[0].IsEmpty());
    EXPECT_TRUE(Shown("Root_NoEnoughCoins"));
}

TEST_F(OffersTest, ABetterBuyLevelIsSuggestedToWhoeverNeedsAndCanPayIt)
{
    // The first row meets every condition, and each of the others breaks just one: the buy level,
    // the purse, the level played or the open tab.
    const struct
    {
        HubTab tab;
        int playLevel, buyLevel, coinsShort;
        bool isSuggested;
    } cases[] = {{HubTab::Merge, 9, 21, 0, true},
                 {HubTab::Merge, 9, 22, 0, false},
                 {HubTab::Merge, 9, 21, 2000, false},
                 {HubTab::Merge, 3, 21, 0, false},
                 {HubTab::Shop, 9, 21, 0, false}};
    Start();
    CardLevels::SetCardLevels(23);
    for (const auto& expected : cases) {
        GUI_CompoundPanel::Get()->Tabs().ButtonSwitch(expected.tab);
        PlayerDate::mEventValueMaxLevel = expected.playLevel;
        CardLevels::SetSpawnBtnLevel(expected.buyLevel);
        // The price belongs to the buy level, so it is read after that was set. A shortage of 0
        // leaves exactly the price, which has to be enough.
        const int64_t price = std::stoll(CardStats::SpawnLevelPrice());
        PlayerDate::mCoinCount = std::to_string(price - expected.coinsShort);
        BoardHooks::get().TopLevelReached();
        Run(0.4f);
        // The difference of the two addresses is the row's number, printed when the check fails.
        ASSERT_EQ(Shown("Root_updateSpawnLevel"), expected.isSuggested) << &expected - cases;
        if (!expected.isSuggested)
            continue;
        PlayerDate::mCoinCount = std::to_string(price * 3);
        Tap("Root_updateSpawnLevel/Root_scale/Btn_ad");
        EXPECT_EQ(CardLevels::spawnBtnLevel(), expected.buyLevel + 1);
        // Three prices in the purse and two left: the step up costs one, and a hurried second tap
        // nothing more.
        EXPECT_NEAR(double(Coins()), double(price * 2), 100);
        Run(0.3f);
    }
}

TEST_F(OffersTest, UnlocksComeInTurnAndBeforeThePromptForCoins)
{
    const std::string unlock = "UI_ShowUnlockLevel/Root_scale/";
    StartOn(HubTab::Merge);
    const BoardHooks& board = BoardHooks::get();
    // The prompt for coins is asked for first but has to let the unlock pass, which itself waits
    // until the board has shown the milestone.
    board.CoinsLacking();
    board.MilestoneEarned({1, 5});
    Run(0.5f);
    EXPECT_FALSE(Shown("UI_ShowUnlockLevel"));
    board.MilestoneShown();
    Run(0.6f);
    EXPECT_FALSE(Shown("Root_NoEnoughCoins"));
    // Earned while the first unlock is still open, so it has to queue up and not replace it.
    board.MilestoneEarned({0, 30});
    board.MilestoneShown();

    for (const auto& [coins, caption] : {std::pair{"+1.5K", "ATK:"}, {"+36.0K", "Capacity:"}}) {
        EXPECT_EQ(Text(unlock + "Img_coins"), coins);
        EXPECT_TRUE(Text(unlock + "Txt_attack").starts_with(caption));
        Tap(unlock + "Btn_express");
        Run(2);
    }
    EXPECT_EQ(Paid("levelup_reward"), (std::vector<std::string>{"1500", "36000"}));
    // The early request for the coin prompt must not leave a window behind once both rewards are
    // paid.
    EXPECT_FALSE(HubWindows::Instance().IsAnyOpen());
}

// --- what no control opens yet

TEST_F(OffersTest, TheQuickAttackStartsARichBattleAndCountsThreeMinutes)
{
    const std::string button = "Root_Bottom/Buttom/Btn_NewNomal";
    Start();
    EXPECT_FALSE(Shown(button));
    // The button is hidden in the normal hub, so the test switches it on.
    Get(button).setActive(true);
    hand.tap("GUI_CompoundPanel:" + button);
    Run(0.3f);
    for (const Ending ending : {Ending::Close, Ending::Fail, Ending::Succeed}) {
        // Checked at the head of each round, so the second and third rounds prove that the closed
        // and the failed video started nothing.
        EXPECT_FALSE(ModeLogicManager::Instance().Is_double_Attack);
        EXPECT_FALSE(Shown(button + "/Btn_NewNomalCountdown"));
        Watch("Root_NewNomalDoubleAttack/Root_scale/Btn_adRecv", ending);
    }
    EXPECT_EQ(Text(button + "/Btn_NewNomalCountdown"), "03:00");
    EXPECT_TRUE(ModeLogicManager::Instance().Is_double_Attack);
    // The flag of the mode manager is separate from DoubleAttack, which has to stay off.
    EXPECT_FALSE(DoubleAttack::IsOn());
    Run(3);
    EXPECT_TRUE(ABUIManagerDepend::Instance().CheckIsActive("GUI_GamePanel"));
    // 180 seconds less the 3 that have passed; the countdown keeps running after the battle has
    // opened.
    EXPECT_EQ(Settings::get().getInt("SetNewDoubleTime"), 177);
}

TEST_F(OffersTest, AnInterruptedQuickCountdownBeginsAgainAndEnds)
{
    // The saved 42 only tells that a countdown was running. It starts again from 180, so it is
    // still visible after 178 seconds and gone after 182, with 180 saved for the next time.
    Settings::get().set("SetNewDoubleTime", 42);
    Start();
    const Object& clock = Get("Root_Bottom/Buttom/Btn_NewNomal/Btn_NewNomalCountdown");
    Run(178);
    EXPECT_TRUE(clock.isActiveSelf());
    Run(4);
    EXPECT_FALSE(clock.isActiveSelf());
    EXPECT_EQ(Settings::get().getInt("SetNewDoubleTime"), 180);
}

TEST_F(OffersTest, TheHeadStartTellsOfItsVideo)
{
    Start();
    int watched = 0;
    UI_levelOne& prompt = *UIManager::Instance().UI_levelOne.get();
    // Only a watched video may raise the count. The refusal, the closed and the failed video
    // before it must leave it alone, so it ends at 1.
    prompt.VideoWatched.Add([&] { ++watched; });
    prompt.ShowHidelevelOne(true);
    Run(0.3f);
    Tap("Root_levelOne/Root_scale/Btn_back");
    Run(0.3f);
    EXPECT_FALSE(Shown("Root_levelOne"));

    prompt.ShowHidelevelOne(true);
    Run(0.3f);
    for (const Ending ending : {Ending::Close, Ending::Fail, Ending::Succeed})
        Watch("Root_levelOne/Root_scale/Btn_adRecv", ending);
    Run(0.3f);
    EXPECT_EQ(watched, 1);
    EXPECT_FALSE(Shown("Root_levelOne"));
}

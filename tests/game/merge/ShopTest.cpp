/*
 * Drives the shop screen by tapping object paths and then compares coins, labels, red dots, stored
 * settings and sent events with what the player should find. Open loads a save and goes to the
 * shop; the tests in which that visit would spoil the result open the board alone. Progress lives
 * in PlayerDate, Settings and singletons, so a test writes its starting values there and then runs
 * the clock or taps for the screen to notice. Videos go through LocalHost, which ends them as the
 * test tells it.
 */
#include "engine/gui/text/Text.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/data/PlayerDate.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/data/troops/CardLevels.h"
#include "game/merge/UIManager.h"
#include "game/merge/army/UI_ItemShow.h"
#include "game/merge/shop/UI_CompositeShop.h"
#include "tests/game/merge/BoardTest.h"

using Ending = LocalHost::Ending;

static const std::string shop = "Root_shop/Root_scale/";
// Root_shop occurs twice in this path, once as the whole screen and once as the page of buffs and
// freebies inside it.
static const std::string buffs = shop + "Root_shop/";

class ShopTest : public BoardTest
{
protected:
    void Open(const Save& save) { BoardTest::Open(save, "Btn_shop"); }
    static std::string Row(int row)
    {
        // Row 0 has no number: Row(0) ends in "Shop_item/", Row(5) in "Shop_item (5)/".
        return shop + "Root_hero/List/Shop_item" + (row ? " (" + std::to_string(row) + ")" : "") + "/";
    }
    static std::string Answer() { return Text(shop + "Txt_hintRoot"); }
};

TEST_F(ShopTest, TheBuyLevelStaysBelowTheWeakestArmy)
{
    Open({.coins = 100000000, .level = 6});
    // Level 5 with a weakest army of 5 is refused, while a weakest of 6 lets it rise to 6. At 90
    // both limits apply, and the answer has to be the one about the maximum.
    const struct
    {
        int buyLevel;
        int weakest;
        int buyLevelAfter;
        const char* answer;
    } cases[] = {{5, 5, 5, "Raise your heroes' lowest level first!"},
                 {5, 6, 6, ""},
                 {89, 90, 90, ""},
                 {90, 90, 90, "Max merge Lv reached"}};
    for (const auto& expected : cases) {
        CardLevels::SetSpawnBtnLevel(expected.buyLevel);
        // The weakest stands in third place among armies of 90, so a check that looked at the
        // first entry alone would let the refused case through.
        ArmyLevels::itemMaxLevelAry = {90, 90, expected.weakest, 90};
        const int64_t before = Coins();
        Tap(Row(5) + "Root_unLock/Btn_upLevel");
        EXPECT_EQ(CardLevels::spawnBtnLevel(), expected.buyLevelAfter);
        // Two truths are compared here: coins may go exactly when the level rises, so a refusal
        // that still charges fails as well.
        EXPECT_EQ(before - Coins() > 0, expected.buyLevelAfter > expected.buyLevel);
        EXPECT_EQ(Answer(), expected.answer);
        // The second case expects an empty hint right after the first has left one, so the old
        // hint needs time to go.
        Run(1);
    }
    EXPECT_EQ(Text(Row(5) + "Root_unLock/Txt_level"), "LV.90");
}

TEST_F(ShopTest, ATowerThatCantRiseSaysWhy)
{
    Open({.armies = "1|1|1|1"});
    for (const auto& [level, answer] : {std::pair{1, "Raise your heroes' lowest level first!"},
                                        {90, "The tower has reached its highest level!"}}) {
        // The level is changed with the shop already open, so the answer has to follow the value
        // at the moment of the tap.
        PlayerDate::playjianTaLevel = level;
        Tap(Row(6) + "Root_max");
        EXPECT_EQ(Answer(), answer);
        Run(1);
    }
}

TEST_F(ShopTest, TheHostHearsWhereItsVisitorsComeFrom)
{
    Open({});
    EXPECT_EQ(Settings::get().getText("sychronisedKey").size(), 13u);
    for (const auto& [tab, event] : {std::pair{"Root_Bottom/Buttom/Btn_guide", "Button_1_Intensify_Shop"},
                                     {"Root_shop/Root_scale/BackBg/Btn_back", "Button_1_Shop"}}) {
        Tap(tab);
        // Going away from the shop sends events too. They are dropped here, so that the list holds
        // what the return alone has sent.
        LocalHost::Instance().ForgetEvents();
        Tap("Root_Bottom/Buttom/Btn_shop");
        std::vector<std::string> visits;
        for (const LocalHost::Event& sent : LocalHost::Instance().Events())
            if (sent.name.ends_with("_Shop"))
                visits.push_back(sent.name);
        // Comparing the whole list also catches a visit that is reported twice.
        EXPECT_EQ(visits, std::vector<std::string>{event});
    }
}

TEST_F(ShopTest, AGloveLeadsToTheFirstBuyLevel)
{
    const std::string onTab = "Root_Bottom/Buttom/Btn_shop/Tutorial_Shop";
    const std::string onRow = Row(5) + "Root_unLock/Tutorial_UpLevel";
    Open({.armies = "2|2|2|2", .coins = 10000, .level = 5});
    // At level 5 this touch costs nothing. The same button takes 2240 coins further down, once the
    // level is 6.
    hand.tap(Path(Row(5) + "Root_unLock/Btn_upLevel"));
    EXPECT_EQ(Coins(), 10000);

    PlayerDate::mEventValueMaxLevel = 6;
    PlayerDate::mPlayLevel = 2;
    // The board is left and entered again, so that it opens with the new level. From there the
    // glove goes from the tab to the row, and disappears with the purchase.
    Leave();
    ComeBack(BattleOutcome::GivenUp);
    EXPECT_TRUE(Shown(onTab));
    Tap("Root_Bottom/Buttom/Btn_shop");
    EXPECT_FALSE(Shown(onTab));
    EXPECT_TRUE(Shown(onRow));
    Tap(Row(5) + "Root_unLock/Btn_upLevel");
    EXPECT_FALSE(Shown(onRow));
    EXPECT_EQ(Coins(), 10000 - 2240);
}

TEST_F(ShopTest, TheFreeCardStaysUntilItWasPlaced)
{
    Open({.cards = fullBoard, .armies = "9|9|9|9", .level = 6});
    // Gives the row whose free button is visible, or -1 if there is none. It is asked again after
    // each wait, since the row is drawn by chance.
    const auto offer = [] {
        for (int kind = 0; kind < ArmyLevels::kinds; ++kind)
            if (Shown(Row(kind) + "Root_unLock/Btn_buy/Root_adFree"))
                return kind;
        return -1;
    };
    // A roll may bring nothing, hence several waits of 180 seconds. If each succeeds with the
    // chance of 0.3 measured in WhatNoButtonAsksFor, 20 blanks in a row have a chance of 0.7^20,
    // below one in a thousand.
    for (int rolls = 0; rolls < 20 && offer() < 0; ++rolls)
        Run(180);
    const int kind = offer();
    ASSERT_GE(kind, 0);
    const std::string button = Row(kind) + "Root_unLock/Btn_buy/Root_adFree";

    Tap(button);
    // With a full board the tap has to be refused before a video is asked for, or the player would
    // watch it for nothing.
    EXPECT_FALSE(SDKManager::IsVideoPending());
    EXPECT_EQ(Answer(), "No free slot. Merge some cards!");

    NewCompositeManager::Instance().RecycleItem(0);
    const int64_t coins = Coins();
    // Success comes last because it uses up the offer. The check at the top of each pass looks at
    // what the ending before it has left: after Close and Fail slot 0 is still empty and the
    // button still works.
    for (const Ending ending : {Ending::Close, Ending::Fail, Ending::Succeed}) {
        EXPECT_TRUE(NewCompositeManager::Card(0).IsEmpty());
        Watch(button, ending);
        Run(0.2f);
    }
    EXPECT_EQ(NewCompositeManager::Card(0), (BoardCard{kind, 1}));
    EXPECT_EQ(Coins(), coins);
    EXPECT_EQ(offer(), -1);
}

TEST_F(ShopTest, ABuffPromisesWhatBattlesGive)
{
    // The entries belong to Buff0 to Buff3. Buff2 has 2 of its 3 videos, Buff3 lacks one of 20, so
    // a single video finishes it.
    PlayerDate::mShopBuffItemVideoCountList = {0, 0, 2, 19};
    Open({});
    Tap(shop + "Btn_shop");
    const std::string archer = buffs + "Root_Buff/BuffList/Buff2/";
    const std::string mage = buffs + "Root_Buff/BuffList/Buff3/";
    EXPECT_EQ(Text(archer + "Btn_Video") + ", " + Text(archer + "Des") + ", " + Text(archer + "ProgressBg"),
              "Attack Range +3%, Watch 3 videos, 2/3");

    Watch(mage + "Btn_Video");
    EXPECT_EQ(Settings::get().getInt("SetBianQiang4"), 1);
    EXPECT_EQ(Text(mage + "Des") + ", " + Text(mage + "ProgressBg"), "All videos watched, 20/20");
    Run(0.2f);
    Tap(mage + "Btn_Video");
    EXPECT_FALSE(SDKManager::IsVideoPending());

    Tap(buffs + "Root_Buff/Btn_Buff");
    // Unfinished buffs count nothing: the archers' two videos of three still give +0%, while the
    // completed one gives its 50%.
    EXPECT_EQ(Text(buffs + "Root_AllBuff/List"), "Capacity +0% HP +0% Attack Range +0% Damage +50%");
    Tap(buffs + "Root_AllBuff/Btn_Back");
    EXPECT_FALSE(Shown(buffs + "Root_AllBuff"));
}

TEST_F(ShopTest, FreebiesAreTakenOnceUntilTheShopIsRestocked)
{
    const std::string card = buffs + "Root_Free/Item0/Btn_Video";
    const std::string tickets = buffs + "Root_Free/Item2/Btn_Video";
    Settings::get().set("ticketTcount", 0);
    Open({.cards = fullBoard, .armies = "8|8|8|8"});
    // Without a synchronised time the freebies are put off. The label is read straight after the
    // tap, before the second that follows brings the time.
    SDKManager::Synchronised_time = 0;
    Tap(shop + "Btn_shop", 0);
    EXPECT_EQ(Text(card), "Please try again later");
    Run(1);
    EXPECT_EQ(Text(card) + ", " + Text(tickets), "No space, After level 2000");

    // Both obstacles are removed: the free slot makes room for the card, and the minimum level of
    // 0 opens the tickets. Going to the heroes and back shows the page anew.
    NewCompositeManager::Instance().RecycleItem(0);
    PlayerDate::EndlessLimitLevelMin = 0;
    Tap(shop + "Btn_hero");
    Tap(shop + "Btn_shop", 1.1f);
    for (const std::string& button : {card, tickets}) {
        Watch(button);
        EXPECT_EQ(Text(button), "Sold Out");
        Run(0.2f);
    }
    EXPECT_EQ(Armies(), "9|8|8|8") << "the first card is a miner";
    EXPECT_EQ("x" + std::to_string(EndlessTickets::Owned()), Text(buffs + "Root_Free/Item2/Count"));
    EXPECT_FALSE(Shown(shop + "Img_red"));

    Settings::get().set("ticketTcount", 3);
    // Makes the restocking clock run out. The card is free again and a new half hour begins, but
    // three tickets are already the full number, so that freebie stays closed.
    Settings::get().set("daoJishiTimeKey", 1);
    Run(1);
    EXPECT_EQ(Text(buffs + "Root_Free/Time"), "Refreshes in 30:00");
    EXPECT_EQ(Text(card) + ", " + Text(tickets), "Free, Tickets full");
    EXPECT_TRUE(Shown(shop + "Img_red"));

    // The spare freebie has nothing to give, even to somebody who could see it.
    Get(buffs + "Root_Free/Item1").setActive(true);
    Tap(buffs + "Root_Free/Item1/Btn_Video");
    EXPECT_FALSE(SDKManager::IsVideoPending());
}

TEST_F(ShopTest, TheDotsGoWithAVisitAndComeWithNews)
{
    // Two signs, the tab's dot first and the inner button's second, "o" for on. The marks' own
    // flags are read, so the inner one can be told even while the shop is closed.
    const auto dots = [] {
        const auto mark = [](const std::string& dot) { return Get(dot).isActiveSelf() ? "o" : "-"; };
        return std::string(mark("Root_Bottom/Buttom/Btn_shop/Img_red")) + mark(shop + "Img_red");
    };
    const auto runOut = [](const char* clock) {
        Settings::get().set(clock, 1);
        Run(1.1f);
    };
    // The shop must not be visited yet, because a visit puts out the tab's dot and "oo" would
    // already be "-o".
    BoardTest::Open({.level = 2});
    EXPECT_EQ(dots(), "oo");
    Tap("Root_Bottom/Buttom/Btn_shop");
    EXPECT_EQ(dots(), "-o");
    Watch(Row(4) + "Btn_buy/Root_unlock");
    EXPECT_EQ(dots(), "-o") << "the free card is still there";
    // The tab's dot comes back though the shop is open. Leaving by the back button puts it out
    // again.
    runOut("shopAdClickTimer");
    EXPECT_EQ(dots(), "oo");
    Tap(shop + "BackBg/Btn_back");
    EXPECT_EQ(dots(), "-o");

    Tap("Root_Bottom/Buttom/Btn_GameMode");
    Tap("Root_GameMode/Btn_back");
    EXPECT_EQ(dots(), "oo");
    Tap("Root_Bottom/Buttom/Btn_shop");
    Tap(shop + "Btn_shop");
    Watch(buffs + "Root_Free/Item0/Btn_Video");
    EXPECT_EQ(dots(), "--");
    Leave();
    ComeBack(BattleOutcome::GivenUp);
    EXPECT_EQ(dots(), "o-") << "the free coins are still there";
    runOut("daoJishiTimeKey");
    EXPECT_EQ(dots(), "oo");
}

TEST_F(ShopTest, ThePromptForCoinsLeadsToTheRecruitsWithoutCountingAVisit)
{
    // Opening through the tab would itself send the event whose absence is checked below.
    BoardTest::Open({.coins = 0});
    Tap(buy);
    Tap("Root_NoEnoughCoins/Root_scale/Btn_inShop");
    EXPECT_TRUE(Shown(shop + "Root_hero"));
    EXPECT_EQ(Exposures("shop_coin"), 1);
    for (const LocalHost::Event& sent : LocalHost::Instance().Events())
        EXPECT_FALSE(sent.name.ends_with("_Shop")) << sent.name;
}

TEST_F(ShopTest, ItCanSlideAwayAndDropInLikeAWindow)
{
    Open({});
    // The panel is sent away from its second page, yet it has to come back with the list of
    // heroes.
    Tap(shop + "Btn_shop");
    UI_CompositeShop& panel = *UIManager::Instance().ui_compositeShop.get();
    for (const bool isShown : {false, true}) {
        panel.ShowHideShopPanel(isShown);
        Run(0.4f);
        EXPECT_EQ(Shown(shop + "Root_hero"), isShown);
    }
    EXPECT_EQ(Get("Root_shop/Root_scale").position(), vec3(0));
}

TEST_F(ShopTest, AFreeTowerLevelIsFollowedByARest)
{
    Open({});
    UIManager::Instance().ui_compositeShop->Tower().OfferFreeLevel();
    // The label says 29 after 1.1 seconds, so the rest lasts 30; another 29 seconds bring the
    // total to 30.1, just past its end.
    Tap(Row(6) + "Root_mianFei", 1.1f);
    EXPECT_EQ(PlayerDate::playjianTaLevel, 2);
    EXPECT_EQ(Coins(), 800);
    EXPECT_EQ(Text(Row(6) + "Root_unlock"), "00:00:29");
    Run(29);
    EXPECT_TRUE(Shown(Row(6) + "Root_updates"));
}

TEST_F(ShopTest, TheSpareFreebieGivesNothingEvenForAVideo)
{
    Open({});
    const std::string cards = Cards();
    LocalHost::Instance().SetNextVideo(Ending::Succeed);
    // The video is asked for directly, since the button asks for none. It ends well and marks the
    // freebie as sold, but cards and coins stay as they were.
    SDKManager::PlayAds(SdkType::video_shopfreeitem1);
    for (int ticks = 0; ticks < 600 && SDKManager::IsVideoPending(); ++ticks)
        step();
    EXPECT_EQ(Get(buffs + "Root_Free/Item1/Btn_Video").get<engine::Text>("Wait").text(), "Sold Out");
    EXPECT_EQ(Cards(), cards);
    EXPECT_EQ(Coins(), 800);
}

TEST_F(ShopTest, AStoredWaitForTheFreeCardGoesOn)
{
    const int due = int(Utils::GetNowTimeStampSeconds()) + 10;
    Settings::get().set("shopFreeTimer", due);
    Open({});
    // Asks for a new wait and returns what is stored. While the old one runs nothing may change;
    // at 11 seconds it is over, and 180 are added from the due time or the second after it.
    const auto nextRoll = [] {
        UIManager::Instance().ui_compositeShop->FreeCard().SetShopFreeTimer();
        return Settings::get().getInt("shopFreeTimer");
    };
    EXPECT_EQ(nextRoll(), due);
    Run(11);
    EXPECT_NEAR(nextRoll(), due + 180, 1);
}

TEST_F(ShopTest, WhatNoButtonAsksFor)
{
    Open({.armies = "9|9|9|9"});
    ASSERT_TRUE(NewCompositeManager::Instance().SpawnItem("", {BoardCard::none, -1}));
    EXPECT_EQ(NewCompositeManager::Card(0), (BoardCard{2, 3}));

    CompositeShowItem& army = UIManager::Instance().UI_ItemShow->Of(0);
    army.SpawnUpCoins("5");
    army.HideUpCoinTxt();
    EXPECT_FALSE(Get("CompositeBG/Root_itemShow").child(0).get("Txt_coin").isActiveSelf());

    EXPECT_EQ(TowerRow::GetOutGameTime(), 0);
    // Five billion is more than 32 bits can hold, so the time would come back changed if it passed
    // through an int.
    TowerRow::SetOutGameTime(5'000'000'000);
    EXPECT_EQ(TowerRow::GetOutGameTime(), 5'000'000'000);

    // At a chance of 0.3 the count has a standard deviation of about 46, so 200 is more than four
    // of them.
    int freeCards = 0;
    for (int roll = 0; roll < 10000; ++roll)
        freeCards += CompositeShopItem::InsertShopItemFree();
    EXPECT_NEAR(freeCards, 3000, 200);
}

// Until it shows, a video belongs to the place that asked for it, whatever the player taps meanwhile.
TEST_F(ShopTest, ASlowHostPaysWhatWasAskedFor)
{
    // Counts the requests and answers none, so the first video stays pending until the test itself
    // reports its success.
    struct SlowHost : LocalHost
    {
        void adsShow() override { ++asked; }
        int asked = 0;
    } host;
    Open({});
    HostApi::use(host);
    const int64_t before = Coins();
    for (const std::string& button :
         {Row(4) + "Btn_buy/Root_unlock", shop + "Btn_shop", buffs + "Root_Buff/BuffList/Buff2/Btn_Video"}) {
        if (Shown(button))
            hand.tap(Path(button));
        Run(0.3f);
    }
    SDKManager::onCloseVideoSucceed();
    // The host is a local object, so the lasting one has to be put back before this test returns.
    HostApi::use(LocalHost::Instance());
    EXPECT_EQ(host.asked, 1);
    // Coins were asked for first, so the success pays coins, although the buff's button was
    // touched later.
    EXPECT_GT(Coins(), before);
}

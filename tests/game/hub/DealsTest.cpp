/*
 * Presses the button of each deal in a table and watches the stored settings tick by tick. SetUp
 * builds the same save for each row, then applies the row's own hooks: prepare before the start,
 * open and door after it. Try steps the game itself and lists which entries changed in which tick,
 * and the test compares that list with the entries the row names. A new deal therefore needs a row
 * that names each watched entry it writes, and no others.
 */
#include <functional>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "engine/net/Network.h"
#include "game/app/core/Utils.h"
#include "game/app/saving/DailyCount.h"
#include "game/data/PlayerDate.h"
#include "game/hub/HubTabs.h"
#include "game/merge/BoardHooks.h"
#include "game/merge/UIManager.h"
#include "game/merge/boosts/UI_AutoTimerDown.h"
#include "tests/game/merge/BoardTest.h"

using Ending = LocalHost::Ending;

// Everything that is bought, merged, sold or offered on the hub. A kill leaves the store as the last tick
// left it, so a deal is safe if all its entries change in one tick and none of them before or after.

namespace {

const std::string coins = "coinData";
const std::string cards = "AllItemFromBoard";
const std::string armies = "itemMaxLevel";
const std::string ads = "ADCOUNT";
const std::string buffVideos = "SaveShopBuffItemVideoCountDate";
// Not among the possessions below, so it is watched just for the rows that name it.
const std::string freebies = "ShopFreeItemVideoStateDate";

// No deal may touch one of these unless it names it.
const std::set<std::string> possessions = {coins,           cards,           armies,     ads,
                                           "spawnBtnLevel", "unpaidUnlocks", buffVideos, "ticketTcount"};
// Of these only counts whether they run.
const std::set<std::string> clocks = {"autoCoinsComposite", "doubleCoinsTimer", "shopAdClickTimer",
                                      "SetDoubleTime"};

constexpr HubTab board = HubTab::Merge;
constexpr HubTab shop = HubTab::Shop;
constexpr HubTab challenge = HubTab::Challenge;
const std::string slot = "CompositeBG/CompositeBoard/Slot";
const std::string rows = "Root_shop/Root_scale/Root_hero/List/Shop_item";
const std::string buffTab = "Root_shop/Root_scale/Btn_shop";
const std::string buffs = "Root_shop/Root_scale/Root_shop/Root_Buff/BuffList/Buff";
const std::string freebie = "Root_shop/Root_scale/Root_shop/Root_Free/Item";
const std::string parcel = "Root_Exress/Root_scale/Root_btn/";

enum class Way
{
    Tap,
    // Offline the button must not be shown at all.
    TapIfOnline,
    // The deal is tried with a failed and a closed video first, and neither may change an entry.
    Video,
};

// The rows fill this by position, so a new field belongs at the end or each row has to be changed.
struct Deal
{
    const char* name;
    HubTab tab;
    // May be empty, in which case the button is looked for when the test runs.
    std::string button;
    // Has to be the exact set: an entry that is named but does not change fails the test, just
    // like one that changes without being named.
    std::set<std::string> entries;
    Way way = Way::Tap;
    // Where a card is dragged to.
    std::string goal{};
    // What makes the button appear: entries before the start, a call after it, another button.
    std::function<void()> prepare{};
    std::function<void()> open{};
    // Tapped after open has run, to bring up the window or tab that holds the button.
    std::string door{};
};

void tapParcel()
{
    BoardHooks::get().ParcelTapped();
}

void offerUpgrade()
{
    BoardHooks::get().FreeUpgradeDue({{1, 1}, 2, 3, "172"});
}

void ripenChestOfCoins()
{
    PlayerDate::AddBox(0, 7);
    PlayerDate::ShortenBoxWait(0, 9999);
    // The chest comes ready in this step. CoinState is written after it, so that the row can count
    // on coins as the prize.
    step();
    PlayerDate::mBoxProp[0].CoinState = true;
}

void beAway()
{
    // One hour ago, in seconds. It must be stored before the start, so the rows use it as prepare.
    Settings::get().set("outlineTime", int(Utils::GetNowTimeStampSeconds() - 3600));
}

std::function<void()> stored(const char* key, int value)
{
    // The lambda copies the pointer and not the text, so the key must outlive it. The rows pass
    // string literals.
    return [=] { Settings::get().set(key, value); };
}

// Takes away both ways to merge without a video: the three free uses of the day, and the coins, by
// subtracting the whole balance from itself. The balance is passed as a copy because the call
// changes the original. The refresh comes last so that the button sees both.
void useUpFreeMerges()
{
    const DailyCount uses{"dailyFreeComposite", "saveAddDailyFreeCompositeDay",
                          "saveAddDailyFreeCompositeMonth"};
    for (int use = 0; use < 3; ++use)
        uses.Add();
    // Nothing to buy with.
    PlayerDate::ChangeCoinCount(std::string(PlayerDate::mCoinCount), false);
    UIManager::Instance().UI_AutoTimerDown->Refresh();
}

// The shop's row of the free card is drawn by chance.
std::string freeCardButton()
{
    // Looks through four rows for a free card and, if there is none, lets three minutes pass at 60
    // ticks a second before it looks again. After 20 rounds it gives up with a text that is no
    // path, so the failure names its cause.
    for (int rolls = 0; rolls < 20; ++rolls) {
        for (const char* row : {"", " (1)", " (2)", " (3)"})
            if (const std::string path = rows + row + "/Root_unLock/Btn_buy/Root_adFree";
                ScriptHand::isShown("GUI_CompoundPanel:" + path))
                return path;
        for (int ticks = 0; ticks < 180 * 60; ++ticks)
            step();
    }
    return "no free card";
}

// The number in the button's path and the number in the battle key do not run in parallel: kind 0
// goes with SetBianQiang3 and kind 3 with SetBianQiang4. Hence the key is passed in full.
Deal buff(const char* name, int kind, const std::string& battleKey)
{
    return {.name = name,
            .tab = shop,
            .button = buffs + std::to_string(kind) + "/Btn_Video",
            .entries = {buffVideos, battleKey},
            .way = Way::Video,
            .door = buffTab};
}

// clang-format off
const Deal deals[] = {
    {"Buy", board, "CompositeBG/Btn_spawn", {coins, cards}},
    {"Merge", board, slot + "0", {cards}, Way::Tap, slot + "1"},
    {"Feed", board, slot + "2", {cards, armies, "shopItemLevel", "unpaidUnlocks"}, Way::Tap, slot + "3"},
    {"Swap", board, slot + "0", {cards}, Way::Tap, slot + "2"},
    {"Sell", board, slot + "0", {coins, cards}, Way::Tap, "CompositeBG/RecycleBin"},
    {"AutoMerge", board, "CompositeBG/Btn_AutoComposite", {"autoCoinsComposite", ads}, Way::Video, "",
     [] { Settings::get().set(cards, ""); }, useUpFreeMerges},
    {"FiveTimes", board, "CompositeBG/Btn_double", {"doubleCoinsTimer"}, Way::Video},

    {"ShopCard", shop, rows + " (2)/Root_unLock/Btn_buy/Root_unlock", {coins, cards}},
    {"ShopBuyLevel", shop, rows + " (5)/Root_unLock/Btn_upLevel", {coins, "spawnBtnLevel"}},
    {"Tower", shop, rows + " (6)/Root_updates", {coins, "mJianTaPlayLevelData"}},
    {"FreeCard", shop, "", {cards, ads}, Way::Video},
    {"FreeCoins", shop, rows + " (4)/Btn_buy/Root_unlock", {coins, ads, "shopAdClickTimer"}, Way::Video},
    buff("MinerBuff", 0, "SetBianQiang3"),
    buff("WarriorBuff", 1, "SetBianQiang1"),
    buff("ArcherBuff", 2, "SetBianQiang2"),
    buff("MageBuff", 3, "SetBianQiang4"),
    {"FreebieCard", shop, freebie + "0/Btn_Video", {freebies, armies, "unpaidUnlocks"}, Way::Video, "", {}, {}, buffTab},
    {"FreebieTickets", shop, freebie + "2/Btn_Video", {freebies, "ticketTcount"}, Way::Video, "", {},
     [] { PlayerDate::EndlessLimitLevelMin = 0; Settings::get().set("ticketTcount", 0); }, buffTab},

    {"FirstParcel", board, parcel + "Btn_express", {coins, ads, "mIsShowTutorialExpress"}, Way::Tap, "", {}, tapParcel},
    {"Parcel", board, parcel + "Btn_back", {coins, "expressShowTimer"}, Way::Tap, "", {}, tapParcel},
    {"ParcelVideo", board, parcel + "Btn_express", {coins, ads, "expressShowTimer"}, Way::Video, "",
     stored("mIsShowTutorialExpress", 1), tapParcel},
    {"Offline", challenge, "Root_OutLine/Root_scale/Btn_back", {coins, "outlineTime"}, Way::Tap, "", beAway},
    {"OfflineVideo", challenge, "Root_OutLine/Root_scale/Btn_ad", {coins, ads, "outlineTime"}, Way::Video, "", beAway},
    {"Salary", challenge, "Root_salary/Root_scale/Btn_ad", {coins, "salaryUnanswered"}, Way::Video, "",
     stored("salaryUnanswered", 1)},
    {"LackOfCoins", board, "Root_NoEnoughCoins/Root_scale/Btn_adRecv", {coins, ads}, Way::Video, "", {},
     [] { BoardHooks::get().CoinsLacking(); }},
    {"Unlock", challenge, "UI_ShowUnlockLevel/Root_scale/Btn_express", {coins, "unpaidUnlocks"}, Way::Tap, "",
     [] { Settings::get().set("unpaidUnlocks", "1 5 "); }},
    {"UpgradeBought", board, "Root_AdFreeGet/Root_scale/Btn_back", {coins, cards}, Way::Tap, "", {}, offerUpgrade},
    {"UpgradeVideo", board, "Root_AdFreeGet/Root_scale/Btn_upLevel", {cards, ads}, Way::Video, "", {}, offerUpgrade},
    {"BuyLevel", board, "Root_updateSpawnLevel/Root_scale/Btn_ad", {coins, "spawnBtnLevel"}, Way::Tap, "", {},
     [] { BoardHooks::get().SpawnLevelLags(); }},
    {"DoubleAttack", challenge, "Root_DoubleAttack/Root_scale/Btn_adRecv", {"SetDoubleTime"}, Way::Video, "", {}, {},
     "Root_Bottom/Buttom/Btn_Attack"},

    {"Chest", challenge, "Root_BoxPopup/FreeBg/Btn_Open",
     {coins, "SaveBoxProp0CountDate", "SavemBoxProp0WaitOpenDate", "SavemBoxProp0LevelDate"}, Way::Tap, "", {},
     ripenChestOfCoins, "Root_BoxProp/Bg/BoxProp0"},
    {"Stamina", challenge, "Root_NoEnoughVits/Root_scale/Btn_adRecv", {"currentVit", "watchvideo"}, Way::Video, "",
     stored("currentVit", 10), {}, "Root_Top/Top/Root_Vit/Btn_Vit"},
    {"DailyGift", challenge, "Root_DailyGift/Btn_Get", {coins, "dailyGiftTaken"}, Way::TapIfOnline, "", {}, {},
     "Btn_DailyGift"},
};
// clang-format on

} // namespace

// The parameter: which deal, and whether in English with a network or in Chinese without one.
class DealTest : public BoardTest, public testing::WithParamInterface<std::tuple<size_t, bool>>
{
protected:
    using Changes = std::vector<std::set<std::string>>;

    // Ties the language to the network, so two runs of a deal cover both without doubling them
    // again.
    const char* DeviceLanguage() const override { return isOnline ? "en" : "zh"; }

    void SetUp() override
    {
        // The network is scripted before the base fixture and the game start, so neither sees the
        // wrong state.
        Network::script(isOnline);
        BoardTest::SetUp();
        Settings::get().set("mIsShowOverTutorialDoubleCard", 1);
        // Slots 0 and 1 hold equal cards, and so do 2 and 3. Merge drags 0 onto 1, Feed drags 2
        // onto 3, and Swap drags 0 onto 2, where the cards differ.
        Store({.cards = "0_2 0_2 1_8 1_8", .armies = "9|9|9|9", .coins = 10000});
        // Runs after Store so that a row can overwrite part of the save, as AutoMerge does when it
        // empties the cards, and before Start, which loads it.
        if (deal.prepare)
            deal.prepare();
        Start();
        // Set after Start, so the loaded save cannot replace the levels.
        PlayerDate::mPlayLevel = PlayerDate::mEventValueMaxLevel = 6;
        GUI_CompoundPanel::Get()->Tabs().ButtonSwitch(deal.tab);
        if (deal.open)
            deal.open();
        if (!deal.door.empty())
            Tap(deal.door);
        // Lets windows open and settle, so that entries written on the way here do not count as
        // part of the deal.
        Run(2);
    }

    void TearDown() override
    {
        // The script is shared by the whole process, so the network is switched on again for the
        // tests that follow.
        Network::script(true);
        BoardTest::TearDown();
    }

    // The entries that changed together, for each tick in which any did.
    Changes Try(const std::string& button, float seconds)
    {
        // The state before the tap. Each tick is compared with the one before it and not with this
        // start, so a value that changes and changes back shows up twice.
        std::map<std::string, std::string> known = Entries();
        Changes changes;
        const auto watchedStep = [&] {
            step();
            std::set<std::string> changed;
            for (const auto& [key, value] : Entries())
                if (std::exchange(known[key], value) != value)
                    changed.insert(key);
            if (!changed.empty())
                changes.push_back(changed);
        };

        // The hand moves the game on with watchedStep, so changes during the tap or the drag are
        // caught as well as those after it.
        ScriptHand watchedHand(watchedStep);
        if (deal.goal.empty())
            EXPECT_TRUE(watchedHand.tap(Path(button)).ends_with(button)) << button;
        else
            watchedHand.drag(Path(button), Path(deal.goal), 0.1);
        for (int ticks = int(seconds * 60); ticks > 0; --ticks)
            watchedStep();
        return changes;
    }

    // Reads the common possessions and the row's own entries; a key in both sets is simply read
    // twice. Clocks are cut down to 1 or 0, for running or not. Otherwise a timer going from 180
    // to 179 would count as another change and spoil the single tick that the test expects.
    std::map<std::string, std::string> Entries() const
    {
        const Settings& settings = Settings::get();
        std::map<std::string, std::string> entries;
        for (const std::set<std::string>* keys : {&possessions, &deal.entries})
            for (const std::string& key : *keys)
                entries[key] =
                    clocks.contains(key) ? std::to_string(settings.getInt(key) > 0) : settings.getText(key);
        return entries;
    }

    // The first parameter is the position in the table and the second the state of the network.
    const Deal& deal = deals[std::get<0>(GetParam())];
    const bool isOnline = std::get<1>(GetParam());
};

TEST_P(DealTest, IsStoredWholeInOneTickOrNotAtAll)
{
    // The search for the free card runs many ticks, which is why it comes before Try takes its
    // first reading.
    const std::string button = deal.button.empty() ? freeCardButton() : deal.button;
    if (deal.way == Way::TapIfOnline && !isOnline) {
        EXPECT_FALSE(ScriptHand::isShown(Path(button)));
        return;
    }

    if (deal.way == Way::Video) {
        for (const Ending ending : {Ending::Fail, Ending::Close}) {
            LocalHost::Instance().SetNextVideo(ending);
            // An empty list means that no watched entry changed in any tick. The button also has
            // to survive, since it is tapped again for the next ending.
            EXPECT_EQ(Try(button, 3), Changes{});
        }
        LocalHost::Instance().SetNextVideo(Ending::Succeed);
    }
    // A list with one set asks for a single tick with exactly these changes. Nine seconds leave
    // room for the video and for a late write that should not come.
    EXPECT_EQ(Try(button, 9), Changes{deal.entries});
    // A deal must not leave the game paused or sped up.
    EXPECT_EQ(Clock::get().scale(), 1);
    if (deal.tab == board)
        ExpectAtRest();
}

// Combines each row with both network states, so a new row brings two tests.
INSTANTIATE_TEST_SUITE_P(Hub, DealTest,
                         testing::Combine(testing::Range<size_t>(0, std::size(deals)), testing::Bool()),
                         [](const auto& row) {
                             // Test names must be unique and hold just letters, digits and
                             // underscores, and so must the names in the table. The first row
                             // becomes Buy_Offline and Buy_Online.
                             return std::string(deals[std::get<0>(row.param)].name) +
                                    (std::get<1>(row.param) ? "_Online" : "_Offline");
                         });

/*
 * Ends battles by force and plays through the pages that follow: boxes, doubling, wheel, relive,
 * skip and match offers. The fixture's Begin() notes the stored coins, Win() and Lose() lead to
 * the end page, and Watch() lets a video end in a chosen way. Most money checks go through
 * Gained(), which reads the stored profile rather than the screen, so they show when a reward is
 * really saved. ResultVideos runs the same offers against a host that answers late.
 */
#include "engine/gui/touch/Sight.h"
#include "game/app/TaskType.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/army/DoubleAttack.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/script/ScriptHand.h"
#include "game/result/BattleResult.h"
#include "game/result/GUI_RelivePanel.h"
#include "game/result/boxes/Turntable.h"
#include "game/result/offers/GUI_PowerReset.h"
#include "tests/game/GameTest.h"

using Ending = LocalHost::Ending;

// A battle is cut short, and the player deals with what follows.
class ResultTest : public GameTest
{
protected:
    void SetUp() override
    {
        // The profile is reset before Start(), so the game comes up with the reset values.
        GameTest::SetUp();
        Forget();
        Start();
        // Keeps the latest count for each type, not a sum.
        TaskDeedDone = [this](TaskType type, int64_t count) { tasks[type] = count; };
    }
    void TearDown() override
    {
        battles.ExitGame();
        Forget();
        GameTest::TearDown();
    }
    // The profile outlives a test.
    static void Forget()
    {
        PlayerDate::mPlayLevel = 0;
        std::ignore = PlayerDate::ChangeSkipPanelFailedInfo();
        PlayerDate::ChangeNormalModeFailedCountShowPowerReset(true);
        PlayerDate::mPlayLevel = 1;
        PlayerDate::mEventValueMaxLevel = PlayerDate::mCurEndBoxTutorialCount = 0;
        PlayerDate::isFirstRelive = PlayerDate::mCurFailedGameState = false;
        ArmyLevels::itemMaxLevelAry.fill(1);
    }

    // The coins are saved before they are read, so that Gained() starts at 0. The seed is set
    // last, which makes the result independent of the numbers that starting the battle has used.
    void Begin(int level)
    {
        PlayerDate::mPlayLevel = level;
        panels.CloseUI("GUI_CompoundPanel", true);
        panels.OpenUI<GUI_GamePanel>("GUI_GamePanel", false);
        battles.StartGame(ModeType::nomalType);
        Run(0.5f);
        PlayerDate::SaveCoinData();
        before = std::stoll(PlayerDate::mCoinCount);
        Random::game().seed(1);
    }
    // EndGame(true) declares the victory without any fighting, and the second after it brings the
    // page up.
    void Win(int level)
    {
        Begin(level);
        GUI_GamePanel::Get()->EndGame(true);
        Run(1);
    }
    // A loss offers the relive first, so this declines it and waits for the failed page.
    void Lose(int level)
    {
        Begin(level);
        GUI_GamePanel::Get()->EndGame(false);
        Run(0.7f);
        hand.tap("GUI_RelivePanel:Btn_Cancel");
        Run(1.4f);
    }
    // A path without a panel is looked for on GUI_EndPanel. The wait runs after the tap; 0 lets
    // the caller see the state right after it.
    void Tap(const std::string& path, float wait = 0.3f)
    {
        hand.tap(Full(path));
        Run(wait);
    }
    // Taps three neighbours without a pause between them, then waits for all three at once.
    void OpenThree(int first)
    {
        for (int box = first; box < first + 3; ++box)
            Tap("Succeed/BoxList/Item" + std::to_string(box), 0);
        Run(1.3f);
    }
    // Up to the tick of its end.
    void Watch(const std::string& button, Ending ending)
    {
        // The ending has to be set before the tap, which may start the video at once. Without a
        // pending video the loop doesn't run, so this also serves for buttons that start none.
        LocalHost::Instance().SetNextVideo(ending);
        Tap(button, 0);
        for (int ticks = 0; ticks < 600 && SDKManager::IsVideoPending(); ++ticks)
            step();
    }
    // The offer outlives both, and pays nothing for them.
    void WatchInVain(const std::string& button)
    {
        // Tries a closed and a failed video; after each one the stored coins are the same and the
        // button is still there for another try.
        const int64_t gained = Gained();
        for (const Ending ending : {Ending::Close, Ending::Fail}) {
            Watch(button, ending);
            Run(0.2f);
            EXPECT_EQ(Gained(), gained);
            EXPECT_TRUE(Shown(button));
        }
    }

    static std::string Full(const std::string& path)
    {
        return path.find(':') == std::string::npos ? "GUI_EndPanel:" + path : path;
    }
    static bool Shown(const std::string& path) { return ScriptHand::isShown(Full(path)); }
    static std::string Text(const std::string& path) { return sight::text(ScriptHand::get(Full(path))); }
    // As it is stored: what the player would find if the game ended in this tick.
    int64_t Gained() const
    {
        // Skips whatever the entry has before its first digit. The result is relative to the last
        // Begin().
        const std::string entry = Settings::get().getText("coinData");
        return std::stoll(entry.substr(entry.find_first_of("0123456789"))) - before;
    }
    bool IsHome() const { return panels.CheckIsActive("GUI_CompoundPanel"); }
    // The values of the last event that has this one among them.
    static std::string Told(const std::string& value)
    {
        // Starts over at each match, so the last one wins. An event matches by its name or by any
        // value, and all its values are returned, each followed by a space.
        std::string told;
        for (const LocalHost::Event& event : LocalHost::Instance().Events())
            if (event.name == value || std::ranges::count(event.values, value) > 0) {
                told.clear();
                for (const std::string& each : event.values)
                    told += each + " ";
            }
        return told;
    }

    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    ModeLogicManager& battles = ModeLogicManager::Instance();
    // Filled by the callback from SetUp().
    std::map<TaskType, int64_t> tasks;
    // The stored coins at the last Begin(), which Gained() subtracts.
    int64_t before = 0;
};

TEST_F(ResultTest, TwoVideosOpenAllBoxesAndAThirdDoublesThem)
{
    Win(1);
    EXPECT_EQ(tasks[TaskType::eContinueWinGame], 1);
    EXPECT_TRUE(tasks.contains(TaskType::eGameTimeLessOneMinute));
    EXPECT_EQ(Told("Use_action").substr(0, 12), "1_1_0_0 1 1 ");

    // Starts with the last three boxes, then takes the first three, as the order is up to the
    // player. Boxes 3 to 5 are left for the end.
    for (const int first : {6, 0}) {
        // Read before the boxes are opened: their coins are stored already, and opening them only
        // brings the shown sum up to it.
        const int64_t stored = Gained();
        OpenThree(first);
        EXPECT_EQ(Text("Succeed/Coins"), shortCoins(stored)) << "they were his before he opened them";
        // The three keys are used up, so a fourth box only asks for one.
        Tap("Succeed/BoxList/Item4");
        EXPECT_EQ(Text("Succeed/BoxList/Item4"), "Need a key!");
        WatchInVain("Succeed/Btn_Key");
        Watch("Succeed/Btn_Key", Ending::Succeed);
        // The next three boxes are paid in the tick the video ends, before one of them is opened.
        EXPECT_GT(Gained(), stored);
        Run(1.3f);
        EXPECT_FALSE(Shown("Succeed/Btn_Normal"));
    }
    OpenThree(3);
    EXPECT_FALSE(Shown("Succeed/Btn_Key"));
    const int64_t once = Gained();
    EXPECT_EQ(Text("Succeed/Coins"), shortCoins(once));

    Tap("Succeed/Btn_Normal");
    WatchInVain("DoubleAward/Btn_Video");
    Watch("DoubleAward/Btn_Video", Ending::Succeed);
    // The video adds the same sum again.
    EXPECT_EQ(Gained(), 2 * once);
    EXPECT_EQ(Told("stage_end"), "coin stage stage_end ad 2 " + std::to_string(2 * once) + " ");
    Run(0.8f);
    EXPECT_EQ(Text("Succeed/Coins"), shortCoins(2 * once));
    Run(0.6f);
    EXPECT_TRUE(IsHome());
    // The hub opens with the old amount, although the stored one has grown.
    EXPECT_EQ(Text("GUI_CompoundPanel:Root_Top/Top/Root_coins"), shortCoins(before))
        << "they still have to fly in";
}

TEST_F(ResultTest, TheRecordSaysHowTheBattleWasStarted)
{
    PlayerDate::mCurGameType = StartKind::Super;
    DoubleAttack::Add(60);
    Win(1);
    EXPECT_TRUE(Told("Use_action").starts_with("1_1_0_0 1 1 3 "));
    // Forget() doesn't reset this, so it is done here.
    PlayerDate::mCurGameType = StartKind::Plain;
}

TEST_F(ResultTest, BoxesOpenByThemselvesOnlyForWhoeverOpensNone)
{
    // Two short of the nine lessons, so the two taps below reach the end: 7 + 2 = 9.
    PlayerDate::mCurEndBoxTutorialCount = 7;
    Win(11);
    EXPECT_TRUE(Shown("Succeed/BoxList/Item0/TutorialTips"));
    // Nobody taps in this time, so the first three boxes open by themselves, and the counter must
    // not move for that.
    Run(8.3f);
    EXPECT_TRUE(Shown("Succeed/BoxList/Item2/Award"));
    EXPECT_EQ(PlayerDate::mCurEndBoxTutorialCount, 7) << "he has learnt nothing";
    Watch("Succeed/Btn_Key", Ending::Succeed);
    Run(9);
    EXPECT_TRUE(Shown("Succeed/BoxList/Item3/TutorialTips"));

    Tap("Succeed/BoxList/Item7");
    Tap("Succeed/BoxList/Item8");
    EXPECT_FALSE(Shown("Succeed/BoxList/Item3/TutorialTips")) << "nine lessons are enough";
    EXPECT_EQ(PlayerDate::mCurEndBoxTutorialCount, 9);
}

TEST_F(ResultTest, TheWheelStopsOnWhatItsVideoPaysOnce)
{
    for (const int level : {5, 10}) {
        Win(level);
        OpenThree(0);
        const int64_t once = Gained();
        // The wheel still turns after 3.5 seconds; its buttons come within the next half.
        Tap("Succeed/Btn_Normal", 3.5f);
        EXPECT_FALSE(Shown("ZhuanPan"));
        Run(0.5f);
        EXPECT_FALSE(Shown("Lottery/Btn_Yes"));

        const Object& reel = ScriptHand::get(Full("Lottery/TextPanrt/Scroll View/Viewport/Content"));
        // Sorted by height on the screen, so the last entry is the topmost label, which is the one
        // the wheel has stopped on.
        std::map<float, std::string> heights;
        for (size_t i = 0; i < reel.childCount(); ++i)
            heights[reel.child(i).get("Text").worldPosition().y] = sight::text(reel.child(i));
        const std::string top = heights.rbegin()->second;
        EXPECT_EQ(Text("ZhuanPan/bg/Btn_video/Times"), top);
        // The win itself is stored already, so the video pays one time less than the label says,
        // cut down to a multiple of 20.
        const int64_t extra = once * (std::stoi(top.substr(top.find_first_of("13456789"))) - 1) / 20 * 20;
        EXPECT_EQ(Text("Lottery/jinbi"), shortCoins(once + extra));

        WatchInVain("ZhuanPan/bg/Btn_video");
        // Level 5 takes the video and level 10 declines it.
        const bool watches = level == 5;
        Watch(watches ? "ZhuanPan/bg/Btn_video" : "ZhuanPan/bg/Btn_Normal", Ending::Succeed);
        // After the choice, another tap must neither start a video nor pay.
        Tap("ZhuanPan/bg/Btn_video", 0);
        EXPECT_FALSE(SDKManager::IsVideoPending());
        EXPECT_EQ(Gained(), watches ? once + extra : once);
        Run(2);
        EXPECT_TRUE(IsHome());
    }
}

TEST_F(ResultTest, TheWheelsHiddenButtonWaitsForItsStopAndPaysOnce)
{
    Win(5);
    OpenThree(0);
    const int64_t once = Gained();
    Tap("Succeed/Btn_Normal");
    // The panel keeps this button hidden, so the test shows it itself.
    ScriptHand::get(Full("Lottery/Btn_Yes")).setActive(true);
    // The first tap comes while the wheel turns and must pay nothing; the wait then lets it stop.
    Tap("Lottery/Btn_Yes", 4);
    EXPECT_EQ(Gained(), once);

    Tap("Lottery/Btn_Yes", 4);
    // Here the extra is a whole number of times 721, without the cut to a multiple of 20 that the
    // video's reward has.
    const int64_t paid = Gained();
    // Level 5 pays 721.
    EXPECT_EQ((paid - once) % 721, 0);
    EXPECT_GE(paid - once, 3 * 721);
    // The button is still there, but has paid its one time.
    Tap("Lottery/Btn_Yes", 1);
    EXPECT_EQ(Gained(), paid);
    Run(2);
    EXPECT_TRUE(IsHome());
}

TEST_F(ResultTest, TheLotterysOwnVideoPaysTheWheelOnce)
{
    Win(5);
    OpenThree(0);
    const int64_t once = Gained();
    Tap("Succeed/Btn_Normal", 4);
    // This text is the whole sum after the video and not just the extra, so it is compared with
    // all that was gained.
    const std::string promised = Text("ZhuanPan/bg/Btn_video/CoinCount");
    for (const Ending ending : {Ending::Close, Ending::Succeed, Ending::Succeed}) {
        LocalHost::Instance().SetNextVideo(ending);
        // Starts the video directly, without the button. Closed, it pays nothing; the first
        // success pays the promise, and the second adds nothing to it.
        SDKManager::PlayAds(SdkType::video_chouJiang);
        for (int ticks = 0; ticks < 600 && SDKManager::IsVideoPending(); ++ticks)
            step();
        EXPECT_EQ(shortCoins(Gained()), ending == Ending::Close ? shortCoins(once) : promised);
    }
}

TEST(Turntable, Odds)
{
    // The outer key is the argument for lixian(), the inner one the multiplier with its chance in
    // percent.
    const std::map<int64_t, std::map<int, double>> percents = {
        {0, {{3, 25}, {4, 25}, {5, 20}, {6, 22.33}, {7, 2.33}, {8, 2.33}, {10, 3}}},
        {1000, {{3, 25}, {4, 25}, {5, 15}, {6, 15}, {7, 15}, {8, 2}, {9, 2}, {10, 1}}}};
    Random::game().seed(3);
    for (const auto& [sinceVideo, expected] : percents) {
        std::map<int, double> drawn;
        // 200000 draws of 0.0005 each add up to 100, so the sums are percentages.
        for (int i = 0; i < 200000; ++i)
            drawn[Turntable::lixian(sinceVideo)] += 0.0005;
        // Catches a multiplier that isn't in the table, such as a 9 for the argument 0.
        EXPECT_EQ(drawn.size(), expected.size());
        for (const auto& [times, percent] : expected)
            EXPECT_NEAR(drawn[times], percent, 0.4) << times;
    }
    // The prize leaves out the coins won already: 1496 x 2 = 2992 is cut to 2980, and 1496 x 9 =
    // 13464 to 13460.
    EXPECT_EQ((Turntable::Prize{1496, 3}.GetLotterCoinCoint()), 2980);
    EXPECT_EQ((Turntable::Prize{1496, 10}.GetLotterCoinCoint()), 13460);
}

TEST(BattleResult, QuickBattlesRankHigher)
{
    // Seconds, lowest rank and highest rank. 50 and 51 lie on both sides of a limit: the one draws
    // from 95 to 99, the other from 90 to 94.
    const std::tuple<int, int, int> cases[] = {{50, 95, 99}, {51, 90, 94}, {120, 80, 89}, {181, 50, 69}};
    for (const auto& [seconds, least, most] : cases) {
        std::set<int> ranks;
        for (int i = 0; i < 500; ++i)
            ranks.insert(BattleResult{.mGameTime = seconds}.DrawRank());
        // Both ends of the range have to turn up among the 500 draws, so a range that is too
        // narrow fails like one that is too wide.
        EXPECT_EQ(*ranks.begin(), least);
        EXPECT_EQ(*ranks.rbegin(), most);
    }
}

TEST_F(ResultTest, TheThirdLossOffersTheNextLevel)
{
    // On the first level there are no coins to wait for.
    for (const int level : {1, 13}) {
        // The first two losses leave by one button each and lead to the hub; the third, below,
        // brings the offer.
        for (const char* const button : {"Failed/Btn_Normal", "Failed/Btn_Retun"}) {
            Lose(level);
            EXPECT_EQ(tasks[TaskType::eContinueWinGame], -1);
            EXPECT_FALSE(Shown("Failed/Btn_Retun"));
            Run(1);
            Tap(button, 2);
            EXPECT_TRUE(IsHome());
        }
        Lose(level);
        // What a loss pays. It must be neither lost nor paid again when the offer is taken.
        const int64_t comfort = Gained();
        const int stamina = VitManager::Instance().CurrentPlayerVit();
        Tap("Failed/Btn_Normal", 2);
        EXPECT_FALSE(IsHome()) << "the offer takes all taps";
        WatchInVain("GUI_SkipPanel:Btn_Video");
        EXPECT_EQ(PlayerDate::mPlayLevel, level);

        Watch("GUI_SkipPanel:Btn_Video", Ending::Succeed);
        // The level rises as soon as the video ends, before the page closes.
        EXPECT_EQ(PlayerDate::mPlayLevel, level + 1);
        Run(0.15f);
        // With coins on the page it takes a tap to go on; without them the next battle comes by
        // itself.
        if (comfort > 0)
            Tap("Failed/Btn_Normal");
        Run(2.5f);
        EXPECT_TRUE(GUI_GamePanel::Get()->LiveBattle());
        EXPECT_FALSE(IsHome());
        EXPECT_FALSE(Shown("Failed"));
        EXPECT_EQ(Gained(), comfort);
        // The battle that follows the offer costs no stamina.
        EXPECT_GE(VitManager::Instance().CurrentPlayerVit(), stamina);
        // Ends the new battle, so the next round begins without one.
        GUI_GamePanel::Leave();
        Run(0.1f);
    }
}

TEST_F(ResultTest, TheEighthLossOffersAMatchOnTheHub)
{
    // The monsters of somebody without cards are as weak as they can be.
    ArmyLevels::itemMaxLevelAry.fill(15);
    for (int loss = 1; loss <= 8; ++loss) {
        EXPECT_FALSE(Shown("GUI_PowerReset:BG"));
        Lose(17);
        // Losses 3 and 6 also bring the offer to skip the level, which takes all taps until it is
        // closed.
        if (loss % 3 == 0)
            Tap("GUI_SkipPanel:Btn_Close");
        Tap("Failed/Btn_Normal", 2);
    }
    // The flag is used up by showing the offer.
    EXPECT_FALSE(PlayerDate::mIsShowPowerReset);
    WatchInVain("GUI_PowerReset:Btn_Video");
    Watch("GUI_PowerReset:Btn_Video", Ending::Succeed);
    EXPECT_FLOAT_EQ(Settings::get().getFloat("LevelPercent"), 0.7f);
    Run(0.5f);
    EXPECT_FALSE(Shown("GUI_PowerReset:BG"));
}

TEST_F(ResultTest, TheReliveCountsFromSevenAndCanTypeItsSlogan)
{
    Begin(2);
    GUI_GamePanel::Get()->EndGame(false);
    std::string first;
    // Waits for the first text the countdown writes, as a fixed wait could already meet a later
    // number.
    for (int ticks = 0; ticks < 60 && first.empty(); ++ticks) {
        step();
        first = Text("GUI_RelivePanel:BG/Txt4");
    }
    EXPECT_EQ(first, "7s");

    // Called directly, as the test doesn't wait for the panel to do it. The slogan runs through
    // two labels and breaks inside a word: "Back int" and "o battle!".
    panels.GetUI<GUI_RelivePanel>("GUI_RelivePanel")->ShowTxtAnim();
    Run(0.4f);
    EXPECT_EQ(Text("GUI_RelivePanel:BG/Txt1"), "Back");
    Run(1);
    EXPECT_EQ(Text("GUI_RelivePanel:BG/Txt1"), "Back int");
    EXPECT_EQ(Text("GUI_RelivePanel:BG/Txt2"), "o battle!");

    Tap("GUI_RelivePanel:Btn_Relive");
    EXPECT_EQ(tasks[TaskType::eRelive], 1);
    EXPECT_EQ(Settings::get().getInt("ADCOUNT"), 1);
}

TEST_F(ResultTest, TheVideoForHasteNeedsNoPause)
{
    Begin(2);
    LocalHost::Instance().SetNextVideo(Ending::Succeed);
    // Starts the video without opening the pause panel; the six seconds cover the video and its
    // reward.
    SDKManager::PlayAds(SdkType::Pause_VideoBuff);
    Run(6);
    EXPECT_TRUE(battles.mCurMode()->isBuff());
    EXPECT_TRUE(GUI_GamePanel::Get()->record.mIsPauseBuffEvent);
    EXPECT_EQ(Settings::get().getInt("ADCOUNT"), 1);

    GUI_GamePanel::Get()->Pause();
    Run(0.5f);
    Tap("GUI_PausePanel:BG/Btn_Video");
    EXPECT_FALSE(SDKManager::IsVideoPending()) << "not while they hurry already";
}

TEST_F(ResultTest, APauseOutlivesAVideoThatBringsNothing)
{
    Begin(2);
    GUI_GamePanel::Get()->Pause();
    Run(0.5f);
    WatchInVain("GUI_PausePanel:BG/Btn_Video");
    // Neither of the two endings may let the battle run on behind the panel.
    EXPECT_FALSE(battles.isGaming());
    EXPECT_FALSE(battles.mCurMode()->isBuff());
}

// The parameter is the device's language, so the whole list of offers is played once in each.
class ResultVideos : public ResultTest, public testing::WithParamInterface<const char*>
{
protected:
    const char* DeviceLanguage() const override { return GetParam(); }

    // The host takes its time, and the player meanwhile taps the button that declines.
    void WatchLate(const std::string& button, const std::string& decline)
    {
        // Ignoring adsShow() leaves the video pending until the test answers for the host. Events
        // are passed on to the usual host, where Funnel() looks for them.
        struct SlowHost : LocalHost
        {
            void adsShow() override {}
            void event(const std::string& name, const std::vector<std::string>& values) override
            {
                Instance().event(name, values);
            }
        } host;
        // The host lives on this stack, so the usual one has to be back before the function
        // returns.
        HostApi::use(host);
        Tap(button);
        Tap(decline, 9);
        // The late answer: the video starts and ends well, long after the tap on the declining
        // button.
        SDKManager::haiwaiStart();
        SDKManager::onCloseVideoSucceed();
        HostApi::use(LocalHost::Instance());
        Run(0.3f);
    }
    // The steps of that offer's video which the analytics have heard of, each by its first letters.
    static std::string Funnel(const std::string& offer)
    {
        // Takes the events whose second value is the offer and keeps the part of their names
        // before "Video", in the order they came.
        std::string steps;
        for (const LocalHost::Event& event : LocalHost::Instance().Events())
            if (event.name.ends_with("VideoEvent") && event.values.at(1) == offer)
                steps += event.name.substr(0, event.name.find("Video")) + " ";
        return steps;
    }
};

TEST_P(ResultVideos, PayOnlyWhenWatchedHoweverSlowTheHostIs)
{
    const auto claim = [this](int level, float wait) {
        Win(level);
        OpenThree(0);
        Tap("Succeed/Btn_Normal", wait);
    };
    const auto hasGained = [this] { return Gained(); };
    // reach leads to the offer, and reward returns a number that a paid video raises: coins, the
    // level, or a condition that turns from 0 to 1.
    const struct
    {
        const char* offer;
        std::function<void()> reach;
        std::string button, decline;
        std::function<int64_t()> reward;
    } cases[] = {
        {"stage_end", [&] { Win(3), OpenThree(0); }, "Succeed/Btn_Key", "Succeed/Btn_Normal", hasGained},
        {"stage_end_double", [&] { claim(3, 0.5f); }, "DoubleAward/Btn_Video", "DoubleAward/Btn_Close",
         hasGained},
        {"stage_end_lottery", [&] { claim(5, 4); }, "ZhuanPan/bg/Btn_video", "ZhuanPan/bg/Btn_Normal",
         hasGained},
        {"speed_up", [&] { Begin(2), GUI_GamePanel::Get()->Pause(), Run(0.5f); },
         "GUI_PausePanel:BG/Btn_Video", "GUI_PausePanel:BG/Btn_Back",
         [&] { return battles.mCurMode()->isBuff(); }},
        {"revive",
         [&] {
             // As long as the button has no image, the relive is taken and the battle left, so
             // that it is used up. Once the image shows, the battle stays open with the offer; the
             // remaining rounds just lose again.
             for (int free = 0; free < 5; ++free) {
                 Begin(2), GUI_GamePanel::Get()->EndGame(false), Run(0.7f);
                 if (!Shown("GUI_RelivePanel:Btn_Relive/Image"))
                     Tap("GUI_RelivePanel:Btn_Relive"), GUI_GamePanel::Leave(), Run(0.1f);
             }
         },
         "GUI_RelivePanel:Btn_Relive", "GUI_RelivePanel:Btn_Cancel",
         [] { return GUI_GamePanel::Get()->record.mIsReliveEvent; }},
        {"match",
         [&] {
             // Sets up the condition directly, instead of losing eight battles as the test above
             // does.
             PlayerDate::mMonsterLevel = 20;
             PlayerDate::mIsShowPowerReset = true;
             GUI_PowerReset::OfferIfDue();
             Run(0.5f);
         },
         "GUI_PowerReset:Btn_Video", "GUI_PowerReset:Btn_Close",
         [] { return Settings::get().getFloat("LevelPercent") == 0.7f; }},
        {"skip",
         [&] {
             // Two losses are left through their page, and the third stays on the offer.
             for (int loss = 0; loss < 2; ++loss)
                 Lose(7), Tap("Failed/Btn_Normal", 2);
             Lose(7);
         },
         "GUI_SkipPanel:Btn_Video", "GUI_SkipPanel:Btn_Close", [] { return PlayerDate::mPlayLevel; }},
    };
    for (const auto& [offer, reach, button, decline, reward] : cases) {
        SCOPED_TRACE(offer);
        // Funnel() reads the whole record, so what earlier offers left in it has to go.
        LocalHost::Instance().ForgetEvents();
        reach();
        const int64_t without = reward();
        WatchInVain(button);
        // WatchInVain() compares only coins; this covers rewards of another kind.
        EXPECT_EQ(reward(), without);
        WatchLate(button, decline);
        EXPECT_GT(reward(), without);
        // The closed video gives "click play close", the failed one adds nothing, and the late one
        // gives "click play Succer".
        EXPECT_EQ(Funnel(offer), "expose click play close click play Succer ")
            << "the second click follows the first too soon to count";

        // Clears page and battle away, so the next offer starts from the same place.
        Run(2);
        panels.CloseUI("GUI_EndPanel", true);
        GUI_GamePanel::Leave();
        Run(0.1f);
    }
}

// The language becomes the end of the test's name, which may hold only letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(In, ResultVideos, testing::Values("zh", "en"),
                         [](const auto& in) { return in.param; });

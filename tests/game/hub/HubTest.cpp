/*
 * Plays the hub through taps on control paths and reads back the texts, windows and saved values
 * that result. Values a test writes before Start are those the hub opens with, and Run lets the
 * fades, flying coins and locks between two checks take their time. Leave and ComeBack stand in
 * for a battle by closing the hub and handing it an outcome. Settings, PlayerDate and the managers
 * are shared by the whole program, so several checks look there and not at the screen.
 */
#include "tests/game/hub/HubTest.h"

#include <fstream>
#include <sstream>

#include "engine/field/Agent.h"
#include "engine/field/Ground.h"
#include "engine/gui/controls/InputField.h"
#include "engine/render/models/ModelView.h"
#include "engine/render/scenery/SceneryPlan.h"
#include "game/app/HubDoor.h"
#include "game/app/host/BuildSettings.h"
#include "game/app/host/SDKManager.h"
#include "game/data/GiftCodes.h"
#include "game/data/NameCreator.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/hub/menu/HubMenu.h"
#include "game/ui/dialogs/HubWindows.h"

TEST_F(HubTest, ShowsWhatThePlayerHas)
{
    // Written before Start, because the hub shows the saved stamina as it opens.
    Settings::get().set("currentVit", 20);
    Start();
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "800");
    EXPECT_EQ(Text("Root_Top/Top/Root_Vit/VitText"), "20/50");

    PlayerDate::ChangeCoinCount("200", true);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.0K");

    // A gift is the player's before its coins have flown to the counter.
    GiftCodes::GiftArrived("500");
    EXPECT_EQ(Settings::get().getText("coinData"), R"({"coins":"1500"})");
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.0K");
    // The save already holds 800 + 200 + 500 = 1500, while the counter follows the coins in the
    // air: 1.2K after 0.6 seconds and 1.5K after a full second. The text may lag behind the purse,
    // so it is no measure of what the player owns.
    Run(0.6f);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.2K");
    Run(0.4f);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.5K");
}

TEST_F(HubTest, CoinsThatWereWonFlyInWhenItOpens)
{
    Start();
    Run(0.5f);
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    panels.CloseUI("GUI_CompoundPanel", true);
    Run(0.1f);
    // Both amounts arrive while the hub is closed. It reopens on the old 800 and climbs to 800 +
    // 900 + 100 = 1800.
    PlayerDate::ChangeCoinCount("900", true);
    PlayerDate::AddmOutCompositeCoinCount("100");
    HubDoor::Instance().Open();
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "800");
    EXPECT_TRUE(panels.CheckIsActive("GUI_Coins"));
    Run(0.6f);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.2K");
    Run(0.3f);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.8K");

    // Others just show them.
    panels.CloseUI("GUI_CompoundPanel", true);
    Run(0.1f);
    // This time nothing is added through AddmOutCompositeCoinCount, so the counter stands at 1800
    // - 800 = 1000 from the first moment.
    PlayerDate::ChangeCoinCount("800", false);
    HubDoor::Instance().Open();
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.0K");
}

TEST_F(HubTest, SettingsChangeTheGameAtOnce)
{
    Start();
    Tap("Root_Menu/Btn_Menu");
    Tap("Root_Menu/Menu_BG/buttom/Btn_Set");

    Tap("Root_Set/SetBg/Btn_Sound_on");
    EXPECT_TRUE(PlayerDate::mIsMute);
    EXPECT_TRUE(Shown("Root_Set/SetBg/Btn_Sound_off"));

    Tap("Root_Set/SetBg/Btn_language");
    // The language changes while the settings window lies beneath this one and the hub beneath
    // both. Their texts have to be replaced where they stand, without being opened again.
    Tap("Root_Language/SetBg/Btn_Chinese_off");
    Tap("Root_Language/SetBg/Btn_Close");
    EXPECT_EQ(Text("Root_Set/SetBg/Title"), "设置");
    EXPECT_EQ(Text("Root_Bottom/Buttom/Btn_shop"), "商店");

    Tap("Root_Set/SetBg/Btn_Close");
    EXPECT_FALSE(Shown("Root_Set/SetBg"));
}

TEST_F(HubTest, ThePrivacyPageNamesWhoIsAskedForTheTime)
{
    Start();
    Tap("Root_Menu/Btn_Menu");
    Tap("Root_Menu/Menu_BG/buttom/Btn_Set");
    Tap("Root_Set/SetBg/Btn_Yinsi");

    std::stringstream page;
    // The last link has to be a file that can be read. If it can't be opened, the page stays empty
    // and each host fails the search.
    page << std::ifstream(System::get().lastLink()).rdbuf();
    for (const std::string& host : BuildSettings::Read().timeHosts)
        EXPECT_NE(page.str().find(host.substr(host.rfind('/') + 1)), std::string::npos) << host;
}

TEST_F(HubTest, RefusesNamesThatNobodyShouldRead)
{
    // An ideographic space as the saved name has to count as no name; otherwise the rank button
    // would not ask for one.
    Settings::get().set("PlayerNameDate", R"({"PlayerName": "\u3000"})");
    Start();
    Tap("Root_Menu/Btn_Menu");
    Tap("Root_Menu/Menu_BG/buttom/Btn_Rank");
    for (const char* const blanks : {"", " ", "\u3000 \u3000"}) {
        hand.type(Path("Root_NameCreator/InputField"), blanks);
        // Typing has to clear the tip of the round before, or the check after the tap could pass
        // on an old message.
        EXPECT_EQ(Text("Root_NameCreator/Txt_Tips"), "");
        Tap("Root_NameCreator/Btn_Sure");
        EXPECT_NE(Text("Root_NameCreator/Txt_Tips"), "");
        EXPECT_EQ(PlayerDate::mName, "");
    }

    // Blanks around a name are cut off, the wide ones too, and the name shows at the top without
    // reopening the hub.
    hand.type(Path("Root_NameCreator/InputField"), " Bo\u3000");
    Tap("Root_NameCreator/Btn_Sure");
    EXPECT_EQ(PlayerDate::mName, "Bo");
    EXPECT_EQ(Text("Root_Top/Top/Root_Name/Txt_Name"), "Bo");
}

TEST_F(HubTest, EveryMadeUpNameFitsItsField)
{
    Start();
    Tap("Root_Menu/Btn_Menu");
    Tap("Root_Menu/Menu_BG/buttom/Btn_Rank");
    InputField& field = Get("Root_NameCreator").get<InputField>("InputField");
    // The names are random, hence the many draws. Reading the text back shows whether the field
    // took the name whole.
    for (int i = 0; i < 500; ++i) {
        const std::string name = NameCreator::Instance().RandomName();
        field.setText(name);
        ASSERT_EQ(field.text(), name);
    }
}

TEST_F(HubTest, AVideoBringsStaminaOnlyWhenItWasWatched)
{
    struct Case
    {
        LocalHost::Ending ending;
        int stamina;
    };
    // The cases run in one hub and build on each other: 10 stays 10 after a closed and a failed
    // video, then a watched one adds 15.
    Settings::get().set("currentVit", 10);
    Start();
    for (const Case& c : {Case{LocalHost::Ending::Close, 10}, Case{LocalHost::Ending::Fail, 10},
                          Case{LocalHost::Ending::Succeed, 25}}) {
        // A video that paid nothing may leave the window open, and then the button behind it is
        // not to be tapped again.
        if (!Shown("Root_NoEnoughVits/Root_scale"))
            Tap("Root_Top/Top/Root_Vit/Btn_Vit");
        LocalHost::Instance().SetNextVideo(c.ending);
        Tap("Root_NoEnoughVits/Root_scale/Btn_adRecv");
        Run(10);
        EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), c.stamina);
        // Time stands still during a video, so each ending has to set it going again, also those
        // that pay nothing.
        EXPECT_EQ(Clock::get().scale(), 1);
    }
    EXPECT_EQ(Text("Root_Top/Top/Root_Vit/VitText"), "25/50");
}

TEST_F(HubTest, TabsOpenTheirPages)
{
    Start();
    Tap("Root_Bottom/Buttom/Btn_guide");
    EXPECT_TRUE(Shown("CompositeBG"));
    // The board takes the place of the menu, and the other tab has to bring the menu back.
    EXPECT_FALSE(Shown("Root_Menu"));
    Tap("Root_Bottom/Buttom/Btn_tiaozhan");
    EXPECT_FALSE(Shown("CompositeBG"));
    EXPECT_TRUE(Shown("Root_Menu/Btn_Menu"));
}

TEST_F(HubTest, TheLastStaminaVideoOfADayPaysOnce)
{
    Settings& settings = Settings::get();
    settings.set("currentVit", 0);
    // Nine videos are counted already for the saved day and month, so the next one uses up the
    // last attempt.
    settings.set("watchvideo", 9);
    settings.set("saveday", 2);
    settings.set("savemonth", 3);
    Start();
    Tap("Root_Top/Top/Root_Vit/Btn_Vit");
    Watch("Root_NoEnoughVits/Root_scale/Btn_adRecv");
    // The window stays for a moment.
    Watch("Root_NoEnoughVits/Root_scale/Btn_adRecv");
    EXPECT_EQ(Text("Root_NoEnoughVits/Root_scale/Number"), "Attempts left: 0");
    Run(2);
    // One payment of 15 on top of 0. A second one for the second tap would make it 30.
    EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), 15);

    Tap("Root_Top/Top/Root_Vit/Btn_Vit");
    EXPECT_FALSE(Shown("Root_NoEnoughVits"));
}

TEST_F(HubTest, ComesBackLockedAndOnTheTabThatHelps)
{
    struct Case
    {
        BattleOutcome outcome;
        bool hadSuperStart;
        bool isOnBoard;
    };
    // The cases share one hub. The first needs "OneLose" unset, so it stands before those that set
    // it. Of the four, only a defeat with that flag leads to the board.
    Start();
    for (const Case& c : {Case{BattleOutcome::Lost, false, false}, Case{BattleOutcome::Lost, true, true},
                          Case{BattleOutcome::GivenUp, true, false}, Case{BattleOutcome::Won, true, false}}) {
        if (c.hadSuperStart)
            Settings::get().set("OneLose", 1);
        Leave();
        ComeBack(c.outcome, 0.1f);
        // The panel is still locked 0.1 seconds after the return and has to be free half a second
        // later, so that a tap meant for the battle's end does not hit the hub.
        EXPECT_TRUE(GUI_CompoundPanel::Get()->CheckIsLock());
        Run(0.5f);
        EXPECT_FALSE(GUI_CompoundPanel::Get()->CheckIsLock());
        EXPECT_EQ(Shown("CompositeBG"), c.isOnBoard);
        for (const char* piece :
             {"Root_Lv", "Root_Level", "Root_Menu/Btn_Menu", "Root_Bottom/Buttom/Btn_startGame"})
            EXPECT_EQ(Shown(piece), !c.isOnBoard) << piece;
    }

    // A level that was skipped was too hard as well, however the next one ends.
    Leave();
    // The name reads like a question, but the call changes the next return: a victory, which led
    // home in the loop above, now leads to the board.
    HubDoor::Instance().IsOpenHeChen();
    ComeBack(BattleOutcome::Won);
    EXPECT_TRUE(Shown("CompositeBG"));
}

TEST_F(HubTest, TellsWhoWasPromotedMeanwhile)
{
    Start();
    Leave();
    ArmyLevels::RaiseTo(2, 7);
    // Two reports that arrive while the hub is closed are added up into one badge, "+2", which has
    // to go away by itself.
    for (int doubled = 0; doubled < 2; ++doubled)
        HubDoor::Instance().ArmyPromoted(1, 1);
    ComeBack(BattleOutcome::Won, 1);
    EXPECT_TRUE(Shown("Root_Bottom/Buttom/Btn_guide/Head"));
    EXPECT_EQ(Text("Root_Bottom/Buttom/Btn_guide/Head"), "+2");
    Run(1.5f);
    EXPECT_FALSE(Shown("Root_Bottom/Buttom/Btn_guide/Head"));
}

TEST_F(HubTest, MarchersGoRoundTheCampWhichIsGoneInBattles)
{
    // The heroes, and what the ground has put into the marchers' lane.
    const auto inTheLane = [] {
        std::vector<vec2> places;
        for (const ModelView* const view : ModelView::all())
            if (view->object().isActive() && view->object().name().starts_with("camp_"))
                places.emplace_back(view->object().worldPosition().x, view->object().worldPosition().z);
        // The plan is fixed data and lists the camp's things even when the camp is gone. They
        // count only while a hero stands there; otherwise the list could not become empty in a
        // battle.
        if (!places.empty())
            for (const SceneryPlan::Thing& thing : SceneryPlan("meadow").things)
                if (thing.isOfCamp && std::abs(thing.place[3].x) < 1.6f)
                    places.emplace_back(thing.place[3].x, thing.place[3].z);
        return places;
    };
    Start();
    const std::vector<vec2> posts = inTheLane();
    // Without posts there would be nothing to collide with, and the distance check below would
    // pass untested.
    ASSERT_GE(posts.size(), 5u);

    // Both start at values that the real ones must replace. If nobody marched, nearest would stay
    // at 100 and pass, but furthest would stay at 0 and fail.
    float nearest = 100, furthest = 0;
    // Two hundred glances, 0.1 seconds apart, cover 20 seconds of marching. Distances are measured
    // on the ground, in x and z, without height.
    for (int glance = 0; glance < 200; ++glance) {
        Run(0.1f);
        for (const Agent* const marcher : World::get().root().componentsBelow<Agent>()) {
            const vec3 at = marcher->object().worldPosition();
            furthest = std::max(furthest, at.z);
            for (const vec2 post : posts)
                nearest = std::min(nearest, distance(post, vec2(at.x, at.z)));
        }
    }
    EXPECT_GT(nearest, 0.5f);
    EXPECT_GT(furthest, 45);

    Leave();
    Run(0.1f);
    EXPECT_TRUE(inTheLane().empty());
    // Hiding the models is not enough: the ground they stood on has to be free for the battle as
    // well.
    for (const vec2 post : posts)
        EXPECT_TRUE(Ground::get().isFree(post));
    ComeBack(BattleOutcome::Won);
    // The same places in the same order, so nothing is doubled or moved by the return.
    EXPECT_EQ(inTheLane(), posts);
}

TEST_F(HubTest, TheTutorialWaitsForTheLastWindow)
{
    Start();
    std::string story;
    HubWindows::HubTaken = [&story] { story += "away "; };
    HubWindows::HubFreed = [&story] { story += "back "; };
    for (const char* button :
         {"Root_Menu/Btn_Menu", "Root_Menu/Menu_BG/buttom/Btn_Set", "Root_Set/SetBg/Btn_language",
          "Root_Language/SetBg/Btn_Close", "Root_Set/SetBg/Btn_Close"})
        Tap(button);
    // Three windows were opened and two closed, yet the hub was taken once and is not free yet,
    // because the menu is still open. Only the second tap on the menu's button closes that one.
    EXPECT_EQ(story, "away ");
    Tap("Root_Menu/Btn_Menu");
    EXPECT_EQ(story, "away back ");
}

TEST_F(HubTest, AMenuThatIsTappedWhileItFadesLeavesNoWindowOpen)
{
    Start();
    Tap("Root_Bottom/Buttom/Btn_shop", 0);
    // Tapped by the hand itself, since Tap would report a failure if the fading button no longer
    // took the touch.
    hand.tap(Path("Root_Menu/Btn_Menu"));
    Run(0.5f);
    EXPECT_FALSE(HubWindows::Instance().IsAnyOpen());
}

TEST_F(HubTest, TheMenuHasTheButtonsAndDotsOfThePlayersLevel)
{
    Start();
    HubMenu& menu = GUI_CompoundPanel::Get()->Menu();
    // The last value is the level from which the entry exists. At level 4 the entry is hidden, and
    // its dot must not light up the menu button either, as the player would find nothing behind
    // it.
    menu.Add({"Btn_Task", [] {}, 5});
    for (const int level : {4, 5}) {
        PlayerDate::mPlayLevel = level;
        menu.Refresh();
        menu.SetRedDot("Btn_Task", true);
        EXPECT_EQ(Shown("Root_Menu/Btn_Menu/Img_red"), level == 5);
        EXPECT_EQ(Get("Root_Menu/Menu_BG/buttom/Btn_Task").isActive(), level == 5);
    }
}

TEST_F(HubTest, WindowsWithoutAButtonWorkAllTheSame)
{
    Start();
    EXPECT_FALSE(Shown("Root_SuperStart"));
    for (const bool isShown : {false, true}) {
        GUI_CompoundPanel::Get()->ShowHideLOGO(isShown);
        EXPECT_EQ(Shown("Logo"), isShown);
    }

    // The button is hidden in the normal menu, so the test switches it on to reach the window.
    Get("Root_Menu/Menu_BG/Btn_PIM").setActive(true);
    Tap("Root_Menu/Btn_Menu");
    Tap("Root_Menu/Menu_BG/Btn_PIM");
    hand.type(Path("Root_LiBao/InputField"), "TOYS");
    Tap("Root_LiBao/Btn_Gift");
    EXPECT_NE(sight::text(ScriptHand::get("GUI_HintPanel:")).find("not valid"), std::string::npos);
    Tap("Root_LiBao/LiBaoDuiHuan/Btn_Close");

    GUI_CompoundPanel::Get()->Menu().GiftCodes().ShowEntrance();
    Run(0.3f);
    Tap("Root_PIM/Btn_GiftBag");
    // The window is the same one as before, opened by another way, and must have forgotten the
    // "TOYS" that was typed there.
    EXPECT_EQ(Get("Root_LiBao/InputField").get<InputField>("").text(), "");
    Tap("Root_LiBao/LiBaoDuiHuan/Btn_Close");
    Tap("Root_PIM/Btn_Close");
    EXPECT_FALSE(Shown("Root_PIM"));

    // The menu is still open beneath the closed windows, so its buttons can be tapped without
    // opening it again.
    Tap("Root_Menu/Menu_BG/buttom/Btn_organization");
    Get("Root_Organization/Btn_Copy").setScale(1);
    Tap("Root_Organization/Btn_Copy");
    EXPECT_EQ(System::get().copiedText(), Text("Root_Organization/BG/Number"));
}

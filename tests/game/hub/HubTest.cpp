#include "engine/gui/Sight.h"
#include "engine/platform/System.h"
#include "game/app/host/LocalHost.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/main/script/ScriptHand.h"
#include "tests/game/GameTest.h"

class HubTest : public GameTest
{
protected:
    void SetUp() override
    {
        GameTest::SetUp();
        System::get().setLanguage("en");
    }

    static std::string Path(const std::string& path) { return "GUI_CompoundPanel:" + path; }

    void Tap(const std::string& path)
    {
        EXPECT_TRUE(hand.tap(Path(path)).ends_with(path)) << path;
        Run(0.5f);
    }

    static std::string Text(const std::string& path) { return sight::text(ScriptHand::get(Path(path))); }
    static bool Shown(const std::string& path)
    {
        return ScriptHand::place(ScriptHand::get(Path(path))).has_value();
    }

    ScriptHand hand{[] { step(); }};
};

TEST_F(HubTest, ShowsWhatThePlayerHas)
{
    Settings::get().set("currentVit", 20);
    Start();
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "800");
    EXPECT_EQ(Text("Root_Top/Top/Root_Vit/VitText"), "20/50");

    PlayerDate::ChangeCoinCount("200", true);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.0K");

    // A gift is the player's before its coins have flown to the counter.
    Hooks::get().hub.CDKEYCallBackQuelt("500");
    EXPECT_EQ(Settings::get().getText("coinData"), R"({"coins":"1500"})");
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.0K");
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
    PlayerDate::ChangeCoinCount("1000", true);
    Hooks::get().hub.Open();
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "800");
    EXPECT_TRUE(panels.CheckIsActive("GUI_Coins"));
    Run(0.6f);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.2K");
    Run(0.3f);
    EXPECT_EQ(Text("Root_Top/Top/Root_coins/Txt_coins"), "1.8K");

    // Others just show them.
    panels.CloseUI("GUI_CompoundPanel", true);
    Run(0.1f);
    PlayerDate::ChangeCoinCount("800", false);
    Hooks::get().hub.Open();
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
    Tap("Root_Language/SetBg/Btn_Chinese_off");
    Tap("Root_Language/SetBg/Btn_Close");
    EXPECT_EQ(Text("Root_Set/SetBg/Title"), "设置");
    EXPECT_EQ(Text("Root_Bottom/Buttom/Btn_shop"), "商店");

    Tap("Root_Set/SetBg/Btn_Close");
    EXPECT_FALSE(Shown("Root_Set/SetBg"));
}

TEST_F(HubTest, RefusesNamesThatNobodyShouldRead)
{
    Start();
    Tap("Root_Menu/Btn_Menu");
    Tap("Root_Menu/Menu_BG/buttom/Btn_Rank");
    Tap("Root_NameCreator/Btn_Sure");
    EXPECT_NE(Text("Root_NameCreator/Txt_Tips"), "");
    EXPECT_EQ(PlayerDate::mName, "");

    hand.type(Path("Root_NameCreator/InputField"), "Bo");
    Tap("Root_NameCreator/Btn_Sure");
    EXPECT_EQ(PlayerDate::mName, "Bo");
    EXPECT_EQ(Text("Root_Top/Top/Root_Name/Txt_Name"), "Bo");
}

TEST_F(HubTest, AVideoBringsStaminaOnlyWhenItWasWatched)
{
    struct Case
    {
        LocalHost::Ending ending;
        int stamina;
    };
    Settings::get().set("currentVit", 10);
    Start();
    for (const Case& c : {Case{LocalHost::Ending::Close, 10}, Case{LocalHost::Ending::Fail, 10},
                          Case{LocalHost::Ending::Succeed, 25}}) {
        if (!Shown("Root_NoEnoughVits/Root_scale"))
            Tap("Root_Top/Top/Root_Vit/Btn_Vit");
        LocalHost::Instance().SetNextVideo(c.ending);
        Tap("Root_NoEnoughVits/Root_scale/Btn_adRecv");
        Run(10);
        EXPECT_EQ(VitManager::Instance().CurrentPlayerVit(), c.stamina);
        EXPECT_EQ(Clock::get().scale(), 1);
    }
    EXPECT_EQ(Text("Root_Top/Top/Root_Vit/VitText"), "25/50");
}

TEST_F(HubTest, TabsOpenTheirPages)
{
    Start();
    Tap("Root_Bottom/Buttom/Btn_guide");
    EXPECT_TRUE(Shown("CompositeBG"));
    EXPECT_FALSE(Shown("Root_Menu"));
    Tap("Root_Bottom/Buttom/Btn_tiaozhan");
    EXPECT_FALSE(Shown("CompositeBG"));
    EXPECT_TRUE(Shown("Root_Menu/Btn_Menu"));
}

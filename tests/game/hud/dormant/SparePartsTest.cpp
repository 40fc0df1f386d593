/*
 * Exercises parts of the battle screen by calling their own methods. A test enters a level with
 * Fight, calls the part by hand, lets time pass with Run or RunTo, and then reads the scene: what
 * is shown, how full an image is, what a text says. Parts are reached as components of an object
 * found by its path, or through screen->Part. Most calls only start a change that the following
 * frames carry out, so the length of each run belongs to the check.
 */
#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "engine/platform/Input.h"
#include "game/app/host/LocalHost.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/hud/bars/MultiHpBar.h"
#include "game/hud/bars/TimeBar.h"
#include "game/hud/battleKeys.h"
#include "game/hud/dormant/EntryStrip.h"
#include "game/hud/dormant/SlowHpBar.h"
#include "game/hud/luck/Dice.h"
#include "tests/game/hud/HudTest.h"

// What the battle screen has ready, although nothing in play opens it.
using SparePartsTest = HudTest;

TEST_F(SparePartsTest, BossBarCanHideWhileNothingHappens)
{
    const std::string bar = "Root_Top/Top/HpShow/hpBar";
    Fight(1);
    screen->InitBossHp("boss-fire", 5, 450);
    screen->UpdateBossHpShow(30);
    Run(4);
    EXPECT_TRUE(Shown(bar));
    // Nothing resets this state by hand later: the next UpdateBossHpShow alone has to bring the
    // bar back.
    ScriptHand::get(Path(bar)).get<MultiHpBar>("").SetHideState(true);
    Run(4);
    EXPECT_FALSE(Shown(bar));
    screen->UpdateBossHpShow(30);
    Run(1);
    EXPECT_TRUE(Shown(bar));
}

TEST_F(SparePartsTest, SlowBarLagsBehindAndTellsItsEnd)
{
    const std::string path = "Root_Top/Top/SlowHp";
    Fight(1);
    const Object& object = ScriptHand::get(Path(path));
    SlowHpBar& bar = object.get<SlowHpBar>("");
    int ends = 0;
    bar.SetCallBack({.hpLerp = {}, .bloodLerp = {}, .finish = [&] { ends += 1; }});
    // 200 of 200 less 40 leaves 160, so "up" stands at 160 / 200 = 0.8 while "blood" is still on
    // its way down.
    bar.InitWithSub(200, 200, 40);
    Run(0.2f);
    EXPECT_FLOAT_EQ(object.get<Image>("up").fill(), 0.8f);
    EXPECT_GT(object.get<Image>("blood").fill(), 0.8f);
    // Far more than the bar can hold: the value stops at the maximum, and the fill is right
    // without a frame in between.
    bar.AddHp(999);
    EXPECT_FALSE(bar.CheckIsAnimation());
    EXPECT_FLOAT_EQ(object.get<Image>("up").fill(), 1);

    // The first hit already empties the bar. The second one finds nothing left, and the end must
    // still be told once, not twice.
    for (int hit = 0; hit < 2; ++hit) {
        bar.SubHp(999);
        Run(1);
    }
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(Shown(path));
    // The empty bar stays for a moment before it hides itself, which is why it was still shown
    // above.
    Run(1.3f);
    EXPECT_FALSE(Shown(path));
}

TEST_F(SparePartsTest, TheBarsAnswerADevelopersKeys)
{
    // The step lets the input take in the key before battleKeys asks for it; the run afterwards
    // gives the bars time to reach their new values.
    const auto press = [](Key key) {
        Input::get().pressKey(key);
        step();
        battleKeys();
        Run(1.5f);
    };
    Fight(1);
    screen->InitBossHp("boss-fire", 2, 2000);
    screen->UpdateBossHpShow(30);
    const Object& boss = ScriptHand::get(Path("Root_Top/Top/HpShow/hpBar"));
    boss.get<MultiHpBar>("").InitSpeed(1000, 1000);
    // The keys work on one and the same bar, so each row starts from what the row before left
    // behind: 0.5, then 0.2, then 0.1, then nothing.
    for (const auto& [key, lines, fill] :
         {std::tuple(Key::A, 5, 0.5f), {Key::D, 5, 0.2f}, {Key::R, 5, 0.1f}, {Key::S, 0, 0.0f}}) {
        press(key);
        EXPECT_EQ(boss.get<MultiHpBar>("").GetCurLevel(), lines);
        EXPECT_NEAR(boss.get<Image>("Up").fill(), fill, 0.001f);
    }

    const Object& slow = ScriptHand::get(Path("Root_Top/Top/SlowHp"));
    slow.get<SlowHpBar>("").Init(100, 100);
    // X takes the bar from 100 to 60, and Z has to fill it again from there.
    for (const auto& [key, fill] : {std::pair(Key::X, 0.6f), {Key::Z, 1.0f}}) {
        press(key);
        EXPECT_FLOAT_EQ(slow.get<Image>("up").fill(), fill);
    }
}

TEST_F(SparePartsTest, StripShowsTheNeighboursOfTheLevel)
{
    const std::string strip = "Root_Top/Top/GameSliser";
    Fight(8);
    screen->Part<EntryStrip>().StartSlider();
    // The level being played, 8, stands in the middle with two neighbours on either side.
    EXPECT_EQ(Text(strip), "6 7 8 9 10");
    EXPECT_FALSE(Shown(strip + "/Level3/Boss"));
    EXPECT_TRUE(Shown(strip + "/Level4/Boss"));
    Run(3.1f);
    EXPECT_FALSE(Shown(strip));

    screen->ShowLevelInfo();
    EXPECT_TRUE(ScriptHand::get(Path("LevelInfo")).isActive());
}

TEST_F(SparePartsTest, StarsFoldAwayOnceTheDieHasSettled)
{
    const std::string stars = "CreateList/GameState/Anim_Dice/GameIconArmy/Army1";
    Fight(2);
    // The click at 4 comes too early and changes nothing. The one at 5 folds the stars away, and
    // the one at 6 unfolds them again.
    for (const auto& [moment, isShown] : {std::pair(4.0f, true), {5.0f, false}, {6.0f, true}}) {
        RunTo(moment);
        screen->Part<Dice>().OnClickArmyBuffBtn();
        Run(0.3f);
        EXPECT_EQ(Shown(stars), isShown) << moment;
    }
}

TEST_F(SparePartsTest, StarsCanFoldByThemselvesOnce)
{
    const std::string stars = "CreateList/GameState/Anim_Dice/GameIconArmy/Army1";
    Fight(2);
    RunTo(5);
    // The seconds add up over the calls: 9.9 is not enough, 9.9 + 0.2 = 10.1 is. The last 20 show
    // that the stars do not come back.
    for (const auto& [seconds, isShown] : {std::pair(9.9f, true), {0.2f, false}, {20.0f, false}}) {
        screen->Part<Dice>().UpdateFirstShowArmyBuff(seconds);
        Run(0.3f);
        EXPECT_EQ(Shown(stars), isShown) << seconds;
    }
}

TEST_F(SparePartsTest, TheClockCanTurnRedInItsLastSecond)
{
    Fight(1);
    const auto& seconds = ScriptHand::get(Path("CreateList/TimeLimitMode")).get<engine::Text>("TimeEnd");
    Fought().StartLimit = 240;
    // 60.5 is a minute and half a second. Its seconds alone are below 1, yet the colour must
    // depend on the whole time left.
    for (const float left : {60.5f, 1.5f, 0.9f}) {
        Fought().limitTime = left;
        step();
        screen->Part<TimeBar>().ControlColor();
        EXPECT_EQ(seconds.colour() == Colour(1, 0, 0, 1), left < 1) << left;
    }
}

TEST_F(SparePartsTest, ARecruitCanBeginAnew)
{
    Fight(1);
    Tap(warrior);
    RecruitQueue& recruits = Fought().recruits;
    // Cancelling a kind that is not being recruited must leave the warrior's progress alone;
    // cancelling his own kind sets it back to the full 1.
    recruits.CancelCurCreateArmy(ArmyType::eArmyMill_4);
    EXPECT_LT(recruits.Left(ArmyType::eArmySword_1), 1);
    recruits.CancelCurCreateArmy(ArmyType::eArmySword_1);
    EXPECT_EQ(recruits.Left(ArmyType::eArmySword_1), 1);
}

TEST_F(SparePartsTest, FlyBoxNeverShowsButPaysForItsVideo)
{
    Fight(6);
    const int before = std::stoi(PlayerDate::mCoinCount);
    for (const SdkType placement : {SdkType::Game_VideoSuper, SdkType::video_efybox}) {
        LocalHost::Instance().SetNextVideo(LocalHost::Ending::Succeed);
        SDKManager::PlayAds(placement);
        Run(6);
        // The sum is the same after both rounds: the first placement pays 2583 and the second adds
        // nothing.
        EXPECT_EQ(std::stoi(PlayerDate::mCoinCount), before + 2583);
    }
    EXPECT_FALSE(Shown("FlyBox"));

    // Shown by force, because the box would not appear by itself. It may stay at 20 but has to be
    // gone by 39.5.
    ScriptHand::get(Path("FlyBox")).setActive(true);
    RunTo(20);
    EXPECT_TRUE(ScriptHand::get(Path("FlyBox")).isActive());
    RunTo(39.5f);
    EXPECT_FALSE(ScriptHand::get(Path("FlyBox")).isActive()) << "even if somebody had shown it";
}

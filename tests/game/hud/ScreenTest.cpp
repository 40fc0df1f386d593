/*
 * Checks the battle screen as a whole: its counters, stances, speed, flying numbers, banners, boss
 * and wave bars, time limit, and the way out through defeat or victory. Each test begins in level
 * 1, and those that need another kind of battle call Fight again. Most tests call the panel
 * directly, as the battle would, let some time run and then read objects by path. Waits are chosen
 * to fall before or after an animation's end, so changing one can change what is checked.
 */
#include "engine/anim/Animator.h"
#include "engine/platform/Input.h"
#include "engine/render/Camera.h"
#include "game/app/HubDoor.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/data/PlayerDate.h"
#include "game/hud/battleKeys.h"
#include "game/hud/news/Banners.h"
#include "game/ui/places/standingBox.h"
#include "tests/game/hud/HudTest.h"

// The first level is on the screen.
class ScreenTest : public HudTest
{
protected:
    void SetUp() override
    {
        HudTest::SetUp();
        Fight(1);
    }

    // Of that battle's numbers that are in the air.
    std::vector<const Object*> Numbers() const
    {
        // Numbers that have landed stay here as inactive children for later use, so only the
        // active ones are in the air.
        const Object& numbers = screen->resource->get("RootFlyTxt/FlyTxtPrefab");
        std::vector<const Object*> flying;
        for (size_t i = 0; i < numbers.childCount(); ++i)
            if (numbers.child(i).isActive())
                flying.push_back(&numbers.child(i));
        return flying;
    }
    size_t Flying() const { return Numbers().size(); }
};

TEST_F(ScreenTest, CrystalsCountToTheirNewAmount)
{
    const std::string counter = "Root_Top/Top/Img_GoldCount/Txt_GoldCount";
    screen->UpdateTxt_GoldCount(120, false);
    EXPECT_EQ(Text(counter), "120");

    screen->UpdateTxt_GoldCount(80, true);
    Run(0.2f);
    // On the way from 120 to 80, three digits mean that the counter still stands at 100 or more.
    EXPECT_EQ(Text(counter).size(), 3u) << "still on its way";
    Run(0.3f);
    EXPECT_EQ(Text(counter), "80");

    screen->UpdateTxt_GoldCount(100000, true);
    Run(0.5f);
    // The counter shows five digits at most, so 100000 ends at 99999.
    EXPECT_EQ(Text(counter), "99999");
}

TEST_F(ScreenTest, NoControlCoversTheHeadquartersOrItsGuards)
{
    Fight(25);
    for (int i = 0; i < 30; ++i)
        Fought().armyMaker.CreateArmy(ArmyType(i % 3), Entrance::InFormation);
    RunTo(11);
    const Army& army = Fought().player;
    std::vector<vec3> places{army.headquarters->GetPos(), army.headquarters->mHpShowPoint()};
    // Miners are left out; the places of the other fighters have to be free for the finger.
    for (const auto& fighter : army.fighters)
        if (fighter->type != ArmyType::eArmyMill_4)
            places.push_back(fighter->mEndPos());
    for (const vec3 place : places) {
        const vec2 point = *Camera::main()->canvasPoint(place);
        const std::string where = std::to_string(int(point.x)) + "," + std::to_string(int(point.y));
        // A tap returns what it hit. If that is the scroll view, no control lies over this place.
        EXPECT_EQ(hand.tap(where), "Canvas/Slider/Scroll View") << where;
    }
}

TEST_F(ScreenTest, StancesLeadTheArmy)
{
    const Army& army = battles.mCurMode()->player;
    EXPECT_TRUE(Shown("CreateList/GameState/Btn_Guard/On"));

    Tap("CreateList/GameState/Btn_Attack");
    EXPECT_EQ(army.armyStateType, ArmyStateType::eAttack);
    EXPECT_TRUE(Shown("CreateList/GameState/Btn_Attack/On"));
    EXPECT_FALSE(Shown("CreateList/GameState/Btn_Guard/On"));

    battles.PauseGame(ModeLogicManager::Pause::Player);
    Tap("CreateList/GameState/Btn_Guard");
    // Tap has checked that the button was hit, so it is the pause that keeps the order from the
    // army.
    EXPECT_EQ(army.armyStateType, ArmyStateType::eAttack) << "a paused battle takes no orders";
}

TEST_F(ScreenTest, SpeedLastsExceptWhileTheControlsAreGone)
{
    EXPECT_FALSE(Shown("CreateList/GameState/Btn_Speed"));
    // The speed button isn't there at the start of the battle and can be tapped after about ten
    // seconds.
    Run(10.6f);
    Tap("CreateList/GameState/Btn_Speed");
    EXPECT_EQ(Clock::get().scale(), 1.5f);

    // Hiding the controls brings the clock back to 1 but keeps the player's choice, which returns
    // with them. A reset of the screen ends it.
    screen->ShowStateImg(false);
    EXPECT_EQ(Clock::get().scale(), 1);
    screen->ShowStateImg(true);
    EXPECT_EQ(Clock::get().scale(), 1.5f);

    screen->ReSetGame();
    EXPECT_EQ(Clock::get().scale(), 1);
}

TEST_F(ScreenTest, SpeedWaitsForTheFlightToARaid)
{
    Fight(9);
    RunTo(10.6f);
    Tap("CreateList/GameState/Btn_Speed");
    Tap(attack);
    const float fast = Clock::get().scale();
    ASSERT_GT(fast, 1);
    Fighter& scout = *Fought().player.fighters.front();
    scout.Shield(1000);
    // Puts one shielded fighter far up the field, next to where the ambushes are set at 64.
    scout.GetObj().setWorldPosition({0, 0, 62});
    const auto isFlying = [this] { return battles.isHeldBy(ModeLogicManager::Pause::Camera); };
    // One ambush needn't start the flight, so up to 20 are laid, 0.3 seconds apart. The loop ends
    // once the camera holds the battle.
    for (int i = 0; i < 20 && !isFlying(); ++i) {
        Fought().monterMaker.Ambush(64);
        Run(0.3f);
    }
    ASSERT_TRUE(isFlying());
    EXPECT_EQ(Clock::get().scale(), 1);
    // The flight is over within 1.8 seconds. Then the hold is gone and the chosen speed is back.
    Run(1.8f);
    EXPECT_FALSE(isFlying());
    EXPECT_EQ(Clock::get().scale(), fast);
}

TEST_F(ScreenTest, SixteenthNumberTakesThePlaceOfTheFirst)
{
    // The numbers run from 0 to 15, but only 15 have room. The last one, 15, takes over the object
    // of the first, so the first text reads -15.
    for (int i = 0; i < 16; ++i)
        screen->StartFlyTxt(vec3(0, 0, 30), float(i), FlyTxtType::eMinusHp);
    EXPECT_EQ(Flying(), 15u);
    EXPECT_EQ(Text("RootFlyTxt/FlyTxtPrefab").substr(0, 3), "-15");
    Run(0.7f);
    EXPECT_EQ(Flying(), 0u);
}

TEST_F(ScreenTest, NumbersOfOneFightFanOutBelowTheTopBar)
{
    // In the middle of the picture, and where the top bar hides the field.
    for (const float z : {30.0f, 68.0f}) {
        // Each tick adds its numbers, compares every pair in the air and then steps. Tick 0 adds
        // ten, later ones a single number in every fourth tick.
        for (int tick = 0; tick < 60; ++tick, step()) {
            // All at once first, then as in a long fight.
            for (int i = 0; i < (tick == 0 ? 10 : tick % 4 == 0); ++i)
                screen->StartFlyTxt(vec3(0, 0, z), 606, FlyTxtType::eMinusHp);
            std::vector<vec2> places;
            for (const Object* const number : Numbers()) {
                const vec2 place = standingBox(*number).centre();
                // Down the picture y grows, so more than 250 means below the top bar.
                EXPECT_GT(place.y, 250) << z;
                for (const vec2 other : places)
                    EXPECT_TRUE(std::abs(place.x - other.x) > 70 || std::abs(place.y - other.y) > 30)
                        << z << " in tick " << tick;
                places.push_back(place);
            }
            // Without this the test would also pass with hardly any number in the air.
            EXPECT_GE(places.size(), 5u);
        }
        // Lets the numbers vanish, so that the next place starts with an empty sky.
        Run(1);
    }
}

TEST_F(ScreenTest, ABandAndARibbonShowTogether)
{
    Run(2);
    for (const Banner& banner : banners)
        EXPECT_TRUE(screen->resource->find("Hint/" + std::string(banner.name))) << banner.name;
    // Names the visible banners in the order of this list, not in the order in which they were
    // shown.
    const auto shown = [this] {
        std::string names;
        for (const char* const name : {"DenfenPlayTips", "AttackTips", "SneakAttack", "CallHelp"})
            names += Shown(std::string("Hint/") + name + "/BG") ? std::string(name) + " " : "";
        return names;
    };
    // The band and the ribbon each hold one hint. AttackTips drives out DenfenPlayTips and
    // CallHelp drives out SneakAttack, while the other place keeps what it has.
    screen->ShowHint(GameHint::eDenfenPlayIntrod);
    screen->ShowHint(GameHint::eSneakAttack);
    Run(0.5f);
    EXPECT_EQ(shown(), "DenfenPlayTips SneakAttack ");
    screen->ShowHint(GameHint::eAttackTips);
    Run(0.5f);
    EXPECT_EQ(shown(), "AttackTips SneakAttack ");
    screen->ShowHint(GameHint::eCallHelp);
    Run(0.5f);
    EXPECT_EQ(shown(), "AttackTips CallHelp ");
}

TEST_F(ScreenTest, NumbersStayBelowTheGoalAndTheClock)
{
    Fight(8);
    RunTo(20);
    for (const char* const box : {"Root_Top/Top/Challenge", "CreateList/TimeLimitMode"}) {
        ASSERT_TRUE(Shown(box)) << box;
        const Box2 place = standingBox(screen->resource->get(box));
        // Finds a point of the field that the camera sees at height 300, in the middle of the
        // box's width. A number started there could rise into the box.
        const Ray ray = Camera::main()->ray({place.centre().x, 300});
        screen->StartFlyTxt(ray.origin + ray.direction * 70.0f, 606, FlyTxtType::eMinusHp);
        for (int tick = 0; tick < 15; ++tick, step())
            for (const Object* const number : Numbers())
                EXPECT_GT(standingBox(*number).centre().y, place.max.y) << box;
        Run(1);
    }
}

TEST_F(ScreenTest, PauseTakesTheControlsAwayAndContinueBringsThemBack)
{
    // After the levels on which a miner helps.
    Fight(LevelOf(LevelAttackType::LevelDefemd, 6));
    // The boss bar is put up by hand in a defence battle, so that one test covers it together with
    // the wave bar. The blow of 10 makes it visible.
    screen->InitBossHp("boss-fire", 5, 450);
    screen->UpdateBossHpShow(10);
    RunTo(11);
    const std::string controls[] = {attack,
                                    warrior,
                                    "CreateList/GameState/Btn_Speed",
                                    "CreateList/GameState/Btn_Ad",
                                    "CreateList/GameState/Anim_Dice/GameIconArmy/Army1",
                                    "CreateList/GameState/Anim_Dice/GameIconArmy/shuzi/TutorialTips",
                                    "Root_Top/Top/DefencePro",
                                    "Root_Top/Top/HpShow/hpBar",
                                    "Root_Top/Top/Challenge"};
    Pause();
    for (const std::string& control : controls)
        EXPECT_FALSE(Shown(control)) << control;
    Continue();
    for (const std::string& control : controls)
        EXPECT_TRUE(Shown(control)) << control;
}

TEST_F(ScreenTest, CounterComesUpThroughTheResultForItsCoins)
{
    // The counter changes its parent below, and its path with it. The reference still finds it
    // then.
    const Object& counter = ScriptHand::get(Path("Root_Top/Top/Coin"));
    const auto place = ScriptHand::place(counter);
    screen->EndGame(true);
    // Set after EndGame, since the victory pays coins of its own. The 100 that fly are part of
    // these 900: the counter drops to 800 and climbs back, and the stored sum stays as it is.
    PlayerDate::mCoinCount = "900";
    bool hasLanded = false;
    screen->PlayCoinFly("100", vec3(0), [&] { hasLanded = true; });
    Run(0.1f);
    EXPECT_EQ(counter.parent(), &ScriptHand::get("GUI_Coins:"));
    EXPECT_EQ(sight::text(counter), "800");
    Run(1.5f);
    EXPECT_TRUE(hasLanded);
    EXPECT_EQ(Text("Root_Top/Top/Coin"), "900");
    // Back under its old parent, the counter has to stand exactly where it stood.
    EXPECT_EQ(ScriptHand::place(counter), place);
    EXPECT_EQ(PlayerDate::mCoinCount, "900");
}

TEST_F(ScreenTest, KeysWinOnlyForDevelopers)
{
    Input::get().pressKey(Key::Space);
    // A step alone pays no heed to the key. Only the call of battleKeys wins the battle, which the
    // next level shows.
    step();
    EXPECT_EQ(PlayerDate::mPlayLevel, 1);
    battleKeys();
    EXPECT_EQ(PlayerDate::mPlayLevel, 2);
}

TEST_F(ScreenTest, RaidStaysInSightUntilItIsOver)
{
    screen->ShowHint(GameHint::eAttackTowerTips);
    Run(0.2f);
    EXPECT_TRUE(Shown("Hint/AttackTowerTips"));
    // The red frame goes with the controls, but the raid goes on, so the frame comes back with
    // them.
    screen->ShowStateImg(false);
    EXPECT_FALSE(Shown("hongkuang"));
    screen->ShowStateImg(true);
    EXPECT_TRUE(Shown("hongkuang"));
    EXPECT_TRUE(screen->Part<Banners>().GetAttackTipsValue());
    screen->CloseRaidHint();
    // The raid counts as over at once, while its frame still has half a second to fade.
    EXPECT_FALSE(screen->Part<Banners>().GetAttackTipsValue());
    Run(0.5f);
    EXPECT_FALSE(Shown("hongkuang/Edge"));
}

TEST_F(ScreenTest, TellsAPartNothingMoreWhenItIsGone)
{
    // Making a part enters it with the panel, and its end takes it out again. After the block,
    // Tell must not reach it and Part has to throw, or the panel would call an object that is
    // gone.
    struct Guest : HudPart
    {
        Guest(GUI_GamePanel& panel, int& heard) : HudPart(panel), heard(heard) {}
        void Refresh() override { ++heard; }
        int& heard;
    };
    int heard = 0;
    {
        const Guest guest(*screen, heard);
        screen->Tell(&HudPart::Refresh);
        EXPECT_EQ(&screen->Part<Guest>(), &guest);
    }
    screen->Tell(&HudPart::Refresh);
    EXPECT_EQ(heard, 1);
    EXPECT_THROW(screen->Part<Guest>(), std::logic_error);
}

TEST_F(ScreenTest, AKindWithoutATipBringsBackTheLastOne)
{
    screen->ShowNewTipsMonster(1);
    const std::string tip = Text("TipsNewMonster/BG/Text");
    Run(5);
    EXPECT_FALSE(Shown("TipsNewMonster/BG"));
    screen->ShowNewTipsMonster(3);
    Run(0.3f);
    EXPECT_TRUE(Shown("TipsNewMonster/BG"));
    EXPECT_EQ(Text("TipsNewMonster/BG/Text"), tip);
}

TEST_F(ScreenTest, BossLosesItsLinesOneByOne)
{
    const std::string bar = "Root_Top/Top/HpShow/hpBar";
    // 450 in 5 lines makes 90 for each. After blows of 10 and 100, 340 are left, which reach into
    // the fourth line.
    screen->InitBossHp("boss-fire", 5, 450);
    EXPECT_FALSE(Shown(bar));
    screen->UpdateBossHpShow(10);
    EXPECT_TRUE(Shown(bar));
    EXPECT_EQ(Text(bar + "/Level"), "5/5");
    screen->UpdateBossHpShow(100);
    Run(1);
    EXPECT_EQ(Text(bar + "/Level"), "4/5");
    // Blows are seldom whole numbers.
    for (int i = 0; i < 1000; ++i)
        screen->UpdateBossHpShow(0.343f);
    Run(3);
    EXPECT_EQ(Text(bar + "/Level"), "0/5");

    // 453 in 5 lines gives 90 whole ones each and leaves 3, which make a sixth line.
    screen->InitBossHp("boss-fire", 5, 453);
    EXPECT_EQ(Text(bar + "/Level"), "6/6") << "lines are whole numbers, and the rest is one more";
}

TEST_F(ScreenTest, DefenceShowsItsWaves)
{
    const std::string bar = "Root_Top/Top/DefencePro";
    EXPECT_FALSE(Shown(bar));
    Fight(LevelOf(LevelAttackType::LevelDefemd));
    screen->LoadProgress(3);
    Run(1);
    EXPECT_TRUE(Shown(bar + "/Wave2/Done"));
    EXPECT_TRUE(Shown(bar + "/Wave3/Current"));
    EXPECT_FALSE(Shown(bar + "/Wave4/Current"));

    const auto x = [&](const char* name) { return ScriptHand::get(Path(bar + name)).position().x; };
    // During the third wave the marker stands between the second and the third.
    EXPECT_GT(x("/Play"), x("/Wave2"));
    EXPECT_LT(x("/Play"), x("/Wave3"));
    screen->LoadProgress(5);
    Run(0.5f);
    EXPECT_TRUE(Shown(bar + "/Qizi")) << "until the marker is there";
    Run(0.6f);
    EXPECT_FALSE(Shown(bar + "/Qizi"));
}

TEST_F(ScreenTest, TimeLimitRunsInSight)
{
    const std::string bar = "CreateList/TimeLimitMode";
    EXPECT_FALSE(Shown(bar));
    // 125.5 seconds are 2 minutes and 5 seconds; the text drops the rest.
    Fought().limitTime = 125.5f;
    Fought().StartLimit = 240;
    Run(0.1f);
    EXPECT_EQ(Text(bar), "02 : 05");
    const Animator& entry = ScriptHand::get(Path(bar)).get<Animator>("");
    EXPECT_TRUE(entry.isIn("Enter"));
    screen->ShowStateImg(false);
    EXPECT_FALSE(Shown(bar));

    screen->ShowStateImg(true);
    Run(3);
    EXPECT_TRUE(Shown(bar));
    // The bar was hidden and shown again, and must not play its entry a second time.
    EXPECT_FALSE(entry.isIn("Enter")) << "it enters once";
    const Animator& clock = ScriptHand::get(Path(bar)).get<Animator>("ProressTime");
    EXPECT_TRUE(clock.isIn("Loop"));
    // A tenth of a second later about 60.8 are left, and the clock has gone over to its last
    // state.
    Fought().limitTime = 60.9f;
    Run(0.1f);
    EXPECT_TRUE(clock.isIn("End"));
}

TEST_F(ScreenTest, SecondLossEndsTheBattleOnce)
{
    const std::string coins = PlayerDate::mCoinCount;

    screen->EndGame(false);
    Run(0.5f);
    EXPECT_FALSE(ABUIManagerDepend::Instance().CheckIsActive("GUI_EndPanel"));
    EXPECT_TRUE(ABUIManagerDepend::Instance().CheckIsActive("GUI_RelivePanel"));
    // The first loss only offers a relive. Taking it up means closing that panel and then calling
    // ReliveGame; the next loss goes straight to the end panel.
    ABUIManagerDepend::Instance().CloseUI("GUI_RelivePanel", true);
    Run(0.1f);
    screen->ReliveGame();
    screen->EndGame(false);
    EXPECT_FALSE(ABUIManagerDepend::Instance().CheckIsActive("GUI_RelivePanel"));
    EXPECT_TRUE(ABUIManagerDepend::Instance().CheckIsActive("GUI_EndPanel"));

    screen->EndGame(true);
    EXPECT_EQ(PlayerDate::mPlayLevel, 1) << "what is over can't be won any more";
    EXPECT_EQ(PlayerDate::mCoinCount, coins);
}

TEST_F(ScreenTest, VictoryPaysAndLeadsBackToTheHub)
{
    bool isHubOpen = false;
    HubDoor::Instance().Return = [&isHubOpen](const HubReturn&) { isHubOpen = true; };
    const int coins = std::stoi(PlayerDate::mCoinCount);

    screen->EndGame(true);
    // No time has run since EndGame, so the level and the coins are stored before the result is
    // played.
    EXPECT_EQ(PlayerDate::mPlayLevel, 2);
    const int paid = std::stoi(PlayerDate::mCoinCount);
    EXPECT_GT(paid, coins) << "also if the game ends right now";

    // The player opens one box himself.
    Run(1);
    hand.tap("GUI_EndPanel:Succeed/BoxList/Item8");
    Run(9);
    // One box is open by now and two keys are left, so the button that leads on stays hidden.
    EXPECT_FALSE(ScriptHand::place(ScriptHand::get("GUI_EndPanel:Succeed/Btn_Normal")));
    for (const char* const box : {"Item4", "Item0", "Item1"})
        hand.tap("GUI_EndPanel:Succeed/BoxList/" + std::string(box));
    Run(1.5f);
    // Of the four boxes tapped, Item1 was the last and stays shut.
    EXPECT_FALSE(ScriptHand::place(ScriptHand::get("GUI_EndPanel:Succeed/BoxList/Item1/Award")))
        << "three keys open three boxes";
    // The coins shown are what EndGame has already paid; opening boxes adds nothing to the sum.
    EXPECT_EQ(sight::text(ScriptHand::get("GUI_EndPanel:Succeed/Coins")), std::to_string(paid - coins));
    hand.tap("GUI_EndPanel:Succeed/Btn_Normal");
    Run(0.5f);
    hand.tap("GUI_EndPanel:DoubleAward/Btn_Close");
    Run(1.5f);
    EXPECT_TRUE(isHubOpen);
    EXPECT_FALSE(ABUIManagerDepend::Instance().CheckIsActive("GUI_GamePanel"));
    EXPECT_EQ(std::stoi(PlayerDate::mCoinCount), paid);
}

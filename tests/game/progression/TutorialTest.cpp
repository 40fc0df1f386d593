/*
 * Plays the tutorial in a simulated game by following its glove, ignoring it, rushing ahead or
 * tapping elsewhere, and checks where the player ends up. start() brings the game up with a
 * scripted clock and a fixed seed, the hand taps paths or coordinates, and the obeyUntil helpers
 * follow the hints until a condition holds. Several tests end in finish(), which plays whatever is
 * left and checks the common outcome. The game keeps its state in singletons, so each test body is
 * wrapped in ownRun.
 */
#include <functional>
#include <string>
#include <vector>

#include <nlohmann/json.hpp>

#include "engine/Engine.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/Input.h"
#include "game/app/core/Global.h"
#include "game/app/host/LocalHost.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/main/Game.h"
#include "game/main/script/ScriptHand.h"
#include "game/merge/NewCompositeManager.h"
#include "game/modes/makeBattle.h"
#include "game/progression/tutorial/GUI_TutorialPanel.h"
#include "game/ui/dialogs/HubWindows.h"
#include "tests/Common.h"
#include "tests/OwnRun.h"
#include "tests/game/GameTest.h"

// Each of these has a process of its own, as a player is new only once.
namespace {

// In these paths the part before the colon names the panel and the rest leads to a node below it.
const std::string lessons = "GUI_TutorialPanel:Root_Bottom/";
const std::string page = "GUI_TutorialPanel:Step5/Succeed/";
const std::string tabs = "GUI_CompoundPanel:Root_Bottom/Buttom/";
const std::string stances = "GUI_GamePanel:CreateList/GameState/";

// The hand gets step() as its way to let time pass, so its taps and waits move the game on.
ScriptHand hand([] { step(); });

const auto run = GameTest::Run;

// Clock and seed are set before Game::Start, so that start-up already sees them. The stored step
// and the level are written after it, but before the first second runs. A storedStep of 0 saves
// nothing and leaves the profile as it is.
void start(int storedStep = 0, int level = 1)
{
    Clock::get().script(1772424000000, 8 * 60);
    Random::game().seed(1);
    Game::Start({.assets = "assets/"});
    if (storedStep)
        PlayerDate::SaveTutorialStep(storedStep);
    PlayerDate::mPlayLevel = level;
    run(1);
}

// Compares by substring of the path, so a node deep inside the named panel counts too. Null, as
// for a touch that meets nothing, gives false.
bool isIn(const Object* object, const char* name)
{
    return object && object->path().find(name) != std::string::npos;
}

int lesson()
{
    return TutorialProgress::Step();
}

// Dereferences the current mode without a check, so call it only while there is a battle.
ModeLogicBase& battle()
{
    return *ModeLogicManager::Instance().mCurMode();
}

std::string textAt(const std::string& path)
{
    return sight::text(ScriptHand::get(path));
}

// Patience is the wait for one glove, not for the whole way, which is limited to 30 touches. The
// condition goes into obey() as well, so that a wait can end without a touch; that is why a false
// result is accepted if the condition holds by then. A failed ASSERT leaves only this helper, and
// the calling test goes on.
void obeyUntil(const std::function<bool()>& isThere, double patience = 60)
{
    for (int touches = 0; touches < 30 && !isThere(); ++touches)
        ASSERT_TRUE(hand.obey(patience, isThere) || isThere()) << "no glove in step " << lesson();
    ASSERT_TRUE(isThere()) << "stuck in step " << lesson();
}

// Compares with >=, so a step that is passed over between two looks doesn't hold it up.
void obeyUntilStep(int goal)
{
    obeyUntil([goal] { return lesson() >= goal; });
}

// The seconds are an upper limit, counted down by one tick for each step. What is shown already
// returns at once, without a step.
void waitFor(const std::string& path, float seconds)
{
    for (; seconds > 0 && !ScriptHand::isShown(path); seconds -= Clock::tick)
        step();
    ASSERT_TRUE(ScriptHand::isShown(path)) << path;
}

// May be called from any step, as obeyUntilStep returns at once if the tutorial is done.
void finish()
{
    obeyUntilStep(TutorialStep::Done);
    run(4);
    EXPECT_TRUE(ModeLogicManager::Instance().isGaming());
    EXPECT_EQ(PlayerDate::mPlayLevel, 2);
    // The middle of the 1080 x 1920 screen: nothing of the tutorial may still catch touches there.
    EXPECT_FALSE(isIn(sight::touched({540, 960}), "GUI_TutorialPanel"));
}

// Without those that repeat.
std::string marks()
{
    // Takes the last value of each such event. Only a mark equal to the one just before it is
    // dropped, so one that returns after another would be listed again.
    std::string all;
    for (const LocalHost::Event& event : LocalHost::Instance().Events())
        if (event.name == "user_guid" && !all.ends_with(event.values.back() + " "))
            all += event.values.back() + " ";
    return all;
}

} // namespace

TEST(Tutorial, TheGloveLeadsToTheSecondBattle)
{
    ownRun([] {
        start();
        obeyUntil([] { return ScriptHand::isShown(page + "TutorialTips"); });
        EXPECT_EQ(textAt(page + "Name"), "Victory");
        EXPECT_EQ(PlayerDate::mPlayLevel, 1);
        EXPECT_EQ(PlayerDate::mCurEndBoxTutorialCount, 3);
        // The first entry of the stored list is this battle's time, and the page has to show the
        // same value formatted.
        const int played = nlohmann::json::parse(Settings::get().getText("PlayGameTotalTimeData")).front();
        EXPECT_EQ(Global::FormatIntToStringDate(played), textAt(page + "Txt_Time/Value"));

        run(2);
        const int promised = std::stoi(textAt(page + "Coins"));
        // Read before the tap, because the page has only promised the coins so far; the button
        // pays them.
        const int before = std::stoi(PlayerDate::mCoinCount);
        EXPECT_GE(promised, 150);
        hand.tap(page + "Btn_Normal");
        // The second tap must add nothing: the sum below allows for one payment.
        hand.tap(page + "Btn_Normal");
        EXPECT_EQ(std::stoi(PlayerDate::mCoinCount), before + promised);
        EXPECT_EQ(PlayerDate::mPlayLevel, 2);
        EXPECT_EQ(PlayerDate::mTutorialStep, TutorialStep::Merge);

        finish();
        // A missing, additional or misplaced mark changes this string, so it checks the order of
        // the steps as well.
        EXPECT_EQ(marks(),
                  "100000 201000 202000 300000 400000 500000 600000 601010 601000 602000 700000 701000 ");
    });
}

TEST(Tutorial, TheBattlesLessonsKeepTheirTimes)
{
    ownRun([] {
        start();
        // Measures on the scaled clock from the end of the previous wait or tap, so each number
        // below is a gap between two events and not the time since the start.
        const auto secondsUntil = [](const std::string& part) {
            const double begin = Clock::get().scaled();
            waitFor(lessons + part, 10);
            return Clock::get().scaled() - begin;
        };
        // The result is dropped: this call only lines the measuring up with the moment the speech
        // appears.
        secondsUntil("Step1/Speech");
        EXPECT_NEAR(secondsUntil("Step1/TutorialTips"), 1, 0.05);
        EXPECT_NEAR(secondsUntil("Step2/createarmyitem0"), 5, 0.05);
        hand.tap(lessons + "Step2/createarmyitem0");
        hand.tap(lessons + "Step2/createarmyitem1");
        EXPECT_NEAR(secondsUntil("Step3/Btn_Attack"), 5, 0.05);
        hand.tap(lessons + "Step3/Btn_Attack");
        EXPECT_NEAR(secondsUntil("Step4"), 1, 0.05);
        // The nodes aren't numbered like the steps. The button below Step2 comes back here, while
        // the lesson is already Victory.
        EXPECT_NEAR(secondsUntil("Step2/createarmyitem0"), 3.5, 0.05);
        EXPECT_EQ(lesson(), TutorialStep::Victory);
    });
}

TEST(Tutorial, WaitsForSomebodyWhoIgnoresEveryHintForMinutes)
{
    ownRun([] {
        start();
        for (int touches = 0; touches < 30 && lesson() < TutorialStep::Done; ++touches) {
            // Two idle minutes before each touch; after them the glove must still be found within
            // three seconds.
            run(120);
            ASSERT_TRUE(hand.obey(3)) << "no glove in step " << lesson();
        }
        finish();
    });
}

TEST(Tutorial, GoesOnForSomebodyWhoTapsEverythingElse)
{
    // These would end the game, or lead to a battle without a lesson.
    static const auto isWayOut = [](const Object* target) {
        // The lambda is static, so the body of ownRun can use it without a capture. A tap on
        // nothing is no way out, since isIn() is false for null.
        return isIn(target, "GUI_HintPanel") || isIn(target, "Btn_startGame") || isIn(target, "SuperStart");
    };
    ownRun([] {
        start();
        // A generator of its own, so that choosing the taps draws no numbers from Random::game().
        Random random;
        random.seed(7);
        const auto tapAround = [&random] {
            const vec2 at{random.range(0.0f, 1080.0f), random.range(0.0f, 1920.0f)};
            // Set before each tap, as a stray one may start a video; it is then closed early and
            // earns nothing.
            LocalHost::Instance().SetNextVideo(LocalHost::Ending::Close);
            if (!isWayOut(sight::touched(at)))
                hand.tap(std::to_string(at.x) + "," + std::to_string(at.y));
            step();
        };
        for (int round = 0; round < 30 && lesson() < TutorialStep::Done; ++round) {
            // A round has 100 taps, but goes on up to 5000 while a hub window is open, because the
            // glove is only followed once none is.
            for (int taps = 0; lesson() < TutorialStep::Done &&
                               (taps < 100 || (taps < 5000 && HubWindows::Instance().IsAnyOpen()));
                 ++taps)
                tapAround();
            run(2);
            if (!HubWindows::Instance().IsAnyOpen())
                hand.obey(40, [] { return lesson() == TutorialStep::Done; });
        }
        finish();
    });
}

TEST(Tutorial, AHastyPlayerSkipsTheMinerAndTheAttackLesson)
{
    ownRun([] {
        start();
        hand.tap("540,960");
        run(6);
        EXPECT_EQ(lesson(), TutorialStep::Intro) << "too early for a tap";
        run(2);
        hand.tap(lessons + "Step2/createarmyitem1");
        // Uses the game panel's own button, before the lesson has shown its one.
        hand.tap(stances + "Btn_Attack");
        EXPECT_TRUE(battle().player.IsAttacking());
        // tap() returns the path of what was really hit, here the mask that lies over the guard
        // button.
        EXPECT_TRUE(hand.tap(stances + "Btn_Guard").ends_with("StepMaskBg"));
        run(2);
        EXPECT_TRUE(ScriptHand::isShown(lessons + "Step2/createarmyitem0Des"));
        run(3);
        // Against the full run above, 201000 and 300000 are missing: they belong to what was
        // skipped.
        EXPECT_EQ(marks(), "100000 202000 400000 ");
        EXPECT_EQ(battle().player.CountOf(ArmyType::eArmyMill_4), 0);
        finish();
    });
}

TEST(Tutorial, StandsStillBelowTheQuestionWhetherToLeave)
{
    ownRun([] {
        start();
        Input::get().pressKey(Key::Back);
        // Undisturbed, the Step2 lesson would be up well before this, as the timing test shows.
        run(20);
        EXPECT_EQ(lesson(), TutorialStep::Intro);
        EXPECT_TRUE(isIn(sight::touched({540, 960}), "GUI_HintPanel"));
    });
}

// The parameter is the step up to which the glove is followed before the battle is lost.
class LostFirstBattle : public testing::TestWithParam<int>
{
};

TEST_P(LostFirstBattle, LeadsOnWithoutBeingCalledAVictory)
{
    ownRun([] {
        start();
        obeyUntilStep(GetParam());
        // Lose() takes the side that loses, so passing the enemy instead means a victory.
        battle().Lose(battle().player);
        waitFor(page + "Name", 30);
        EXPECT_EQ(textAt(page + "Name"), "Good try!");
        finish();
    });
}

// Intro holds right after start(), so that battle is lost before a single hint is obeyed.
INSTANTIATE_TEST_SUITE_P(Tutorial, LostFirstBattle,
                         testing::Values(TutorialStep::Intro, TutorialStep::Attack, TutorialStep::Victory));

// LostFirstBattle covers a loss in the same step without a tap on relive.
TEST(Tutorial, ARelivedFirstBattleComesToItsEnd)
{
    ownRun([] {
        start();
        obeyUntilStep(TutorialStep::Victory);
        battle().Lose(battle().player);
        waitFor("GUI_RelivePanel:Btn_Cancel", 30);
        hand.tap("GUI_RelivePanel:Btn_Relive");
        finish();
    });
}

TEST(Tutorial, TheHubsHintsMakeWayAndComeBack)
{
    ownRun([] {
        start(TutorialStep::Merge, 2);
        const std::string guide = lessons + "Step6/Btn_guide";
        waitFor(guide + "/Dark", 1);

        hand.tap("GUI_CompoundPanel:Root_Menu/Btn_Menu");
        run(1);
        EXPECT_FALSE(ScriptHand::isShown(guide));
        hand.tap("300,1200");
        waitFor(guide, 1);

        hand.tap(tabs + "Btn_shop");
        EXPECT_TRUE(ScriptHand::isShown(guide + "/TutorialTips"));
        // Changing the tab only lifts the darkness for some seconds, while the tip stays.
        EXPECT_FALSE(ScriptHand::isShown(guide + "/Dark")) << "he may look around";
        waitFor(guide + "/Dark", 7);

        const std::string drag = lessons + "Step6/TutorialTipsDrag";
        obeyUntil([&] { return ScriptHand::isShown(drag); }, 3);
        // FirstPair() yields nothing on a board without a pair; the drag hint shown here tells
        // that there is one.
        const int slot = NewCompositeManager::FirstPair()->first;
        // Holding a card of the pair hides the hint, and letting it go without a merge brings it
        // back.
        hand.press("GUI_CompoundPanel:CompositeBG/CompositeBoard/Slot" + std::to_string(slot));
        run(1);
        EXPECT_FALSE(ScriptHand::isShown(drag));
        hand.release();
        waitFor(drag, 1);

        // He fights first, and wins.
        hand.tap(tabs + "Btn_tiaozhan");
        hand.tap(tabs + "Btn_startGame");
        run(5);
        EXPECT_FALSE(ScriptHand::isShown(guide));
        battle().Lose(battle().enemy);
        waitFor("GUI_EndPanel:Succeed/Btn_Normal", 30);
        run(1);
        hand.tap("GUI_EndPanel:Succeed/Btn_Normal");
        waitFor("GUI_EndPanel:DoubleAward/Btn_Close", 5);
        run(1);
        hand.tap("GUI_EndPanel:DoubleAward/Btn_Close");
        waitFor(guide, 5);
    });
}

// With the poorest boxes and not one free card.
TEST(Tutorial, TheCoinsAlwaysBuyAPair)
{
    ownRun([] {
        start(TutorialStep::Merge, 2);
        const std::string spawn = lessons + "Step6/Btn_spawn";
        obeyUntil([&] { return ScriptHand::isShown(spawn); });
        NewCompositeManager::Instance().Pause();
        for (int seed = 1; seed <= 100; ++seed) {
            Random::game().seed(uint64_t(seed));
            // Each seed starts from the same poor state: empty board, lowest levels, 950 coins,
            // and both purchase counters removed so that they start afresh.
            BoardCards::cards.fill({});
            ArmyLevels::itemMaxLevelAry.fill(1);
            PlayerDate::mCoinCount = "950";
            Settings::get().remove("buyCompositeAllCount");
            Settings::get().remove("UpCoinsPriceCount");
            step();
            while (!NewCompositeManager::FirstPair()) {
                // The loop ends with a pair, or fails here once the button is gone while there is
                // still none.
                ASSERT_TRUE(ScriptHand::isShown(spawn)) << "seed " << seed << ": " << PlayerDate::mCoinCount;
                hand.tap(spawn);
                run(0.3f);
            }
            waitFor(lessons + "Step6/TutorialTipsDrag", 1);
            run(1);
        }
    });
}

TEST(Tutorial, AFirstBattleThatFailsLeavesAHubToPlayOn)
{
    ownRun(
        [] {
            // Doesn't use start(), which would run a second before the throwing factory could be
            // connected.
            Game::Start({.assets = "assets/"});
            ModeLogicManager::Connect([](ModeType, BattleView&) -> std::unique_ptr<ModeLogicBase> {
                throw std::runtime_error("it can't be made");
            });
            run(3);
            EXPECT_FALSE(GUI_TutorialPanel::Get());

            ModeLogicManager::Connect(makeBattle);
            hand.tap(tabs + "Btn_startGame");
            run(3);
            EXPECT_TRUE(ModeLogicManager::Instance().isGaming());
            ModeLogicManager::Instance().mCurMode()->Lose(battle().enemy);
            // The battle started from the hub still ends on the tutorial's own page.
            waitFor(page + "Name", 30);
        },
        1);
}

TEST(Tutorial, BeginsOnlyForWhoNeedsIt)
{
    struct Case
    {
        int stored;
        int level;
        bool hasJumped;
        int expected;
    };
    // On level 1 a stored 3 falls back to 1, while 6 on level 2 is kept. Nothing stored on level 2
    // gives 8, and so does the excessive 99. A jump outweighs both step and level.
    static const Case cases[] = {{0, 1, false, 1}, {3, 1, false, 1}, {-2, 1, false, 1}, {0, 2, false, 8},
                                 {6, 2, false, 6}, {7, 3, false, 7}, {8, 1, false, 8},  {99, 1, false, 8},
                                 {0, 1, true, 8},  {6, 300, true, 8}};
    ownRun([] {
        start(TutorialStep::Done);
        EXPECT_FALSE(GUI_TutorialPanel::Get());
        for (const Case& player : cases) {
            PlayerDate::mPlayLevel = player.level;
            // The key is not removed again, so the cases with a jump have to stay last.
            if (player.hasJumped)
                Settings::get().set("GameLevelKey", 1);
            TutorialProgress::Init(player.stored);
            EXPECT_EQ(lesson(), player.expected) << player.stored << " on level " << player.level;
            EXPECT_EQ(TutorialProgress::isTutorial(), player.expected < TutorialStep::Done);
        }
    });
}

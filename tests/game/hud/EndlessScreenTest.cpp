/*
 * Plays endless runs on the real screens, from the hub through card choices, videos and the skill
 * book to the pay at the end. Every test starts with enter, which stops at the first choice of
 * cards, so a card has to be taken before the battle moves. The helpers above the tests are the
 * steps of such a run and expect to be called on the screen that they begin with. Money, stacks
 * and events are compared before and after each step.
 */
#include "game/hud/endless/EndlessScreen.h"

#include "engine/Engine.h"
#include "engine/gui/touch/Sight.h"
#include "engine/platform/System.h"
#include "game/app/host/LocalHost.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/dormant/EventMessage.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/main/Game.h"
#include "game/main/script/ScriptHand.h"
#include "game/modes/endless/ModeLogic_endless.h"
#include "game/modes/endless/buffs/BuffCatalogue.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "tests/OwnRun.h"
#include "tests/game/GameTest.h"

// Runs are played by taps, each in a process of its own. Only the monsters get help: they fall at once.
namespace {

using Ending = LocalHost::Ending;

const std::string hub = "GUI_CompoundPanel:Root_Bottom/Buttom/";
const std::string top = "GUI_GamePanel:Root_Top/Top/TopUIEndLess/";
const std::string layer = "GUI_GamePanel:Root_EndLess/";
const std::string cards = layer + "Root_Buff/AwardList/Content/BuffItem";
const std::string books = layer + "Root_Skill/SkillInfo/";
const std::string result = "GUI_EndPanel:EndLess/";
const std::string question = "GUI_HintPanel:BuffAdPush/Bg/Btn_Show";

ScriptHand hand([] { step(); });

const auto run = GameTest::Run;

// Moves the game on tick by tick until the path is shown, calling meanwhile before each step. The
// time is that of the game. A missing screen throws, which ends the run there, since every later
// tap would miss as well. The last 0.6 seconds let the screen settle.
void waitFor(
    const std::string& path, float seconds = 10, const std::function<void()>& meanwhile = [] {})
{
    for (; seconds > 0 && !ScriptHand::isShown(path); seconds -= Clock::tick) {
        meanwhile();
        step();
    }
    if (!ScriptHand::isShown(path))
        throw std::runtime_error(path + " did not come");
    run(0.6f);
}

// Waits for its target, so callers can chain taps across screens that are still opening.
void tap(const std::string& path)
{
    waitFor(path);
    hand.tap(path);
    run(0.1f);
}

std::string textAt(const std::string& path)
{
    return sight::text(ScriptHand::get(path));
}

// Valid only during an endless run: in a classic battle Current() is null.
ModeLogic_endless& battle()
{
    return *ModeLogic_endless::Current();
}

// Adds up the counts, so another stack of a known buff shows as clearly as a new one.
int stacks()
{
    int all = 0;
    for (const BuffDate& buff : BuffManager::Instance().PlayBuffDate())
        all += buff.buffCount;
    return all;
}

const auto coins = GameTest::Coins;

// Closed and failed first, which must change nothing.
void watch(const std::function<void()>& ask, const std::function<int64_t()>& reward)
{
    const int64_t before = reward();
    for (const Ending ending : {Ending::Close, Ending::Fail, Ending::Succeed}) {
        // The check in each round judges the round before: at Fail it shows that closing gave
        // nothing, at Succeed that failing gave nothing. So ask must work three times in a row,
        // starting from the same screen. The end only asks for a change, and callers check amounts
        // themselves.
        EXPECT_EQ(reward(), before);
        LocalHost::Instance().SetNextVideo(ending);
        ask();
        run(ending == Ending::Succeed ? 5.5f : 2);
    }
    EXPECT_NE(reward(), before);
}

void enter(const char* language = "en")
{
    // Time, language and seed are fixed before the game starts, so that a run can be repeated.
    Clock::get().script(1772424000000, 8 * 60);
    System::get().setLanguage(language);
    Random::game().seed(1);
    Game::Start({.assets = "assets/", .isTaught = true});
    // The decade test looks for this same number at its end, because an endless run must not touch
    // it.
    PlayerDate::mPlayLevel = 2001;
    run(2);
    // Coins are compared to the last one later, so nothing else may come in.
    GameTest::StopIncome();
    tap(hub + "Btn_GameMode");
    hand.drag("700,950", "+-60,0", 0.1);
    tap("GUI_CompoundPanel:Root_GameMode/ModeCarousel/Btn_Endless");
    tap(hub + "Btn_Endless");
    waitFor(cards + "0");
}

void takeFirstCard()
{
    tap(cards + "0");
    tap(layer + "Root_Buff/Btn_EndLessSure");
    // The offer to double does not follow every choice. Where it comes, it is declined.
    if (ScriptHand::isShown(layer + "Root_BuffDouble"))
        tap(layer + "Root_BuffDouble/Btn_EndLessSure");
    run(1);
}

void clearLevelUntil(const std::string& path)
{
    waitFor(path, 300, [] {
        // Done before every step, so monsters that arrive later fall too. The limit is 300 seconds
        // of play.
        for (const auto& monster : battle().enemy.fighters)
            monster->Hp = 0;
    });
}

// Uses the three videos of this choice in turn: other cards, a second card, and doubling what was
// taken.
void chooseOfThreeWithEveryVideo()
{
    const auto offered = [] {
        // Packs the ids into one number, two digits each: 12, 7 and 30 give 12, then 1207, then
        // 120730. A changed card or a changed order gives another number, as long as ids stay
        // below 100.
        int64_t ids = 0;
        for (const BuffDate* card : battle().Choice()->Cards())
            ids = ids * 100 + card->buffId;
        return ids;
    };
    watch([] { tap(layer + "Root_Buff/Btn_AdEndLessChange"); }, offered);
    tap(cards + "0");
    watch([] { tap(layer + "Root_Buff/Btn_AdEndLessMore"); },
          [] { return battle().Choice()->isCurChooseNormalAdBuff(); });
    // After the video this joins card 0 and does not replace it, hence two new stacks below.
    tap(cards + "2");

    const int before = stacks();
    tap(layer + "Root_Buff/Btn_EndLessSure");
    EXPECT_EQ(stacks(), before + 2);
    watch([] { tap(layer + "Root_BuffDouble/Btn_AdEndLessDouble"); }, stacks);
    EXPECT_TRUE(ModeLogicManager::Instance().isGaming());
}

void chooseOfSixWithAVideo()
{
    // The card opens its description, and the button there starts the video. Both taps are needed
    // again after a video that gave nothing.
    const auto buy = [] {
        tap(cards + "4");
        tap(layer + "Root_Des/Btn_Sure");
    };
    watch(buy, stacks);
    const int before = stacks();
    tap(layer + "Root_Buff/Btn_EndLessSure");
    run(1);
    EXPECT_EQ(stacks(), before + 1) << "a free card comes with it";
    EXPECT_TRUE(ModeLogicManager::Instance().isGaming()) << "and there is nothing to double";
}

// Opens the skill book, which halts the battle, looks at an owned buff, gives up one pin and then
// makes it with a video. Closing the book must set the battle going again.
void readAndPin()
{
    tap(top + "Root_BtnSkill/Btn_Skill");
    EXPECT_FALSE(ModeLogicManager::Instance().isGaming());
    tap(books + "Root_Have/Content/BuffItem0");
    tap(layer + "Root_Des/Btn_Sure");
    tap(books + "Btn_Config");
    tap(books + "Root_Config/Item1");
    tap(books + "Root_Info/List/Content/BuffItem2");
    tap(layer + "Root_Des/Btn_GiveUp");
    // Expects exactly one such event in the whole process, so this can be called once in a run.
    EXPECT_EQ(std::ranges::count(LocalHost::Instance().Events(), "Button_1_SkillBooks_CancelBuff",
                                 &LocalHost::Event::name),
              1);
    const auto pin = [] {
        tap(books + "Root_Info/List/Content/BuffItem2");
        tap(layer + "Root_Des/Btn_Sure");
    };
    watch(pin, [] { return int64_t(BuffManager::Instance().everyList().size()); });

    // The first pin takes the first place, and a series is pinned once.
    tap(books + "Root_Config/Btn_BuffItem0");
    tap(books + "Root_Info/List/Content/BuffItem2");
    EXPECT_FALSE(ScriptHand::isShown(layer + "Root_Des/Btn_GiveUp"));
    tap(layer + "Root_Des/Btn_Sure");
    tap(books + "Btn_Close");
    EXPECT_TRUE(ModeLogicManager::Instance().isGaming());
    EXPECT_TRUE(Settings::get().has("Tutorial_EndLess"));
}

} // namespace

// The parameter is the language given to enter, so the whole run is played in each.
class EndlessRun : public testing::TestWithParam<const char*>
{
};

TEST_P(EndlessRun, GoesThroughADecadeIsPaidAndFallsBackToItsCheckpoint)
{
    ownRun([] {
        enter(GetParam());
        EXPECT_EQ(EndlessTickets::Owned(), 2);
        takeFirstCard();
        readAndPin();

        bool sawThree = false, sawSix = false;
        for (int level = 2; level <= 10; ++level) {
            clearLevelUntil(cards + "0");
            const bool isSix = battle().Choice()->HasAdCards();
            // exchange marks this kind of choice as seen and returns whether it was seen before.
            // The first choice of three finds false and goes through all its videos, the next
            // finds true and just takes a card. The same holds for six.
            if (std::exchange(isSix ? sawSix : sawThree, true))
                takeFirstCard();
            else
                isSix ? chooseOfSixWithAVideo() : chooseOfThreeWithEveryVideo();
            ASSERT_EQ(PlayerDate::mEndLessPlayLevel, level);
        }
        EXPECT_TRUE(sawThree && sawSix);

        // The same 4085 that the sweep test adds up for ten levels.
        const int64_t before = coins(), pot = 4085;
        clearLevelUntil("GUI_GamePanel:CreateList/Root_EndLess");
        EXPECT_EQ(coins(), before + pot) << "paid before anything is shown";
        waitFor(result + "AwardList/Content/Item9");
        watch([] { tap(result + "Btn_Video"); }, coins);
        // Paid once when the tenth level fell, and twice more by the video: 3 * 4085 = 12255.
        EXPECT_EQ(coins(), before + 3 * pot);

        tap(hub + "Btn_Endless");
        waitFor(cards + "0");
        EXPECT_EQ(EndlessTickets::Owned(), 2) << "the run goes on for nothing";
        EXPECT_TRUE(battle().Choice()->mCurBuffBoss());
        takeFirstCard();
        clearLevelUntil(cards + "0");
        takeFirstCard();
        // Two choices and one cleared level lead past the checkpoint at 11.
        EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 12);

        battle().HeadquartersFell(battle().player);
        waitFor(result + "Btn_Normal", 20);
        // The cleared level brings 770, already paid before the button is tapped.
        EXPECT_EQ(coins(), before + 3 * pot + 770);
        // Leaves only the events of the coming tap to be counted.
        LocalHost::Instance().ForgetEvents();
        tap(result + "Btn_Normal");
        EXPECT_EQ(std::ranges::count(LocalHost::Instance().Events(), "End_Coin", &LocalHost::Event::name), 1);
        waitFor(hub + "Btn_Endless");
        EXPECT_EQ(coins(), before + 3 * pot + 770);
        // The defeat on level 12 leads back to 11, where this decade began.
        EXPECT_EQ(PlayerDate::mEndLessPlayLevel, 11);
        EXPECT_EQ(PlayerDate::mPlayLevel, 2001);
        EXPECT_FALSE(EndlessTickets::IsRunOpen());
    });
}

// Names the two runs after their language.
INSTANTIATE_TEST_SUITE_P(In, EndlessRun, testing::Values("zh", "en"),
                         [](const auto& in) { return in.param; });

TEST(EndlessScreen, ThePauseEndsARunButNeverRestartsIt)
{
    ownRun([] {
        enter();
        takeFirstCard();
        run(3);
        tap("GUI_GamePanel:Root_Top/Top/Btn_Pause");
        EXPECT_FALSE(ScriptHand::isShown(top + "Info"));
        tap("GUI_PausePanel:BG/Btn_Reset");
        // Found on the same panel, which shows that the tap on Btn_Reset before it did not start a
        // new run.
        tap("GUI_PausePanel:BG/Btn_Back");
        waitFor(result + "Btn_Normal");
        EXPECT_FALSE(ScriptHand::isShown(result + "Btn_Video")) << "three times nothing";
        tap(result + "Btn_Normal");
        waitFor(hub + "Btn_Endless");

        // Nothing of it is left on the screen of a classic battle.
        tap(hub + "Btn_GameMode");
        // The ring still stands at the endless mode, so it is turned back the other way.
        hand.drag("400,950", "+60,0", 0.1);
        tap("GUI_CompoundPanel:Root_GameMode/Btn_back");
        tap(hub + "Btn_startGame");
        waitFor("GUI_GamePanel:CreateList/BG");
        EXPECT_FALSE(ScriptHand::isShown(top + "Info"));
        EXPECT_FALSE(ModeLogic_endless::Current());
    });
}

TEST(EndlessScreen, PanelsKeepTheSpeedCountAsPlayAndCloseTheSuperSoldiersQuestion)
{
    ownRun([] {
        const std::string controls = "GUI_GamePanel:CreateList/GameState/";
        enter();
        takeFirstCard();
        run(10);
        tap(controls + "Btn_Speed");
        // Read before the book is opened, as the base for the time spent in it.
        const int played = PlayerDate::mEndLessOnceGameTime;
        readAndPin();
        // The speed chosen with Btn_Speed has to survive the halt.
        EXPECT_EQ(Clock::get().scale(), 1.5f);
        tap(top + "Root_BtnSkill/Btn_Skill");
        waitFor(books + "Root_Config");
        tap(books + "Btn_Close");
        // The battle stood still behind the book, yet these seconds must count.
        EXPECT_GE(PlayerDate::mEndLessOnceGameTime, played + 10);

        tap(controls + "Btn_Ad");
        waitFor(question);
        // Ends the level under the open question, which has to give way to the cards. The pot then
        // holds the 80 of the first level.
        battle().SkipLevel();
        waitFor(cards + "0");
        EXPECT_FALSE(ScriptHand::isShown(question));
        EXPECT_EQ(textAt(layer + "Root_Buff/Pot/Coin"), "80");
    });
}

TEST(EndlessScreen, ALevelIsSparingWithMinersAtFirstWhateverTheBuffs)
{
    ownRun([] {
        // Orders miners until one is refused and returns how many were accepted. The gold is set
        // so high that it should not be the reason.
        const auto buyMiners = [] {
            int bought = 0;
            battle().player.gold = 9999;
            while (battle().recruits.AddArmy(ArmyType::eArmyMill_4) == RecruitQueue::Refusal::None)
                ++bought;
            return bought;
        };
        enter();
        // Three stacks of every mining buff before the level begins, so a limit that gave way to
        // them would show.
        for (const BuffDate* buff : BuffCatalogue::Of(Bufftype::MiningBaseBuff))
            for (int stack = 0; stack < 3; ++stack)
                BuffManager::Instance().OnClickBuff(buff->buffId);
        takeFirstCard();
        EXPECT_EQ(buyMiners(), 4);
        battle().SkipLevel();
        takeFirstCard();
        // Four again: the limit starts anew with each level.
        EXPECT_EQ(buyMiners(), 4);
        run(9);
        buyMiners();
        // Miners still in the queue are counted apart from those on the field. Together they reach
        // 6 and one more for each stack of this buff, so nine with three stacks.
        const int queued = battle().recruits.CountOf(ArmyType::eArmyMill_4);
        EXPECT_EQ(battle().player.CountOf(ArmyType::eArmyMill_4) + queued,
                  6 + BuffManager::Instance().Count(Buff::douguolai));
    });
}

TEST(EndlessScreen, AStoryCanTakeThePlaceOfAChoice)
{
    ownRun([] {
        enter();
        takeFirstCard();
        clearLevelUntil(cards + "0");
        // Opens the story over the waiting cards, and the run must go on without a card being
        // taken.
        GUI_GamePanel::Get()->Part<EndlessScreen>().ShowChoosePanel();
        waitFor(layer + "Root_Choose/Btn_Choose1");
        const std::string story = textAt(layer + "Root_Choose/Bg/Txt_Choose");
        tap(layer + "Root_Choose/Btn_Choose1");
        waitFor(layer + "Root_Choose/Btn_Sure");
        EXPECT_NE(textAt(layer + "Root_Choose/Bg/Txt_Choose"), story);

        // Kept before the story is closed, because the current event may be another one
        // afterwards.
        const int told = EventMessage::Instance().mCurShowEventDate().EventId;
        tap(layer + "Root_Choose/Btn_Sure");
        // The buttons count from 0, so Btn_Choose1 leads to the second ending.
        EXPECT_TRUE(EventMessage::Instance().HasEnded(told, Endings::second));
        EXPECT_EQ(textAt(top + "Info/Txt_CurLevel"), "Level 2");
        EXPECT_TRUE(ModeLogicManager::Instance().isGaming());
    });
}

/*
 * Plays one sitting of a career in its own process: it starts the game on the stored progress,
 * goes through hub and battles in turn, and leaves by quitting or by a planned kill. Nearly
 * everything runs through Step, which the hand calls for each tick, and which follows the battle,
 * counts coins and carries out kills. Career and diary carry the state to the next sitting, so
 * they must be up to date before the process ends.
 */
#include "tools/player/career/Sitting.h"

#include <stdexcept>
#include <utility>

#include "engine/Engine.h"
#include "engine/net/Network.h"
#include "engine/platform/Application.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/app/HubDoor.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/main/Game.h"
#include "tools/player/Diary.h"
#include "tools/player/Options.h"
#include "tools/player/Processes.h"
#include "tools/player/career/Career.h"
#include "tools/player/career/battle.h"
#include "tools/player/career/board.h"
#include "tools/player/career/hub.h"

static constexpr int zoneMinutes = 8 * 60;
// In it all stamina comes back.
static constexpr int64_t absenceMilliseconds = 50 * 60 * 1000;
static constexpr int battlesPerKill = 3;
// About as long as they take. A visit of the hub begins with the battle's result.
static constexpr float battleSeconds = 80;
static constexpr float visitSeconds = 25;
static constexpr int mostLessonLooks = 200;

static bool isLearning()
{
    return TutorialProgress::Step() < TutorialStep::Done;
}

Sitting::Sitting(const Options& options, Career& career, Diary& diary)
    : options(options), career(career), diary(diary), hand(options, diary, [this] { Step(); })
{
}

void Sitting::Play(const std::string& store)
{
    Start(store);
    if (isLearning())
        Learn();
    // A battle that is already running, as after the tutorial, is fought without a visit to the
    // hub. If the visit leads to no battle, the sitting ends.
    while (!career.IsOver(options, diary) && (isFighting() || VisitHub()))
        Fight();
    GoAway();
}

void Sitting::Start(const std::string& store)
{
    // The seed fills the upper 32 bits and the number of the sitting the lower ones, so sittings
    // of one career differ and yet can be repeated.
    chance.seed(uint64_t(diary.seed) << 32 | uint64_t(career.sittings++));
    Random::game().seed(uint64_t(chance.range(0, 1 << 30)));
    Clock::get().script(career.date, zoneMinutes);
    Network::script(true);
    Game::Start({.assets = System::programFolder() + "assets/", .store = store});

    // Before the hub opens, since its board may buy and merge in that very tick.
    auto& open = HubDoor::Instance().Open;
    // Keeps the game's own Open in the capture and calls it after the check; without that the hub
    // would never open.
    open = [this, open = open] {
        CheckHoldings();
        open();
    };
    while (!GUI_CompoundPanel::Get() && log::errorCount() == 0)
        step();
}

void Sitting::CheckHoldings()
{
    const Holdings found = Holdings::Now();
    // Step measures changes from here. Without it, the whole purse would count as earned in the
    // first tick.
    coins = found.coins;
    if (career.left && !found.Keeps(*career.left))
        log::error("he left with " + career.left->Text() + "\nand finds " + found.Text());
}

// The first battle, the first merge, and the way into the second battle.
void Sitting::Learn()
{
    if (career.level < TutorialProgress::firstAfterLesson) {
        hand.Await("the first battle", [] { return isFighting(); });
        BeginBattle();
    }
    for (int looks = 0; isLearning(); ++looks) {
        if (looks > mostLessonLooks)
            throw std::runtime_error("the tutorial has no end");
        hand.Obey();
    }
    hand.Await("the second battle", [] { return isFighting(); });
}

bool Sitting::VisitHub()
{
    PlanHubKill();
    awaitHub(hand);
    collectGifts(hand);
    playCards(hand, options);
    return startBattle(hand);
}

void Sitting::Fight()
{
    // A kill planned for the hub that hasn't come due happens now, before the battle replaces it.
    KillIfPlanned();
    BeginBattle();
    fight(hand);
    // A victory has already been closed by Step, which empties round. What is left here is a
    // battle without a new level.
    if (round)
        EndBattle();
    takeResult(hand);
}

void Sitting::GoAway()
{
    KillIfPlanned();
    Application::get().quit();
    while (!Application::get().hasQuit())
        Step();
    Note();
    // Added to the time that Note has just stored. After a kill this is left out, and the next
    // sitting goes on at the moment of the kill.
    career.date += absenceMilliseconds;
}

// --- the diary

void Sitting::BeginBattle()
{
    round = Round::Begin(ModeLogicManager::Instance().mCurMode()->level);
    career.wasHubKilled = false;
    // Battles 3, 6, 9 and so on, counted over the whole career.
    if (++career.battles % battlesPerKill == 0)
        PlanKill(battleSeconds);
}

void Sitting::EndBattle()
{
    // Emptying round keeps the battle from being entered twice. value throws if none is running.
    Round ended = std::exchange(round, std::nullopt).value();
    ended.earned = std::exchange(career.earned, 0);
    ended.spent = std::exchange(career.spent, 0);
    diary.Add(ended);
    // Must follow the stored level, or Step would see a victory again in the next tick.
    career.level = PlayerDate::mPlayLevel;
    // A kill meant for this battle lapses, which makes room for one in the hub.
    killTick.reset();
    PlanHubKill();
}

void Sitting::Step()
{
    step();
    ++diary.ticks;
    // The exit code turns non-zero with a logged error, and that stops the career.
    if (log::errorCount() > 0)
        Processes::End();
    if (round)
        round->Follow(*ModeLogicManager::Instance().mCurMode());
    // A victory counts from the tick in which the game has stored it.
    if (PlayerDate::mPlayLevel != career.level)
        EndBattle();

    const int64_t now = Holdings::Coins();
    // Only the net change of a tick is seen: from 100 to 70 adds 30 to spent, but 50 earned and 50
    // paid in one tick add nothing.
    const int64_t change = now - std::exchange(coins, now);
    (change > 0 ? career.earned : career.spent) += std::abs(change);

    // A battle may be shorter than planned, so the kill comes at the latest when it is decided.
    if (killTick && (diary.ticks >= *killTick || (round && isDecided())))
        KillIfPlanned();
}

void Sitting::Note()
{
    career.left = Holdings::Now();
    career.date = Clock::get().deviceMilliseconds();
}

// --- kills

void Sitting::PlanKill(float seconds)
{
    // A plan that stands is not replaced, so a second call during the same visit doesn't put the
    // kill off.
    if (options.isKilled && !killTick)
        killTick = diary.ticks + chance.range(1, int(seconds / Clock::tick));
}

void Sitting::PlanHubKill()
{
    // Without this, each new sitting would be killed in the hub again, and he might never reach a
    // battle.
    if (!career.wasHubKilled)
        PlanKill(visitSeconds);
}

void Sitting::KillIfPlanned()
{
    if (!killTick)
        return;
    ++diary.kills;
    // Without a round the kill fell in the hub; BeginBattle clears the mark.
    career.wasHubKilled = !round;
    // End stores nothing, so the holdings and the time have to be noted before it. The next
    // sitting compares what it finds with them.
    Note();
    Processes::End();
}

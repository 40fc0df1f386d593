/*
 * Starts the game without its hub and runs either a tour of levels or a row of endless runs. On a
 * tour each level ends with a win or a skip, and that moves mPlayLevel on, which the tour's loop
 * waits for.
 */
#include "tools/player/given/tours.h"

#include "engine/Engine.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/app/HubDoor.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/BattleRecord.h"
#include "game/main/Game.h"
#include "tools/player/Diary.h"
#include "tools/player/Options.h"
#include "tools/player/given/EndlessRun.h"
#include "tools/player/given/GivenCareer.h"
#include "tools/player/given/Match.h"

// Until the main scene stands, where battles take place. The hub stays closed.
static void open()
{
    Game::Start({.assets = System::programFolder() + "assets/", .isTaught = true});
    // Replaced before the first step, so that no step opens the hub.
    HubDoor::Instance().Open = [] {};
    for (int i = 0; i < 60; ++i)
        step();
}

static void playLevel(const Options& options, Diary& diary)
{
    for (int tries = 0; tries < options.tries; ++tries) {
        GivenCareer::Prepare();
        const Round round = Match(options).Play();
        diary.Add(round);
        // Rounded, as the quotient may come out just below a whole number of ticks.
        diary.ticks += std::lround(round.seconds / Clock::tick);
        // An idle player would hardly win, so one battle is enough and the level is counted as
        // won.
        if (options.isIdle)
            return GivenCareer::Win();
        BattleRecord::Count(round.isWon, round.seconds);
        if (round.isWon)
            return;
    }
    PlayerDate::ChangeSkipPlayeLevel();
}

void playTour(const Options& options, Diary& diary)
{
    Random::game().seed(uint64_t(diary.seed));
    open();
    GivenCareer::Begin(options.firstLevel);
    while (PlayerDate::mPlayLevel <= options.lastLevel)
        playLevel(options, diary);
}

void playEndless(const Options& options)
{
    constexpr int admitted = 2001;
    open();
    GivenCareer::Begin(admitted);
    // Begin has prepared only the levels before this one.
    GivenCareer::Prepare();
    std::puts("Seed  Level  Seconds  Coins");
    for (int seed = options.firstSeed; seed < options.firstSeed + options.seeds; ++seed) {
        // Only the random numbers start anew, in the same running game.
        Random::game().seed(uint64_t(seed));
        const EndlessRun run(options);
        std::printf("%4d  %5d  %7.0f  %5lld\n", seed, run.level, run.seconds, run.coins);
        // Shows each line as soon as its run is over.
        std::fflush(stdout);
    }
}

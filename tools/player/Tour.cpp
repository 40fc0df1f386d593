/*
 * Starts the game and plays either a range of levels or a row of endless runs in it. Both ways
 * give the player a career that suits the first level, and then let a Match or an EndlessRun do
 * the playing. For levels, the career is prepared before every attempt and told of its outcome
 * afterwards, which leads it on to the next level.
 */
#include "tools/player/Tour.h"

#include "engine/Engine.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/app/HubDoor.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/main/Game.h"
#include "tools/player/EndlessRun.h"
#include "tools/player/GivenCareer.h"
#include "tools/player/Match.h"

// Until the main scene stands, where battles take place. The hub stays closed.
static void open()
{
    Game::Start({.assets = System::programFolder() + "assets/", .isTaught = true});
    HubDoor::Instance().Open = [] {};
    for (int i = 0; i < 60; ++i)
        step();
}

void Tour::Play(const std::function<void(const Round&)>& tell) const
{
    log::setQuiet(true);
    // Seeded before the game starts, so that whatever the start draws from this generator also
    // follows from the seed.
    Random::game().seed(uint64_t(seed));
    open();
    GivenCareer::Begin(first);
    for (int level = first; level <= last; ++level)
        PlayLevel(level, tell);
}

void Tour::PlayEndless(int runs) const
{
    constexpr int admitted = 2001;
    log::setQuiet(true);
    open();
    GivenCareer::Begin(admitted);
    GivenCareer::Prepare();
    std::puts("Seed  Level  Seconds  Coins");
    for (int i = 0; i < runs; ++i) {
        // Seeding anew makes a run independent of what the runs before it drew. With seed 5 and
        // three runs, the seeds are 5, 6 and 7.
        Random::game().seed(uint64_t(seed + i));
        const EndlessRun run(isIdle, isTold);
        std::printf("%4d  %5d  %7.0f  %5lld\n", seed + i, run.level, run.seconds, run.coins);
        std::fflush(stdout);
    }
}

void Tour::PlayLevel(int level, const std::function<void(const Round&)>& tell) const
{
    for (int attempt = 1; attempt <= tries; ++attempt) {
        GivenCareer::Prepare();
        const Match match(isIdle, isTold);
        tell({.level = level,
              .type = LevelMessage::Instance().mAttacktype,
              .cards = ArmyLevels::itemMaxLevelAry[1],
              .grade = LevelIncreNumManager::Instance().MonsterGrade,
              .attempt = attempt,
              .isWon = match.isWon(),
              .seconds = int(match.seconds),
              .lost = match.lost,
              .killed = match.killed,
              .wasAttacked = match.wasAttacked});
        // One battle is enough here, and the level counts as won whatever its result.
        if (isIdle)
            return GivenCareer::Win();
        GivenCareer::Count(match.isWon(), int(match.seconds));
        if (match.isWon())
            return;
    }
    // Reached when no attempt has won.
    GivenCareer::Skip();
}

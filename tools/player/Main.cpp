// Plays levels as an ordinary player would and prints how each went. The balance is measured by it:
// player [--levels 1-30] [--tries 3] [--seed 1] [--idle]

#include <cstdio>
#include <string>

#include "engine/Engine.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/app/Hooks.h"
#include "game/data/ArmyLevels.h"
#include "game/data/LevelIncreNumManager.h"
#include "game/data/LevelMessage.h"
#include "game/data/PlayerDate.h"
#include "game/main/Game.h"
#include "tools/player/Career.h"
#include "tools/player/Match.h"

namespace {

struct Options
{
    int first = 1;
    int last = 30;
    int tries = 3;
    int seed = 1;
    bool isIdle = false;
};

std::optional<Options> read(int count, char** arguments)
{
    Options options;
    for (int i = 1; i < count; ++i) {
        const std::string name = arguments[i];
        const char* const value = i + 1 < count ? arguments[i + 1] : "";
        if (name == "--idle")
            options.isIdle = true;
        else if (name == "--levels" && std::sscanf(value, "%d-%d", &options.first, &options.last) > 0)
            options.last = std::string(value).find('-') == std::string::npos ? options.first : options.last;
        else if (name == "--tries" && std::sscanf(value, "%d", &options.tries) == 1)
            ;
        else if (name == "--seed" && std::sscanf(value, "%d", &options.seed) == 1)
            ;
        else
            return std::nullopt;
        i += name != "--idle";
    }
    return options;
}

// Until the main scene stands, where battles take place. The hub stays closed.
void open()
{
    Game::Start({.assets = System::programFolder() + "assets/"});
    Hooks::get().hub.Open = [] {};
    for (int i = 0; i < 60; ++i)
        step();
}

void play(int level, const Options& options)
{
    for (int attempt = 1; attempt <= options.tries; ++attempt) {
        Career::Prepare();
        const Match match(options.isIdle);
        std::printf("%5d  %-11s  %5d  %5d  %3d  %-4s  %7.0f  %4d  %6d\n", level,
                    Json(LevelMessage::Instance().mAttacktype).get<std::string>().c_str(),
                    ArmyLevels::itemMaxLevelAry[1], LevelIncreNumManager::Instance().MonsterGrade, attempt,
                    match.isWon() ? "won" : "lost", double(match.seconds), match.lost, match.killed);
        std::fflush(stdout);
        Career::Count(match.isWon(), int(match.seconds));
        if (match.isWon())
            return;
    }
    Career::Skip();
}

} // namespace

int main(int count, char** arguments)
{
    const auto options = read(count, arguments);
    if (!options) {
        std::fputs("player [--levels 1-30] [--tries 3] [--seed 1] [--idle]\n", stderr);
        return 1;
    }
    log::setQuiet(true);
    Random::game().seed(uint64_t(options->seed));
    open();
    const Career career(options->first);
    std::puts("Level  Type         Cards  Grade  Try  End   Seconds  Lost  Killed");
    for (int level = options->first; level <= options->last; ++level)
        play(level, *options);
    return log::errorCount() > 0;
}

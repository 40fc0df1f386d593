// Plays as an ordinary player would and prints how it went. The balance is measured by it.

#include <cstdio>

#include "engine/core/Log.h"
#include "tools/player/Diary.h"
#include "tools/player/Options.h"
#include "tools/player/Processes.h"
#include "tools/player/Shared.h"
#include "tools/player/career/Career.h"
#include "tools/player/given/tours.h"
#include "tools/player/report.h"

// One run for each seed. False if one has met a fault.
static bool playLevels(const Options& options)
{
    const Shared<Diary> diaries(options.seeds);
    Processes processes(options.jobs);
    int seed = options.firstSeed;
    for (Diary& diary : diaries.All()) {
        diary.seed = seed++;
        processes.Start([&] { options.isCareer ? playCareer(options, diary) : playTour(options, diary); });
    }
    const bool isSound = processes.Finish();

    options.listsBattles ? printBattles(diaries.All()) : printLevels(diaries.All());
    printRuns(diaries.All());
    return isSound;
}

int main(int count, char** arguments)
{
    const std::optional<Options> options = Options::Read({arguments + 1, arguments + count});
    if (!options) {
        std::fputs(Options::usage, stderr);
        return 1;
    }
    engine::log::setQuiet(true);
    if (!options->isEndless)
        return !playLevels(*options);

    playEndless(*options);
    return engine::log::errorCount() > 0;
}

// Plays levels as an ordinary player would and prints how each battle went. The balance is measured by it.

#include <algorithm>
#include <cstdio>
#include <map>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

#include <unistd.h>

#include "engine/core/Log.h"
#include "tools/player/Processes.h"
#include "tools/player/Summary.h"
#include "tools/player/Tour.h"
#include "tools/player/career/Career.h"
#include "tools/player/career/Diary.h"
#include "tools/player/career/report.h"

namespace {

constexpr const char* usage =
    "player [--levels 1-30] [--tries 3] [--seed 1] [--seeds 8] [--jobs 3] [--idle] [--tell] [--endless]\n"
    "  --seeds  several tours, and what they have in common; --jobs of them at once\n"
    "  --idle   with somebody who does nothing\n"
    "  --tell   how the battles stand every five seconds\n"
    "  --endless  endless runs instead of levels, one for each seed\n"
    "player --career [--levels 30] [--tries 10] [--seed 1] [--seeds 8] [--jobs 3] [--tell]\n"
    "  he begins with nothing, earns his cards by taps and drags, and gives up after so many tries\n"
    "  --videos    he watches the videos that he is offered\n"
    "  --no-board  he leaves the merge board and the shop alone\n"
    "  --kills     the game is killed in every visit of the hub and in every third battle\n"
    "  --tell      what he touches\n";

struct Wishes
{
    Tour tour;
    Career career;
    bool isCareer = false;
    int seeds = 0;
    int jobs = int(std::thread::hardware_concurrency());
};

bool read(const std::vector<std::string>& words, Wishes& wishes)
{
    Tour& tour = wishes.tour;
    const std::map<std::string, bool*> switches = {
        {"--idle", &tour.isIdle},
        {"--tell", &tour.isTold},
        {"--endless", &tour.isEndless},
        {"--career", &wishes.isCareer},
        {"--videos", &wishes.career.watchesVideos},
        {"--no-board", &wishes.career.shunsBoard},
        {"--kills", &wishes.career.isKilled},
    };
    const std::map<std::string, int*> numbers = {{"--tries", &tour.tries},
                                                 {"--seed", &tour.seed},
                                                 {"--seeds", &wishes.seeds},
                                                 {"--jobs", &wishes.jobs}};
    if (std::ranges::count(words, "--career") > 0)
        tour.tries = wishes.career.tries;

    for (size_t i = 0; i < words.size(); ++i) {
        const std::string& name = words[i];
        if (switches.contains(name)) {
            *switches.at(name) = true;
            continue;
        }
        const char* const value = ++i < words.size() ? words[i].c_str() : "";
        if (name == "--levels") {
            const int found = std::sscanf(value, "%d-%d", &tour.first, &tour.last);
            if (found == 1)
                tour.last = tour.first;
            if (found > 0)
                continue;
        }
        if (!numbers.contains(name) || std::sscanf(value, "%d", numbers.at(name)) != 1)
            return false;
    }
    return true;
}

void print(const Round& round)
{
    std::printf("%5d  %-15s  %5d  %5d  %3d  %-4s  %7d  %4d  %6d\n", round.level,
                Json(round.type).get<std::string>().c_str(), round.cards, round.grade, round.attempt,
                round.isWon ? "won" : "lost", round.seconds, round.lost, round.killed);
    std::fflush(stdout);
}

// In a process of its own, which writes each round into the file.
FILE* start(const Tour& tour, Processes& processes)
{
    FILE* const file = std::tmpfile();
    if (!file)
        throw std::runtime_error("no temporary file can be made");
    processes.Start(
        [&] { tour.Play([&](const Round& round) { (void)!write(fileno(file), &round, sizeof round); }); });
    return file;
}

int playTours(const Wishes& wishes)
{
    Processes processes(wishes.jobs);
    std::vector<FILE*> files;
    for (Tour tour = wishes.tour; int(files.size()) < wishes.seeds; ++tour.seed)
        files.push_back(start(tour, processes));
    const bool isSound = processes.Finish();

    Summary summary;
    for (FILE* const file : files) {
        std::rewind(file);
        for (Round round; std::fread(&round, sizeof round, 1, file) == 1;)
            summary.Add(round);
        std::fclose(file);
    }
    summary.Print();
    return !isSound;
}

int playCareers(const Wishes& wishes)
{
    Career career = wishes.career;
    career.last = std::min(wishes.tour.last, Diary::mostLevels);
    career.tries = std::min(wishes.tour.tries, Diary::mostTries);
    career.isTold = wishes.tour.isTold;

    Processes processes(wishes.jobs);
    const SharedDiaries shared(std::max(wishes.seeds, 1));
    int seed = wishes.tour.seed;
    for (Diary& diary : shared.All()) {
        diary.seed = seed++;
        processes.Start([&] { career.Play(diary); });
    }
    const bool isSound = processes.Finish();
    printLevels(shared.All());
    printCareers(shared.All());
    return !isSound;
}

} // namespace

int main(int count, char** arguments)
{
    Wishes wishes;
    if (!read({arguments + 1, arguments + count}, wishes)) {
        std::fputs(usage, stderr);
        return 1;
    }
    if (wishes.isCareer)
        return playCareers(wishes);
    const Tour& tour = wishes.tour;
    if (tour.isEndless) {
        tour.PlayEndless(std::max(wishes.seeds, 1));
        return engine::log::errorCount() > 0;
    }
    if (wishes.seeds > 0)
        return playTours(wishes);
    std::puts("Level  Type             Cards  Grade  Try  End   Seconds  Lost  Killed");
    tour.Play(print);
    return engine::log::errorCount() > 0;
}

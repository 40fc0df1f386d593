// Plays levels as an ordinary player would and prints how each battle went. The balance is measured by it.

#include <cstdio>
#include <string>
#include <vector>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/core/Log.h"
#include "tools/player/Summary.h"
#include "tools/player/Tour.h"

namespace {

constexpr const char* usage =
    "player [--levels 1-30] [--tries 3] [--seed 1] [--seeds 8] [--idle] [--tell] [--endless]\n"
    "  --seeds  several tours at once, and what they have in common\n"
    "  --idle   with somebody who does nothing\n"
    "  --tell   how the battles stand every five seconds\n"
    "  --endless  endless runs instead of levels, one for each seed\n";

bool read(const std::vector<std::string>& words, Tour& tour, int& seeds)
{
    for (size_t i = 0; i < words.size(); ++i) {
        const std::string& name = words[i];
        if (name == "--idle" || name == "--tell" || name == "--endless") {
            (name == "--idle" ? tour.isIdle : name == "--tell" ? tour.isTold : tour.isEndless) = true;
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
        int* const number = name == "--tries"   ? &tour.tries
                            : name == "--seed"  ? &tour.seed
                            : name == "--seeds" ? &seeds
                                                : nullptr;
        if (!number || std::sscanf(value, "%d", number) != 1)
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
FILE* start(const Tour& tour)
{
    int ends[2];
    if (pipe(ends) != 0)
        return nullptr;
    if (fork() == 0) {
        tour.Play([&](const Round& round) { (void)!write(ends[1], &round, sizeof round); });
        _exit(engine::log::errorCount() > 0);
    }
    close(ends[1]);
    return fdopen(ends[0], "r");
}

int playAll(Tour tour, int seeds)
{
    std::vector<FILE*> tours;
    for (int i = 0; i < seeds; ++i, ++tour.seed)
        tours.push_back(start(tour));
    Summary summary;
    for (FILE* const file : tours)
        for (Round round; file && std::fread(&round, sizeof round, 1, file) == 1;)
            summary.Add(round);
    summary.Print();

    bool isFaulty = false;
    for (int status; wait(&status) > 0;)
        isFaulty |= status != 0;
    return isFaulty;
}

} // namespace

int main(int count, char** arguments)
{
    Tour tour;
    int seeds = 0;
    if (!read({arguments + 1, arguments + count}, tour, seeds)) {
        std::fputs(usage, stderr);
        return 1;
    }
    if (tour.isEndless) {
        tour.PlayEndless(std::max(seeds, 1));
        return engine::log::errorCount() > 0;
    }
    if (seeds > 0)
        return playAll(tour, seeds);
    std::puts("Level  Type             Cards  Grade  Try  End   Seconds  Lost  Killed");
    tour.Play(print);
    return engine::log::errorCount() > 0;
}

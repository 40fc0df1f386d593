/*
 * Turns the words of the command line into Options. Read sets some defaults, then goes through the
 * words once: a switch stands alone, and anything else takes the next word as its value. An
 * unknown name or a value that cannot be read gives nullopt, upon which main prints the usage.
 */
#include "tools/player/Options.h"

#include <algorithm>
#include <cstdio>
#include <map>
#include <thread>

const char* const Options::usage =
    "player            plays levels with cards that he is given\n"
    "  --levels 1-30   which\n"
    "  --tries 3       after so many he gives a level up\n"
    "  --idle          he does nothing\n"
    "  --tell          how each battle stands, every five seconds\n"
    "player --career   begins with nothing, and earns his cards by taps and drags\n"
    "  --levels 30     how far\n"
    "  --tries 10      after so many on one level his career is over\n"
    "  --videos        he watches the videos that he is offered\n"
    "  --no-merge      he buys, sells and claims, but never merges\n"
    "  --rush-buy      he raises the buy button as soon as he may\n"
    "  --kills         the game is killed in every visit of the hub and in every third battle\n"
    "  --tell          what he touches\n"
    "player --endless  plays endless runs; --idle and --tell as with levels\n"
    "and with each\n"
    "  --seed 1        the first seed\n"
    "  --seeds 1       so many runs, --jobs of them at once\n"
    "  --battles       a line for each battle in place of one for each level\n";

static constexpr int careerTries = 10;

// "8" or "8-12".
static bool readLevels(const char* text, Options& options)
{
    // sscanf gives how many numbers it has read: 2 for "8-12", 1 for "8", which then means 8 to 8.
    // For an empty text it is negative, which is why the test below asks for more than 0.
    const int found = std::sscanf(text, "%d-%d", &options.firstLevel, &options.lastLevel);
    if (found == 1)
        options.lastLevel = options.firstLevel;
    return found > 0 && options.firstLevel > 0;
}

static bool readCount(const char* text, int& count)
{
    return std::sscanf(text, "%d", &count) == 1 && count > 0;
}

std::optional<Options> Options::Read(const std::vector<std::string>& words)
{
    Options options;
    // hardware_concurrency may give 0 when it cannot tell.
    options.jobs = std::max(int(std::thread::hardware_concurrency()), 1);
    // Set before the loop, so that a --tries of the user's wins whether it stands before or after
    // --career.
    if (std::ranges::count(words, "--career") > 0)
        options.tries = careerTries;

    // These point into the local options, so writing through them fills what is returned.
    const std::map<std::string, bool*> switches = {
        {"--career", &options.isCareer},
        {"--endless", &options.isEndless},
        {"--idle", &options.isIdle},
        {"--videos", &options.watchesVideos},
        {"--no-merge", &options.neverMerges},
        {"--kills", &options.isKilled},
        {"--rush-buy", &options.rushesBuyLevel},
        {"--battles", &options.listsBattles},
        {"--tell", &options.isTold},
    };
    const std::map<std::string, int*> counts = {
        {"--tries", &options.tries},
        {"--seed", &options.firstSeed},
        {"--seeds", &options.seeds},
        {"--jobs", &options.jobs},
    };

    for (size_t i = 0; i < words.size(); ++i) {
        const std::string& name = words[i];
        if (switches.contains(name)) {
            *switches.at(name) = true;
            continue;
        }
        // Steps on to the value as well. With --tries as the last word the value is empty, which
        // readCount refuses.
        const char* const value = ++i < words.size() ? words[i].c_str() : "";
        const bool isRead = name == "--levels" ? readLevels(value, options)
                                               : counts.contains(name) && readCount(value, *counts.at(name));
        if (!isRead)
            return std::nullopt;
    }
    return options;
}

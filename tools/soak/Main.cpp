// Lets a restless player loose on the game for hours and watches whether it holds: no error in the log, no
// growth, a purse that is a number, and always a way back to the hub. He begins with the tutorial, quits
// after a quarter of an hour, and comes back for the long sitting.
// Most useful in a build with SANITIZE.
// soak [--hours 1] [--seed 1]

#include <cstdio>
#include <filesystem>
#include <string>

#include <sys/wait.h>
#include <unistd.h>

#include "engine/Engine.h"
#include "engine/platform/Application.h"
#include "engine/platform/System.h"
#include "game/Common.h"
#include "game/main/Game.h"
#include "tools/soak/Soak.h"

namespace {

constexpr double firstSitting = 900;
// Milliseconds since 1970: a day in January 2026, and one in May, whatever dates he has tried in between.
constexpr int64_t firstDate = 1767585600000;
constexpr int64_t secondDate = 1777953600000;

void start(const std::string& store, int64_t date)
{
    // Days pass as fast as everything else.
    Clock::get().script(date, 0);
    Game::Start({.assets = System::programFolder() + "assets/", .store = store});
}

// A program starts its game once, so this one has a process of its own.
bool playFirstSitting(const std::string& store, uint64_t seed)
{
    if (fork() == 0) {
        start(store, firstDate);
        Soak(seed).Run(firstSitting);
        Application::get().quit();
        step();
        std::exit(log::errorCount() > 0);
    }
    int status = 0;
    wait(&status);
    return status == 0;
}

bool playLongSitting(const std::string& store, uint64_t seed, double hours)
{
    start(store, secondDate);
    std::puts("  Hours  Classic  Reward  Endless  Won  Objects  Pooled  MB");
    Soak soak(seed);
    soak.Run(hours * 3600);
    soak.ReportReach();
    return log::errorCount() == 0;
}

} // namespace

int main(int count, char** arguments)
{
    double hours = 1;
    unsigned long seed = 1;
    for (int i = 1; i < count; i += 2) {
        const std::string name = arguments[i];
        const char* const value = i + 1 < count ? arguments[i + 1] : "";
        if (!(name == "--hours" && std::sscanf(value, "%lf", &hours) == 1) &&
            !(name == "--seed" && std::sscanf(value, "%lu", &seed) == 1)) {
            std::fputs("soak [--hours 1] [--seed 1]\n", stderr);
            return 1;
        }
    }
    log::setQuiet(true);
    const std::string store = std::filesystem::temp_directory_path() / ("soak-" + std::to_string(getpid()));
    const bool hasHeld = playFirstSitting(store, seed) && playLongSitting(store, seed + 1, hours);
    std::filesystem::remove_all(store);
    return hasHeld ? 0 : 1;
}

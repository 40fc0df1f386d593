/*
 * Times functions and prints the rows of the bench. compare measures the bare work and then the
 * game's, and report prints both beside the budget. One flag gathers over all rows whether
 * something was far too slow, for isFarOver to tell at the end.
 */
#include "bench/Bench.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <vector>

using std::chrono::steady_clock;

static bool failed = false;

double milliseconds(const std::function<void()>& run)
{
    const auto before = steady_clock::now();
    run();
    return std::chrono::duration<double, std::milli>(steady_clock::now() - before).count();
}

double measure(const std::function<void()>& run)
{
    constexpr std::chrono::milliseconds enough(400);
    constexpr size_t fewest = 5;

    // This first run isn't counted, as it may have to load or build things.
    run();
    std::vector<double> times;
    // Both conditions must be met: a run of 1 ms is repeated about 400 times, one of 200 ms still
    // 5 times.
    for (const auto start = steady_clock::now();
         times.size() < fewest || steady_clock::now() - start < enough;)
        times.push_back(milliseconds(run));
    // One of the faster ones: now and then something else has the processor.
    const auto middle = times.begin() + long(times.size() / 4);
    std::nth_element(times.begin(), middle, times.end());
    return *middle;
}

void report(const std::string& what, const std::string& unit, double game, double bare, double budget)
{
    // Slow machines and busy ones are no fault of the game.
    constexpr double farOver = 2;
    // With a budget of 1, a row at 1.5 only prints OVER, while one at 2.1 fails the whole bench.
    failed |= game > budget * farOver;
    std::printf("%-60s %9.3f %-2s  %9.3f %-2s  %6.1f x   %8.2f %-2s %s\n", what.c_str(), game, unit.c_str(),
                bare, unit.c_str(), game / bare, budget, unit.c_str(), game > budget ? "OVER" : "");
    std::fflush(stdout);
}

void compare(const std::string& what, double budget, const std::function<void()>& game,
             const std::function<void()>& bare)
{
    const double bareTime = measure(bare);
    report(what, "ms", measure(game), bareTime, budget);
}

bool isFarOver()
{
    return failed;
}

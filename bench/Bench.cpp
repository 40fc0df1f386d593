#include "bench/Bench.h"

#include <algorithm>
#include <chrono>
#include <cstdio>
#include <vector>

double measure(const std::function<void()>& run)
{
    using Clock = std::chrono::steady_clock;
    constexpr auto enough = std::chrono::milliseconds(400);
    constexpr size_t fewest = 5;

    run();
    std::vector<double> times;
    for (const auto start = Clock::now(); times.size() < fewest || Clock::now() - start < enough;) {
        const auto before = Clock::now();
        run();
        times.push_back(std::chrono::duration<double, std::milli>(Clock::now() - before).count());
    }
    // The middle one: now and then something else has the processor.
    std::nth_element(times.begin(), times.begin() + long(times.size() / 2), times.end());
    return times[times.size() / 2];
}

void report(const std::string& what, const std::string& unit, double game, double bare, double budget)
{
    std::printf("%-46s %9.3f %-2s  %9.3f %-2s  %6.1f x   %8.2f %-2s %s\n", what.c_str(), game, unit.c_str(),
                bare, unit.c_str(), game / bare, budget, unit.c_str(), game > budget ? "OVER" : "");
    std::fflush(stdout);
}

void compare(const std::string& what, double budget, const std::function<void()>& game,
             const std::function<void()>& bare)
{
    const double bareTime = measure(bare);
    report(what, "ms", measure(game), bareTime, budget);
}

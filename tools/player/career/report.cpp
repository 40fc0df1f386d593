/*
 * Prints two tables from the diaries of careers. For a level it gathers the page of each career
 * that has fought there and prints sums and middle values of them, while a career gets one line
 * with its own totals. A diary's levels are indexed by level number, so a place in the array is
 * also the number printed.
 */
#include "tools/player/career/report.h"

#include <cstdio>
#include <functional>
#include <numeric>

#include "engine/core/Clock.h"
#include "tools/player/career/Diary.h"
#include "tools/player/quantile.h"

namespace {

using Level = Diary::Level;

// Before it, battles are meant to be short.
constexpr int firstTimedLevel = 4;

int inTime(const Level& level)
{
    return int(std::ranges::count_if(level.Rounds(), &Round::IsInTime));
}

// Of all who have fought there.
void printLevel(int number, const std::vector<const Level*>& pages)
{
    // The value may be a member, a method or a lambda, as std::invoke takes them all. It is cut to
    // an int, so a bool becomes 0 or 1 and its sum is a count.
    const auto all = [&](auto value) {
        std::vector<int> values;
        for (const Level* const page : pages)
            values.push_back(int(std::invoke(value, *page)));
        return values;
    };
    // For an even number it is the lower of the two in the middle: of 1, 2, 5 and 9 it takes place
    // int(0.5 * 3) = 1, which is 2.
    const auto usual = [&](auto value) { return quantile(all(value), 0.5f); };
    const auto sum = [&](auto value) {
        const std::vector<int> values = all(value);
        return std::accumulate(values.begin(), values.end(), 0);
    };
    const auto army = [&](size_t kind) {
        return usual([kind](const Level& page) { return page.holdings.armies[kind]; });
    };

    std::printf("%5d  %-15s  %2d/%-2d  %5d  %4d  %7d  %3d/%-3d  %7d  %7d  %2d %2d %2d %2d  %3d\n", number,
                Json(pages.front()->rounds[0].type).get<std::string>().c_str(), sum(&Level::IsWon),
                int(pages.size()), usual(&Level::tries), quantile(all(&Level::tries), 1),
                usual([](const Level& page) { return page.Rounds().back().seconds; }), sum(inTime),
                sum(&Level::tries), usual(&Level::earned), usual(&Level::spent), army(0), army(1), army(2),
                army(3), usual([](const Level& page) { return page.holdings.buyLevel; }));
}

} // namespace

void printLevels(std::span<const Diary> diaries)
{
    std::puts(
        "Level  Type              Won   Tries  Most  Seconds  In time   Earned    Spent  Armies       Buy");
    for (int number = 1; number <= Diary::mostLevels; ++number) {
        std::vector<const Level*> pages;
        // A page without tries has no first round to take the type from, so it is left out here.
        for (const Diary& diary : diaries)
            if (const Level& page = diary.levels[size_t(number)]; page.tries > 0)
                pages.push_back(&page);
        if (!pages.empty())
            printLevel(number, pages);
    }
}

void printCareers(std::span<const Diary> diaries)
{
    std::puts("\nSeed  Won  Most tries  On level  Battles  In time  Minutes  Videos  Kills");
    for (const Diary& diary : diaries) {
        // Of levels with equally many tries this is the lowest. Without any battle it is place 0,
        // with 0 tries.
        const auto hardest = std::ranges::max_element(diary.levels, {}, &Level::tries);
        int timed = 0;
        int good = 0;
        // Starts at place 4, so battles on levels 1 to 3 count neither as timed nor as in time.
        for (const Level& level : std::span(diary.levels).subspan(firstTimedLevel)) {
            timed += level.tries;
            good += inTime(level);
        }
        std::printf("%4d  %3d  %10d  %8d  %7d  %3d/%-3d  %7.0f  %6d  %5d\n", diary.seed, diary.level - 1,
                    hardest->tries, int(hardest - diary.levels.begin()), diary.battles, good, timed,
                    double(diary.ticks) * engine::Clock::tick / 60, diary.videos, diary.kills);
    }
}

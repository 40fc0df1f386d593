/*
 * Adds up the rounds of several tours by level and prints them as a table, in rising order of
 * level because the map is sorted.
 */
#include "tools/player/Summary.h"

#include <algorithm>
#include <cstdio>

#include "tools/player/quantile.h"

void Summary::Add(const Round& round)
{
    Level& level = levels[round.level];
    level.type = round.type;
    // A tour meets a level with its first attempt, so later attempts raise battles but not tours.
    level.tours += round.attempt == 1;
    ++level.battles;
    level.inTime += round.IsInTime();
    level.attacked += round.wasAttacked;
    if (!round.isWon)
        return;
    level.tries.push_back(round.attempt);
    level.seconds.push_back(round.seconds);
}

void Summary::Print() const
{
    std::puts("Level  Type              Won  At once  Tries  Seconds  Shortest  Longest  Battles  In time  "
              "Attacked");
    // The size of tries is the number of wins, so 3/5 means that three of five tours won.
    for (const auto& [number, level] : levels)
        std::printf("%5d  %-15s  %2d/%-2d  %7d  %5d  %7d  %8d  %7d  %7d  %7d  %8d\n", number,
                    Json(level.type).get<std::string>().c_str(), int(level.tries.size()), level.tours,
                    int(std::ranges::count(level.tries, 1)), quantile(level.tries, 0.5f),
                    quantile(level.seconds, 0.5f), quantile(level.seconds, 0), quantile(level.seconds, 1),
                    level.battles, level.inTime, level.attacked);
}

#include "tools/player/Summary.h"

#include <algorithm>
#include <cstdio>

static constexpr int shortest = 50;
static constexpr int longest = 180;
static constexpr int longestWithBoss = 240;

void Summary::Add(const Round& round)
{
    Level& level = levels[round.level];
    level.type = round.type;
    level.tours += round.attempt == 1;
    ++level.battles;
    level.inTime += round.seconds >= shortest &&
                    round.seconds <= (round.type == LevelAttackType::LevelBoss ? longestWithBoss : longest);
    level.attacked += round.wasAttacked;
    if (!round.isWon)
        return;
    level.tries.push_back(round.attempt);
    level.seconds.push_back(round.seconds);
}

void Summary::Print() const
{
    // Of nobody it is 0.
    const auto at = [](std::vector<int> values, float share) {
        std::ranges::sort(values);
        return values.empty() ? 0 : values[size_t(share * float(values.size() - 1))];
    };
    std::puts("Level  Type              Won  At once  Tries  Seconds  Shortest  Longest  Battles  In time  "
              "Attacked");
    for (const auto& [number, level] : levels)
        std::printf("%5d  %-15s  %2d/%-2d  %7d  %5d  %7d  %8d  %7d  %7d  %7d  %8d\n", number,
                    Json(level.type).get<std::string>().c_str(), int(level.tries.size()), level.tours,
                    int(std::ranges::count(level.tries, 1)), at(level.tries, 0.5f), at(level.seconds, 0.5f),
                    at(level.seconds, 0), at(level.seconds, 1), level.battles, level.inTime, level.attacked);
}

#pragma once

#include <algorithm>
#include <iterator>
#include <utility>

// The card level that an ordinary player has when he comes to a level of the game, as `player --career` earns
// it without videos. The balance is measured by him.
inline int expectedArmyLevel(int level)
{
    constexpr int highestCard = 90;
    constexpr std::pair<int, int> steps[] = {{1, 1},   {3, 4},   {4, 5},   {9, 7},   {16, 10},
                                             {19, 11}, {29, 14}, {60, 27}, {80, 32}, {120, 40}};
    size_t next = 1;
    while (next + 1 < std::size(steps) && steps[next].first < level)
        ++next;
    const auto [fromLevel, from] = steps[next - 1];
    const auto [toLevel, to] = steps[next];
    return std::min(highestCard, from + (to - from) * (level - fromLevel) / (toLevel - fromLevel));
}

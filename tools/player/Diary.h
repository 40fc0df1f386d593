#pragma once

#include <algorithm>
#include <array>
#include <cstdint>
#include <span>

#include "tools/player/Round.h"

// What one player has been through.
class Diary
{
public:
    void Add(const Round& round) { rounds.at(count++) = round; }
    // The battles that came to their end.
    std::span<const Round> Rounds() const { return {rounds.data(), count}; }
    int TriesOn(int level) const { return int(std::ranges::count(Rounds(), level, &Round::level)); }

    int seed = 0;
    int videos = 0;
    int kills = 0;
    // In the hub and in battles, also in those that were killed.
    int64_t ticks = 0;

private:
    std::array<Round, 2000> rounds{};
    size_t count = 0;
};

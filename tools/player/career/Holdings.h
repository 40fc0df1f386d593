#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "game/data/troops/BoardCard.h"

// What a player owns, and no end of the game may take from him.
struct Holdings
{
    static Holdings Now();
    // In the purse, and set aside for it.
    static int64_t Coins();

    // All is as it was, but stamina may have grown.
    bool Keeps(const Holdings& before) const;
    std::string Text() const;

    int level = 0;
    int64_t coins = 0;
    int stamina = 0;
    std::array<BoardCard, 16> cards{};
    std::array<int, 4> armies{};
    int buyLevel = 0;
    int towerLevel = 0;
};

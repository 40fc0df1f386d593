#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "game/data/player/TaskRow.h"
#include "game/data/troops/BoardCard.h"

// What a player owns, and no end of the game may take from him.
struct Holdings
{
    static Holdings Now();
    // In the purse, and set aside for it.
    static int64_t Coins();

    // All is as it was, but for what time has brought.
    bool Keeps(const Holdings& before) const;
    std::string Text() const;

    struct Chests
    {
        int count = 0;
        // Of the first of them.
        bool isReady = false;
        int secondsLeft = 0;
    };

    struct Expedition
    {
        int stage = 0;
        int heroes = 0;
        // When it set out; 0 while it is at home.
        int64_t start = 0;
        bool isBack = false;
    };

    int level = 0;
    int64_t coins = 0;
    int stamina = 0;
    std::array<BoardCard, 16> cards{};
    std::array<int, 4> armies{};
    int buyLevel = 0;
    int towerLevel = 0;
    std::array<Chests, 2> chests{};
    // Each day brings other tasks.
    int taskDay = 0;
    std::array<TaskRow, 30> tasks{};
    std::array<Expedition, 4> expeditions{};
};

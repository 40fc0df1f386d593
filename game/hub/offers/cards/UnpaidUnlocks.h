#pragma once

#include <deque>

#include "game/data/troops/BoardCard.h"

// The army levels whose reward has not been collected, oldest first. They outlast the program.
class UnpaidUnlocks
{
public:
    // Reads what is stored.
    UnpaidUnlocks();

    bool IsEmpty() const { return unlocks.empty(); }
    BoardCard First() const { return unlocks.front(); }
    void Add(BoardCard unlock);
    void RemoveFirst();

private:
    void Save() const;

    std::deque<BoardCard> unlocks;
};

#pragma once

#include <array>

#include "game/data/troops/BoardCard.h"

// The cards on the merge board, as battles and the settings see them.
class BoardCards
{
public:
    // Row by row.
    static inline std::array<BoardCard, 16> cards{};

    static void Load();
    static void Save();

    // What the cards of a kind add to the attack of its troops.
    static int AttackBonus(int kind);
};

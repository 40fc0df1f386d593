#pragma once

// A card of the merge board, or an empty slot.
struct BoardCard
{
    static constexpr int none = 4;

    // Miner, warrior, archer or mage.
    int kind = none;
    int level = 0;

    bool IsEmpty() const { return kind == none; }
    bool IsMiner() const { return kind == 0; }
    bool operator==(const BoardCard&) const = default;
};

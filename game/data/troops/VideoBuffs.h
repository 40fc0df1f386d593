#pragma once

#include <array>

// What videos watched in the shop add to a kind of troops for good: the miner's load, the warrior's health,
// the archer's range and the mage's damage. Kinds are those of the board.
class VideoBuffs
{
public:
    // Each of these counts brings the next tier.
    static constexpr std::array<int, 6> mVideoCount{3, 5, 8, 10, 15, 20};

    static int Videos(int kind);
    static void CountVideo(int kind);

    // From 0 to 6.
    static int Tier(int videos);
    static int Percent(int kind, int tier);
    // What a battle multiplies by.
    static float Factor(int kind);
};

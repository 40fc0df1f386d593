#pragma once

#include <array>
#include <cstdint>
#include <optional>

// What the best combo of a round is worth.
struct RewardPrize
{
    // The shortest combo that wins each box.
    static constexpr std::array mGameAwardBoxCount = {50, 100, 161};

    // Of the three boxes, from 0. A short combo gets none.
    std::optional<int> box;
    int64_t coins = 0;

    // With a little luck either way, so it is drawn once.
    static RewardPrize Draw(int combo, int level);
};

#pragma once

#include <array>

struct BuffDate;

// What the player's stacks of a buff are worth in a battle, where its row in the table alone doesn't say it. The
// rules take their numbers from here, and its text shows them in the same order. Shares are in percent.
std::array<float, 3> buffValues(const BuffDate& buff);

// How long a bomber lasts whom no buff helps.
inline constexpr float bomberSeconds = 5;

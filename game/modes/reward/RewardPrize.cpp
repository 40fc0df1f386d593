#include "game/modes/reward/RewardPrize.h"

#include <array>

namespace {

constexpr int mEveryPrice = 10;
constexpr int levelsPerStep = 5;

struct Box
{
    int leastCombo;
    // Tenths of the price, each as likely as the others.
    std::array<int, 10> luck;
};
constexpr Box boxes[] = {{50, {9, 9, 10, 10, 10, 10, 10, 10, 11, 11}},
                         {100, {8, 9, 10, 10, 10, 10, 10, 11, 11, 12}},
                         {161, {9, 10, 11, 11, 11, 11, 11, 12, 12, 13}}};

} // namespace

RewardPrize RewardPrize::Draw(int combo, int level)
{
    const auto reached =
        std::ranges::count_if(boxes, [combo](const Box& b) { return combo >= b.leastCombo; });
    if (reached == 0)
        return {};
    const int box = int(reached) - 1;
    const int tenths = boxes[box].luck[size_t(Random::game().range(0, 10))];
    return {box, int64_t(mEveryPrice) * combo * (level / levelsPerStep) * tenths / 10};
}

/*
 * Turns a lucky number from 1 to 6 into bonuses, by formulas and a table for the arrows.
 */
#include "game/army/kinds/LuckBonus.h"

namespace {

struct Archery
{
    int percent;
    int arrows;
};
constexpr Archery archeries[] = {{5, 1}, {8, 1}, {8, 2}, {9, 2}, {10, 2}, {12, 3}};

} // namespace

// rebound and power must stay declared before dodge and protection, which copy them.
LuckBonus::LuckBonus(int number)
    : critical(5 * number + 5), rebound(3 * number + 7), dodge(rebound), quickness(float(number) * 0.06f),
      archery(archeries[number - 1].percent), arrows(archeries[number - 1].arrows),
      range(float(number) * 0.5f), power(5 * number + 5), protection(power), focus(float(number) * 0.1f)
{
}

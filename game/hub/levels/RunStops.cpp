/*
 * Turns a state into four stops by counting from the player's level, with an award put between two
 * levels in the reward mode.
 */
#include "game/hub/levels/RunStops.h"

#include <algorithm>

namespace {

using Stops = std::array<RunStop, 4>;

constexpr RunStop boss{0, RunStop::Icon::Boss};
constexpr RunStop award{0, RunStop::Icon::Award};

Stops rewardStops(const RunState& s)
{
    // Numbers stop at 0: at level 1, an offset of -2 gives 0 and not -1.
    const auto at = [&s](int offset) { return RunStop{std::max(s.level + offset, 0)}; };
    if (!s.isSliding)
        return {at(-1), award, s.isBoss ? boss : at(0), at(1)};
    if (s.isWon)
        return {at(-2), at(-1), award, s.isBoss ? boss : at(0)};
    return {at(-2), award, s.isBoss ? boss : at(-1), at(0)};
}

} // namespace

Stops runStops(const RunState& s)
{
    if (s.isRewardMode && (s.isSliding || !s.isWon))
        return rewardStops(s);

    const auto at = [&s](int offset) {
        const bool hasBoss = !s.isRewardMode && ((offset == 0 && s.isBoss) || (offset == 1 && s.isBossNext));
        return hasBoss ? boss : RunStop{std::max(s.level + offset, 0)};
    };
    const int middle = !s.isSliding ? 0 : s.isWon ? -1 : 1;
    // At level 5 after a win, middle is -1 and the stops are 3, 4, 5 and 6; one step on, 4, 5, 6
    // remain. After a loss, middle is 1: the stops are 5, 6, 7, and 4 is the one to come in.
    return {at(middle - 1), at(middle), at(middle + 1), at(s.isWon ? middle + 2 : middle - 2)};
}

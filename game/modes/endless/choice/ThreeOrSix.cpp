#include "game/modes/endless/choice/ThreeOrSix.h"

// In each half of a decade, the level that gets it at the latest.
static constexpr int firstHalfEnds = 5;
static constexpr int secondHalfEnds = 9;

int ThreeOrSix::Roll(EndlessLevel level)
{
    if (level.IsBoss())
        Reset();
    if (level.IsBoss() || !IsSix(level.Digit()))
        return 3;
    last = level.number;
    return 6;
}

bool ThreeOrSix::IsSix(int digit) const
{
    if (last == none)
        return digit == firstHalfEnds || Random::game().range(0, 5) == 0;
    const int before = EndlessLevel{last}.Digit();
    if (before > firstHalfEnds || digit <= firstHalfEnds || digit == before + 1)
        return false;
    return digit == secondHalfEnds || Random::game().range(0, 4) == 0;
}

/*
 * Counts kills in a row and the time left for the next one, which starts afresh with each kill.
 */
#include "game/modes/reward/Combo.h"

#include <algorithm>

static constexpr float mMaxComboTime = 3;
static constexpr float grace = 1;

void Combo::Kill()
{
    mMaxCombCount = std::max(mMaxCombCount, ++kills);
    mCurComboTime = mMaxComboTime + grace;
}

void Combo::Run(float SecTime)
{
    if ((mCurComboTime -= SecTime) <= 0)
        kills = 0;
}

float Combo::Window() const
{
    // With 1.5 seconds left this is 0.5. The time runs on below zero between rows, hence the lower
    // bound.
    return std::clamp(mCurComboTime / mMaxComboTime, 0.0f, 1.0f);
}

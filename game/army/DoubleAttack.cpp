/*
 * Counts the stored seconds of double force down, one for each second gathered in Update; it is on
 * while any are left.
 */
#include "game/army/DoubleAttack.h"

#include "game/app/saving/StoredInt.h"

static constexpr int grantedSeconds = 180;
static StoredInt double_videoInt("SetDoubleTime", {.most = DoubleAttack::mostSeconds});

bool DoubleAttack::IsOn()
{
    return double_videoInt > 0;
}

int DoubleAttack::SecondsLeft()
{
    return double_videoInt;
}

void DoubleAttack::Add(int seconds)
{
    // StoredInt clamps the sum: 300 left and 180 granted give 360, not 480.
    double_videoInt = double_videoInt + seconds;
}

void DoubleAttack::Double_attackCallBreak()
{
    Add(grantedSeconds);
}

void DoubleAttack::Update(float SecTime)
{
    static float double_videoTime = 0;
    if (!IsOn())
        return;
    double_videoTime += SecTime;
    if (double_videoTime < 1)
        return;
    double_videoTime = 0;
    double_videoInt = double_videoInt - 1;
}

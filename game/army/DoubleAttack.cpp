#include "game/army/DoubleAttack.h"

#include "game/data/StoredInt.h"

static constexpr int most = 360;
static StoredInt double_videoInt("SetDoubleTime");

bool DoubleAttack::IsOn()
{
    return double_videoInt > 0;
}

void DoubleAttack::Add(int seconds)
{
    double_videoInt = std::min(double_videoInt + seconds, most);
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

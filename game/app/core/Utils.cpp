#include "game/app/core/Utils.h"

int64_t Utils::GetNowTimeStampMilliseconds()
{
    return Clock::get().deviceMilliseconds();
}

int64_t Utils::GetNowTimeStampSeconds()
{
    return std::llrint(double(GetNowTimeStampMilliseconds()) / 1000);
}

float Utils::GetRandomFloat(float start, float end)
{
    return Random::game().range(start, end);
}

int Utils::GetRandomInt(int start, int end)
{
    return Random::game().range(start, end + 1);
}

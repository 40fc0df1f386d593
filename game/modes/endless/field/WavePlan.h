#pragma once

#include <vector>

#include "game/modes/endless/EndlessLevel.h"

// How many monsters an endless level has, and how they are shared among its waves.
class WavePlan
{
public:
    // There are three ways to share them, from 0.
    WavePlan(EndlessLevel level, int way);
    static WavePlan Draw(EndlessLevel level);

    // As planned; the waves are rounded and may add up to one more or less.
    int TotalNum() const { return total; }
    int TotalLevelNum() const { return int(sizes.size()); }
    const std::vector<int>& Sizes() const { return sizes; }
    // What the player begins the level with.
    int CountCoins() const;

    // Who comes in a wave of that size, when the level has these kinds.
    std::vector<ArmyType> DrawWave(int size, const std::vector<ArmyType>& kinds) const;
    static std::vector<ArmyType> DrawKinds(EndlessLevel level);

    // Rounds by the first seven digits, so that what is a hair below a whole number is cut off.
    static int GetIntNum(float t);

private:
    std::vector<ArmyType> MixTwo(int size, ArmyType first, ArmyType second) const;
    std::vector<ArmyType> MixThree(int size) const;

    EndlessLevel level;
    int total = 0;
    std::vector<int> sizes;
};

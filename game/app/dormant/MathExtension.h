#pragma once

#include <string>
#include <vector>

#include "engine/core/Math.h"

// Whole numbers from one to another, both included.
struct MathRange
{
    MathRange() = default;
    MathRange(int begin, int end) : BeginIndex(begin), EndIndex(end), empty(false) {}
    bool operator==(const MathRange&) const = default;

    int BeginIndex = 0;
    int EndIndex = 0;
    bool empty = true;
};

class MathExtension
{
public:
    // The parts of range A that range B doesn't cover, the lower one first.
    static std::vector<MathRange> RangeCrossWithoutA_UE(int beginA, int endA, int beginB, int endB);
    // Only the one before B, or all of A where they don't meet.
    static MathRange RangeCrossWithoutA(int beginA, int endA, int beginB, int endB);

    // --- as seen along z; degrees count against the clock
    static float GetAngleFromVec3IgnoreZ(engine::vec3 BeginDirection, engine::vec3 AimDirection);
    static float GetDisFromVec3IgnoreZ(engine::vec3 first, engine::vec3 second);

    // Of hundredths of a percent: 1205 is "12.05%".
    static std::string ParseIntToPercentString(int value);
};

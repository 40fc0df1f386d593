/*
 * Cuts whole-number ranges out of one another, measures angles and distances in the XY plane, and
 * writes percentages. Both ends belong to a range, hence the steps of 1 beside a cut.
 */
#include "game/app/dormant/MathExtension.h"

std::vector<MathRange> MathExtension::RangeCrossWithoutA_UE(int beginA, int endA, int beginB, int endB)
{
    if (endA < beginB || endB < beginA)
        return {{beginA, endA}};

    // 1 to 10 without 4 to 6 leaves 1 to 3 and 7 to 10; without 0 to 12 it leaves nothing.
    std::vector<MathRange> parts;
    if (beginA < beginB)
        parts.emplace_back(beginA, beginB - 1);
    if (endB < endA)
        parts.emplace_back(endB + 1, endA);
    return parts;
}

MathRange MathExtension::RangeCrossWithoutA(int beginA, int endA, int beginB, int endB)
{
    const std::vector<MathRange> parts = RangeCrossWithoutA_UE(beginA, endA, beginB, endB);
    // Only a part that still begins at beginA counts: 1 to 10 without 0 to 4 leaves 5 to 10, so
    // the answer is a default MathRange.
    return !parts.empty() && parts[0].BeginIndex == beginA ? parts[0] : MathRange();
}

float MathExtension::GetAngleFromVec3IgnoreZ(vec3 BeginDirection, vec3 AimDirection)
{
    const float sine = glm::cross(BeginDirection, AimDirection).z;
    // From -180 to 180, positive counterclockwise: from +x to +y it is 90. The directions needn't
    // have length 1, since sine and cosine grow alike.
    return glm::degrees(std::atan2(sine, glm::dot(vec2(BeginDirection), vec2(AimDirection))));
}

float MathExtension::GetDisFromVec3IgnoreZ(vec3 first, vec3 second)
{
    return glm::distance(vec2(first), vec2(second));
}

std::string MathExtension::ParseIntToPercentString(int value)
{
    // The value is in hundredths of a percent: 1205 gives "12.05%", 1250 "12.50%" and 1200 "12%".
    const int rest = value % 100;
    const std::string decimals = rest <= 0 ? "" : (rest < 10 ? ".0" : ".") + std::to_string(rest);
    return std::to_string(value / 100) + decimals + "%";
}

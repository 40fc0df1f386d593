/*
 * Draws chances and weighted choices for the rules from Random::game, and directions and places
 * for looks from Random::decoration. The three yes-or-no methods all end in
 * RandomResultWithSingleInt.
 */
#include "game/app/core/RandomExtension.h"

#include <numeric>

bool RandomExtension::RandomResultWithDoubleInt(int leftPoint, int rightPoint)
{
    return RandomResultWithSingleInt(leftPoint, leftPoint + rightPoint);
}

bool RandomExtension::RandomResultWithSingleInt(int resultPoint, int TotalPoint)
{
    // The draw begins at 0, so with 30 of 100 the values 0 to 29 count as true.
    return Random::game().range(0, TotalPoint) < resultPoint;
}

bool RandomExtension::RandomPercentResult(int expectEventRate)
{
    return RandomResultWithSingleInt(expectEventRate, 100);
}

int RandomExtension::RandomMultiItem(std::span<const int> rateList)
{
    int left = Random::game().range(0, std::accumulate(rateList.begin(), rateList.end(), 0));
    // Takes the weights off the draw until it falls below 0. With 10, 30 and 60, a draw of 35
    // leaves 25, then -5, so index 1 is chosen. A weight of 0 can't turn it negative and is never
    // chosen.
    const auto chosen = std::ranges::find_if(rateList, [&left](int rate) { return (left -= rate) < 0; });
    return int(chosen - rateList.begin());
}

vec3 RandomExtension::RandomVector3In2D()
{
    const float angle = glm::radians(float(Random::decoration().range(0, 360)));
    // 0 degrees points along positive y, and 90 degrees along negative x.
    return {-std::sin(angle), std::cos(angle), 0};
}

vec3 RandomExtension::RandomRangePosInCircle(vec3 pos, float radius)
{
    const vec3 direction = RandomVector3In2D();
    return pos + direction * Random::decoration().range(0.0f, radius);
}

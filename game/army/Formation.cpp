#include "game/army/Formation.h"

namespace {

constexpr float besideStep = 0.5f;
constexpr float behindStep = 0.4f;
constexpr int spearheadSize = 8;

// Rows of 1, 3, 5…, each centred on the anchor.
vec3 wedgePlace(int index)
{
    int row = 0, first = 0;
    while (index >= first + 2 * row + 1)
        first += 2 * row++ + 1;
    return {besideStep * float(index - first - row), 0, -behindStep * float(row)};
}

// Rows of seven, filled from the middle. Their wings can hang back or reach forward.
vec3 rowPlace(int index, float bend)
{
    const int place = index % 7;
    const int fromMiddle = (place + 1) / 2;
    const float x = besideStep * float(place % 2 ? -fromMiddle : fromMiddle);
    return {x, 0, bend * float(place * fromMiddle) - behindStep * float(index / 7)};
}

// Pairs that close in towards the foe, or stay apart.
vec3 spearheadPlace(int index, FormationType shape, const Side& side)
{
    const int pair = index / 2;
    const float apart = shape == FormationType::FormationFive ? 1.3f : 1.4f - 0.3f * float(pair);
    return {index % 2 ? -apart : apart, 0, side.spearhead - side.forward * behindStep * float(pair)};
}

vec3 rearPlace(int index, FormationType shape)
{
    constexpr float bend = 0.02f;
    switch (shape) {
    case FormationType::FormationOne:
    case FormationType::FormationFive:
        return wedgePlace(index);
    case FormationType::FormationTwo:
        return rowPlace(index, -bend);
    case FormationType::FormationFour:
        return rowPlace(index, 0);
    default:
        return rowPlace(index, bend);
    }
}

} // namespace

std::vector<vec3> formationPlaces(FormationType shape, int count, const Side& side)
{
    const int spearhead = shape >= FormationType::FormationFive ? spearheadSize : 0;
    // The monsters' rows behind a closed spearhead run the same way as the player's; all others are mirrored.
    const vec3 mirror(1, 1, shape == FormationType::FormationSix ? 1 : side.forward);
    std::vector<vec3> places;
    for (int i = 0; i < count; ++i)
        places.push_back(i < spearhead ? spearheadPlace(i, shape, side)
                                       : vec3(0, 0, side.guard) + mirror * rearPlace(i - spearhead, shape));
    return places;
}

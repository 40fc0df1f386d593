/*
 * Keeps numbers in two lists, those still in the bag and those already drawn. GetItem picks one by
 * chance and lets Except move it over; Back and Reset move numbers the other way.
 */
#include "game/data/AutoContainer.h"

#include <numeric>

static bool takeOut(std::vector<int>& items, int item)
{
    const auto found = std::ranges::find(items, item);
    if (found == items.end())
        return false;
    items.erase(found);
    return true;
}

AutoContainer::AutoContainer(int count) : mBaseContainer(size_t(count))
{
    std::iota(mBaseContainer.begin(), mBaseContainer.end(), 0);
}

int AutoContainer::GetItem()
{
    if (!CheckHaveItem())
        return -1;
    const int drawn = mBaseContainer[size_t(Random::game().range(0, int(mBaseContainer.size())))];
    Except(drawn);
    return drawn;
}

void AutoContainer::Except(int item)
{
    takeOut(mBaseContainer, item);
    mHaveUsed.push_back(item);
}

void AutoContainer::Back(int item)
{
    // Only a number that was drawn returns, so putting it back twice does not double it.
    if (takeOut(mHaveUsed, item))
        Add(item);
}

void AutoContainer::Reset()
{
    // The exchange empties the list of drawn numbers and loops over what it held.
    for (const int item : std::exchange(mHaveUsed, {}))
        Add(item);
}

#include "game/data/AutoContainer.h"

#include <numeric>

int AutoContainer::GetItem()
{
    if (left.empty()) {
        left.resize(count);
        std::iota(left.begin(), left.end(), 0);
    }
    const auto item = left.begin() + Random::game().range(0, int(left.size()));
    const int drawn = *item;
    left.erase(item);
    return drawn;
}

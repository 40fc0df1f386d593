#pragma once

#include <vector>

#include "game/data/endless/BuffDate.h"

// All buffs as the table has them.
class BuffCatalogue
{
public:
    static constexpr int categories = int(Bufftype::BossBuff) + 1;

    // Nothing for an unknown id.
    static const BuffDate* Find(int id);
    // In the table's order. The first one stands for its category on a card.
    static std::vector<const BuffDate*> Of(Bufftype category);
};

#pragma once

#include "game/app/saving/StoredInt.h"

// Troops of one kind that a victory's box holds for the next battle: none, one box's worth, or that doubled.
inline StoredInt boxGift(const std::string& key)
{
    return StoredInt(key, {.most = 2});
}

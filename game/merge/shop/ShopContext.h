#pragma once

#include <functional>

#include "game/merge/BoardHost.h"
#include "game/merge/shop/ShopHint.h"

// What all rows of the shop share.
struct ShopContext
{
    BoardHost& host;
    const ShopHint hint;
    // Something free was taken, or has come back.
    const std::function<void()> freeOffersChanged;
};

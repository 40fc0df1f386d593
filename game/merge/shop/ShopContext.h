#pragma once

#include "game/merge/BoardHost.h"
#include "game/merge/shop/ShopDots.h"
#include "game/merge/shop/ShopHint.h"

// What all rows of the shop share.
struct ShopContext
{
    BoardHost& host;
    const ShopHint hint;
    const ShopDots dots;
};

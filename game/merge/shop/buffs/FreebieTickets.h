#pragma once

#include "game/merge/shop/buffs/ShopFreeItem.h"

// One or two tickets for the endless mode, if they fit beside those that the player has.
class FreebieTickets : public ShopFreeItem
{
public:
    FreebieTickets(engine::Object& root, const ShopContext& shop);

private:
    void ShowGoods() const override;
    const char* Refusal() const override;
    bool Give() const override;

    static int Count();
};

#pragma once

#include "game/merge/shop/buffs/ShopFreeItem.h"

// One or two tickets for the endless mode, if they fit beside those that the player has.
class FreebieTickets : public ShopFreeItem
{
public:
    FreebieTickets(engine::Object& root, const ShopContext& shop);

private:
    void Draw() const override;
    void ShowGoods() const override;
    std::optional<std::string> Refusal() const override;
    bool Give() const override;

    // The first stock is drawn when it is first looked at.
    int Count() const;
};

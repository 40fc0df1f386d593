#pragma once

#include "game/data/troops/BoardCard.h"
#include "game/merge/shop/buffs/ShopFreeItem.h"

// A card of some kind, as good as the player's best army.
class FreebieCard : public ShopFreeItem
{
public:
    FreebieCard(engine::Object& root, const ShopContext& shop);

private:
    void Draw() const override;
    void ShowGoods() const override;
    std::optional<std::string> Refusal() const override;
    bool Give() const override;

    static BoardCard Card();
};

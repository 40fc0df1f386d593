#pragma once

#include "game/data/troops/BoardCard.h"
#include "game/merge/common/PriceTag.h"

class FreeCardOffer;
struct ShopContext;

namespace engine {
class Object;
}

// A row of the shop that sells the cards of one kind: for coins, or for a video while it has the free card.
class CompositeShopItem
{
public:
    CompositeShopItem(engine::Object& row, int kind, const ShopContext& shop, const FreeCardOffer& freeCard);

    void ChangeShowCompositePrice();
    void FollowPurse() const { price.FollowPurse(); }
    // A roll for a free card that a row could make by itself.
    static bool InsertShopItemFree();

private:
    BoardCard Card() const;
    void Buy() const;

    engine::Object& row;
    engine::Object& face;
    const int kind;
    const ShopContext& shop;
    const FreeCardOffer& freeCard;
    PriceTag price;
};

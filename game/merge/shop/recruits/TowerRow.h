#pragma once

#include <cstdint>
#include <string>

#include "game/merge/common/Countdown.h"
#include "game/merge/common/PriceTag.h"

struct ShopContext;

namespace engine {
class Object;
}

// The row that raises the player's arrow towers, as far as his armies' average level.
class TowerRow
{
public:
    TowerRow(engine::Object& row, const ShopContext& shop);

    void UpdateGuardTower();
    void FollowPurse() const { price.FollowPurse(); }

    // Of the next level.
    static std::string Price();
    // The next level costs nothing; after it the row rests for a while.
    void OfferFreeLevel();
    // When the player left, in seconds since 1970; 0 for never. The rest counts only time that is played.
    static void SetOutGameTime(int64_t time);
    static int64_t GetOutGameTime();

private:
    void OnClickRoot_updates();
    void OnClickMax() const;
    void OnClickMianFei();
    void Raise();

    engine::Object& row;
    const ShopContext& shop;
    PriceTag price;
    Countdown rest;
    bool isMianFei = false;
};

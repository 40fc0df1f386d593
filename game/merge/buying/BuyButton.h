#pragma once

#include "game/merge/buying/FreeUpgradeRoll.h"
#include "game/merge/buying/SpawnItemTypeRule.h"
#include "game/merge/common/PriceTag.h"

class BinHint;
class BoardHost;
class UI_ShrinkPanel;

namespace engine {
class Object;
}

// The big button below the board, which turns coins into cards.
class BuyButton
{
public:
    BuyButton(const BoardHost& host, const UI_ShrinkPanel& frame, BinHint& binHint);

    // What the player's tap does: when he gets no card, he is told why.
    void OnClickBtn_spawn();
    // The automatic buyer's, which just waits for room and coins.
    void BuyQuietly();

    void UpdateCoinsShow();
    void FollowPurse() const { price.FollowPurse(); }

private:
    void ShowFullBoard() const;
    void Buy();
    bool OfferUpgrade(int kind, const std::string& coins);

    const BoardHost& host;
    const UI_ShrinkPanel& frame;
    BinHint& binHint;
    engine::Object& root;
    PriceTag price;
    SpawnItemTypeRule kinds;
    FreeUpgradeRoll upgrades;
};

/*
 * Keeps the full price beside its shortened text, so that FollowPurse can compare it with the
 * purse again whenever the coins change.
 */
#include "game/merge/common/PriceTag.h"

#include "engine/gui/text/Text.h"
#include "game/data/coins/CoinUnit.h"
#include "game/merge/NewCompositeManager.h"
#include "game/ui/hints/HintColours.h"

void PriceTag::Show(const std::string& coins)
{
    price = coins;
    label.setText(shortCoins(price));
    FollowPurse();
}

void PriceTag::FollowPurse() const
{
    label.setColour(NewCompositeManager::IsEnoughCoins(price) ? white : hintColours::red);
}

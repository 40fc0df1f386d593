/*
 * Stocks, shows and hands over one free card. Draw stores only a kind; Card pairs it with
 * ArmyLevels' greatest level each time it is asked, so the card on show and the card put on the
 * board are made in the same way. ShopFreeItem decides when each step is called.
 */
#include "game/merge/shop/buffs/FreebieCard.h"

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/merge/CardLook.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/shop/ShopContext.h"

FreebieCard::FreebieCard(Object& root, const ShopContext& shop)
    : ShopFreeItem(root, shop, SdkType::video_shopfreeitem0)
{
}

// Of the kinds that fight already, which the board gets a level later.
void FreebieCard::Draw() const
{
    PlayerDate::mShopFreeItem0Type = Utils::GetRandomInt(0, PlayerDate::GetCurArmyCount());
    PlayerDate::ChangeShopFreeItemVideoState(false);
}

// A miner, until the shop is stocked for the first time.
BoardCard FreebieCard::Card()
{
    const int drawn = PlayerDate::mShopFreeItem0Type;
    // A stored kind below 0 or past the last one falls back to kind 0, so -1 gives kind 0.
    return {drawn >= 0 && drawn < ArmyLevels::kinds ? drawn : 0, ArmyLevels::GetMaxLevel()};
}

void FreebieCard::ShowGoods() const
{
    CardLook::ShowShopPicture(root.get<Image>("Icon"), Card());
    CardLook::ShowLevel(root.get<Image>("Level"), root.get<Text>("Level/Text"), Card());
}

std::optional<std::string> FreebieCard::Refusal() const
{
    if (PlayerDate::mShopFreeItem0State)
        return localText("shop-sold-out");
    // Sold out is asked first, so a card already taken is not blamed on a full board.
    if (NewCompositeManager::Instance().IsFullGrid())
        return localText("shop-no-space");
    return {};
}

bool FreebieCard::Give() const
{
    // If the card can't be placed, nothing is marked and the freebie stays open.
    if (!NewCompositeManager::Instance().SpawnItem("", Card()))
        return false;
    PlayerDate::mShopFreeItem0State = true;
    shop.hint.Tell(localText("shop-bought"));
    SDKManager::ServiceEvent("AddItem");
    return true;
}

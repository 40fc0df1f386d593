#pragma once

#include <deque>

#include "game/app/HubDoor.h"
#include "game/app/panels/UI_UIBase.h"
#include "game/merge/shop/ShopContext.h"
#include "game/merge/shop/buffs/UI_ShopOtherAdFree.h"
#include "game/merge/shop/recruits/CompositeShopItem.h"
#include "game/merge/shop/recruits/FreeCardOffer.h"
#include "game/merge/shop/recruits/SpawnLevelRow.h"
#include "game/merge/shop/recruits/TowerRow.h"
#include "game/merge/shop/recruits/UI_ShopOtherAdFreeItem.h"

// The hero shop: a tab of things to buy and a tab of things to get for videos. Red dots on the hub's tab and
// on its own second one tell of what is free.
class UI_CompositeShop : public UI_UIBase
{
public:
    UI_CompositeShop(engine::Object& hub, BoardHost& host);

    void HubEntered();
    // Always on the first tab.
    void Opened(HubTab from);
    // Prices, levels and offers as they are now.
    void UpdateCompositeShopInfo();
    void FollowPurse() const;

    const ShopHint& Hint() const { return shop.hint; }
    TowerRow& Tower() { return tower; }

private:
    enum class Tab
    {
        Recruit,
        Buffs,
    };

    void OnTabButton(Tab tab);
    void OnBtnChangeClick(Tab tab);
    void OnBack() const;
    void UpdetOtherRed() const;

    engine::Object& Root_scale;
    engine::Object& list;
    engine::Object& Img_shopTip;
    const ShopContext shop;
    FreeCardOffer freeCard;
    std::deque<CompositeShopItem> shopItemList;
    UI_ShopOtherAdFreeItem otherShopItem;
    SpawnLevelRow spawnLevel;
    TowerRow tower;
    UI_ShopOtherAdFree buffs;
    Tab current = Tab::Recruit;
};

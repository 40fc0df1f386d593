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

// The hero shop: a tab of things to buy and a tab of things to get for videos.
class UI_CompositeShop : public UI_UIBase
{
public:
    enum class Tab
    {
        Recruit,
        Buffs,
    };

    UI_CompositeShop(engine::Object& hub, BoardHost& host);

    void HubEntered();
    // The hub has switched to it: it stands at once, always on the first tab.
    void ShowShopAnmin();
    // Only tells the analytics that the player has come by the hub's tabs.
    void ShowHideShopPanelByEvent(HubTab from);
    // Drops in like a window, or slides away. The hub's tabs don't use this way.
    void ShowHideShopPanel(bool isShow);
    void OnBtnChangeClick(Tab tab);

    // Prices, levels and offers as they are now.
    void UpdateCompositeShopInfo();
    void FollowPurse() const;
    // The dots tell of all that is free, also of what the player has passed by.
    void UpdetOtherRed() const;

    const ShopHint& Hint() const { return shop.hint; }
    TowerRow& Tower() { return tower; }
    FreeCardOffer& FreeCard() { return freeCard; }

private:
    void OnTabButton(Tab tab);
    void ShowTab(Tab tab);
    void ExposeRecruits() const;
    void OnBack() const;
    void FreeCardChanged();

    engine::Object& Root_scale;
    engine::Object& list;

    const ShopContext shop;
    FreeCardOffer freeCard;
    std::deque<CompositeShopItem> shopItemList;
    UI_ShopOtherAdFreeItem otherShopItem;
    SpawnLevelRow spawnLevel;
    TowerRow tower;
    UI_ShopOtherAdFree buffs;
    Tab current = Tab::Recruit;
};

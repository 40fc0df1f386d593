#pragma once

#include <deque>
#include <functional>

#include "game/app/panels/UI_UIBase.h"
#include "game/merge/common/Countdown.h"
#include "game/merge/shop/buffs/FreebieCard.h"
#include "game/merge/shop/buffs/FreebieTickets.h"
#include "game/merge/shop/buffs/ShopBuffItem.h"

// The shop's second tab: buffs that grow with videos, and freebies that come back every half hour of play.
class UI_ShopOtherAdFree : public UI_UIBase
{
public:
    UI_ShopOtherAdFree(engine::Object& root, const ShopContext& shop, std::function<void()> restocked);

    void OnEnter();
    void ShowBuffs() const;

private:
    void EnterFreebies() const;
    void UpdateTimeShow() const;
    void InitShopFree();
    void Second();

    const std::function<void()> restocked;
    std::deque<ShopBuffItem> List_ShopBuffItem;
    const FreebieCard card;
    const ShopFreeItem spare;
    const FreebieTickets tickets;
    const std::array<const ShopFreeItem*, 3> List_ShopFreeItem{&card, &spare, &tickets};
    Countdown daoJishiTime;
    // The freebies were last shown as to be had.
    bool isUpdateFree = false;
};

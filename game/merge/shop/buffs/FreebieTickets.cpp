#include "game/merge/shop/buffs/FreebieTickets.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/endless/EndlessTickets.h"
#include "game/merge/shop/ShopContext.h"

static constexpr int mostTickets = 2;

FreebieTickets::FreebieTickets(Object& root, const ShopContext& shop)
    : ShopFreeItem(root, shop, SdkType::video_shopfreeitem2)
{
}

void FreebieTickets::Draw() const
{
    PlayerDate::mShopFreeItem2Count = Utils::GetRandomInt(1, mostTickets);
    PlayerDate::ChangeShopFreeItemVideoState(false);
}

int FreebieTickets::Count() const
{
    if (PlayerDate::mShopFreeItem2Count < 1 || PlayerDate::mShopFreeItem2Count > mostTickets)
        Draw();
    return PlayerDate::mShopFreeItem2Count;
}

void FreebieTickets::ShowGoods() const
{
    root.get<Text>("Count").setText("x" + std::to_string(Count()));
}

const char* FreebieTickets::Refusal() const
{
    const bool isOfUse =
        PlayerDate::IsEndlessOpen() && EndlessTickets::Owned() + Count() <= EndlessTickets::MaxTicket;
    return isOfUse && !PlayerDate::mShopFreeItem2State ? nullptr : "shop-wait";
}

bool FreebieTickets::Give() const
{
    EndlessTickets::Add(Count());
    PlayerDate::mShopFreeItem2State = true;
    shop.host.FlyTickets(root.get("Icon").worldPosition());
    SDKManager::ServiceEvent("AddTickets");
    return true;
}

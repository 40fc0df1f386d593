/*
 * Stocks one or two tickets and gives them when the endless mode is open, this stock is untaken
 * and they fit under the limit. The number is stored, and showing, checking and giving all read it
 * through Count, which draws anew if it is out of range.
 */
#include "game/merge/shop/buffs/FreebieTickets.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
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
    // A stored 0, for example, is no stock yet: Draw replaces it with 1 or 2.
    if (PlayerDate::mShopFreeItem2Count < 1 || PlayerDate::mShopFreeItem2Count > mostTickets)
        Draw();
    return PlayerDate::mShopFreeItem2Count;
}

void FreebieTickets::ShowGoods() const
{
    root.get<Text>("Count").setText("x" + std::to_string(Count()));
}

std::optional<std::string> FreebieTickets::Refusal() const
{
    // The order picks the words: a locked mode comes before sold out, and having the most tickets
    // comes before a stock that merely doesn't fit.
    if (!PlayerDate::IsEndlessOpen())
        return localText("shop-after-level", {std::to_string(PlayerDate::EndlessLimitLevelMin)});
    if (PlayerDate::mShopFreeItem2State)
        return localText("shop-sold-out");
    if (EndlessTickets::Owned() == EndlessTickets::MaxTicket)
        return localText("shop-tickets-full");
    // Two don't fit beside two.
    if (EndlessTickets::Owned() + Count() > EndlessTickets::MaxTicket)
        return localText("try-later");
    return {};
}

bool FreebieTickets::Give() const
{
    EndlessTickets::Add(Count());
    // Marked here, so that Refusal answers sold out until the state is reset.
    PlayerDate::mShopFreeItem2State = true;
    shop.host.FlyTickets(root.get("Icon").worldPosition());
    SDKManager::ServiceEvent("AddTickets");
    return true;
}

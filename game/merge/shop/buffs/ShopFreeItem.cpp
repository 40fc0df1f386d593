/*
 * Carries a freebie from stock to hand-over, and leaves it to the subclasses what that is.
 * InitShow draws new goods, OnEnter shows those in stock, and both then set the button. A tap asks
 * Refusal again before the video plays, and Give runs only once the video has succeeded.
 */
#include "game/merge/shop/buffs/ShopFreeItem.h"

#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/panels/UIBase.h"
#include "game/data/PlayerDate.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/shop/ShopContext.h"
#include "game/merge/shop/recruits/FreeCardOffer.h"

ShopFreeItem::ShopFreeItem(Object& root, const ShopContext& shop, SdkType placement)
    : root(root), shop(shop), placement(placement)
{
    // Both callbacks hold the address of this object, so it must stay where it was built.
    onTap(shop.host, root.get("Btn_Video"), [this] { OnClickVideoBtn(); });
    SDKManager::SetAdHandlers(placement, FreeCardOffer::video.Handlers([this] { VideoSucceed(); }), this);
}

void ShopFreeItem::InitShow() const
{
    Draw();
    ShowGoods();
    ShowButton(Refusal());
}

void ShopFreeItem::OnEnter(bool isServer) const
{
    ShowGoods();
    ShowButton(isServer ? Refusal() : localText("try-later"));
    // ShowButton has just set this sign, so it tells whether the freebie can be taken now.
    if (root.get("Btn_Video/Free").isActive())
        FreeCardOffer::video.Expose();
}

std::optional<std::string> ShopFreeItem::Refusal() const
{
    return localText("try-later");
}

void ShopFreeItem::ShowButton(const std::optional<std::string>& refusal) const
{
    root.get<Button>("Btn_Video").setInteractable(!refusal);
    root.get("Btn_Video/Free").setActive(!refusal);
    root.get<Text>("Btn_Video/Wait").setText(refusal.value_or(""));
}

void ShopFreeItem::OnClickVideoBtn() const
{
    UIBase::PlayBtnSound();
    // Things may have changed since the button was drawn.
    if (const std::optional<std::string> refusal = Refusal()) {
        shop.hint.Warn(*refusal);
        return ShowButton(refusal);
    }
    FreeCardOffer::video.Click();
    SDKManager::PlayAds(placement);
}

void ShopFreeItem::VideoSucceed() const
{
    // When Give fails, the button and the dots stay as they are.
    if (!Give())
        return;
    PlayerDate::ChangeShopFreeItemVideoState(false);
    ShowButton(localText("shop-sold-out"));
    shop.dots.HideBoth();
}

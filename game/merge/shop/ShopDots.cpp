/*
 * Finds the shop's two red dots once and switches them on request. It keeps no state of its own:
 * the last call decides, whoever made it.
 */
#include "game/merge/shop/ShopDots.h"

#include "engine/scene/Object.h"

ShopDots::ShopDots(engine::Object& hub)
    : Img_shopTip(hub.get("Root_Bottom/Buttom/Btn_shop/Img_red")),
      other_red(hub.get("Root_shop/Root_scale/Img_red"))
{
}

void ShopDots::ShowHideShopTip(bool isShow) const
{
    Img_shopTip.setActive(isShow);
}

void ShopDots::ShowHideShopOtherRed(bool isShow) const
{
    other_red.setActive(isShow);
}

void ShopDots::HideBoth() const
{
    ShowHideShopTip(false);
    ShowHideShopOtherRed(false);
}

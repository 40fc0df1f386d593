#pragma once

namespace engine {
class Object;
}

// The red dots that tell of something free: on the hub's shop tab, and on the shop's own second tab.
class ShopDots
{
public:
    explicit ShopDots(engine::Object& hub);

    void ShowHideShopTip(bool isShow) const;
    void ShowHideShopOtherRed(bool isShow) const;
    // The player has just taken something.
    void HideBoth() const;

private:
    engine::Object& Img_shopTip;
    engine::Object& other_red;
};

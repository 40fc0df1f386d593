#pragma once

#include <string>

#include "game/app/panels/UI_UIBase.h"
#include "game/merge/common/Countdown.h"

struct ShopContext;

// The row that gives coins for a video, once in ten minutes of play.
class UI_ShopOtherAdFreeItem : public UI_UIBase
{
public:
    UI_ShopOtherAdFreeItem(engine::Object& row, const ShopContext& shop);

    bool IsCanClickAD() const { return !lock.IsRunning(); }
    void ChangeShowInfo() const;
    void Expose() const;

private:
    static std::string Coins();
    void OnClickBtnClick() const;
    void VideoSucceed();
    void Second() const;
    void ChangeShowTimeDown() const;

    const ShopContext& shop;
    Countdown lock;
};

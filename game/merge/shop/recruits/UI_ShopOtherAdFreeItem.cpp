/*
 * Gives coins for a watched video and then locks its button for ten minutes. A tap only reports
 * itself and starts the ad; the reward comes in VideoSucceed, through the handlers that the
 * constructor registers. The countdown is the only state: whether the button can be tapped, which
 * of the two buttons shows and whether the shop's tip is lit all follow from it, and its callback
 * Second opens the row again.
 */
#include "game/merge/shop/recruits/UI_ShopOtherAdFreeItem.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/shop/ShopContext.h"

static constexpr int ShopOtherCountDown = 600;
// As much as so many parcels hold.
static const char* const parcels = "3";

static const VideoOffer video{"shop", "shop_coin", "coin", "免费金币", "shop_coin_Synchronised_time"};

UI_ShopOtherAdFreeItem::UI_ShopOtherAdFreeItem(Object& row, const ShopContext& shop)
    : UI_UIBase(row), shop(shop), lock("shopAdClickTimer", ShopOtherCountDown, [this] { Second(); })
{
    onTap(shop.host, row.get("Btn_buy/Root_unlock"), [this] { OnClickBtnClick(); });
    SDKManager::SetAdHandlers(SdkType::Compound_ShopFree, video.Handlers([this] { VideoSucceed(); }), this);
    lock.Resume();
}

std::string UI_ShopOtherAdFreeItem::Coins()
{
    // The amount grows with the armies' average level and is worked out anew at each call. Amounts
    // are strings here, so the multiplication goes through CoinUnit and not through a number type.
    const std::string parcel = UIStringCounter::GetCoinsByFormulaPurpose(
        "1", ArmyLevels::GetShowListAverageLVAll(), false, FormulaPurpose::ExpressShopCoins);
    return CoinUnit::GetStringMultiply(parcel, parcels);
}

void UI_ShopOtherAdFreeItem::ChangeShowInfo() const
{
    ui_compoment.get<Text>("Txt_name").setText(shortCoins(Coins()));
    ui_compoment.get("Btn_buy/Root_unlock").setActive(IsCanClickAD());
    ui_compoment.get("Btn_buy/Root_lock").setActive(!IsCanClickAD());
    ChangeShowTimeDown();
}

void UI_ShopOtherAdFreeItem::Expose() const
{
    // An offer counts as seen only if it could be tapped and its row is active.
    if (IsCanClickAD() && ui_compoment.isActive())
        video.Expose();
}

void UI_ShopOtherAdFreeItem::OnClickBtnClick() const
{
    PlayBtnSound();
    video.Click();
    SDKManager::PlayAds(SdkType::Compound_ShopFree);
}

void UI_ShopOtherAdFreeItem::VideoSucceed()
{
    // Worked out once, so that the coins that fly and the coins that are reported are the same
    // amount.
    const std::string coins = Coins();
    // Has to start before ChangeShowInfo, which asks the countdown which button to show. Otherwise
    // the button would stay open after the reward.
    lock.Start();
    PlayerDate::CountAd();
    shop.host.PlayCoinFly(coins, ui_compoment.get("Btn_buy/Root_unlock").worldPosition());
    Analyze::Instance().gainCoinEvent("coin", "shop", "shop_coin", "ad", "1", coins);
    ChangeShowInfo();
    shop.dots.ShowHideShopTip(false);
}

void UI_ShopOtherAdFreeItem::Second() const
{
    ChangeShowTimeDown();
    // While the lock runs, only the time changes. Buttons, tip and report have to wait for its
    // end, or the offer would be reported again with each call.
    if (!IsCanClickAD())
        return;
    ChangeShowInfo();
    shop.dots.ShowHideShopTip(true);
    Expose();
}

void UI_ShopOtherAdFreeItem::ChangeShowTimeDown() const
{
    ui_compoment.get<Text>("Btn_buy/Root_lock/Txt_time")
        .setText("00:" + Global::FormatIntToStringDate(lock.Left()));
}

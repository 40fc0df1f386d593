/*
 * Runs the tab of buffs and freebies. A countdown calls Second, which restocks the freebies when
 * the time is up and starts the countdown again. OnEnter readies the page for a visit and may hold
 * the freebies back for want of the server's time; the next call of Second on the open page lets
 * them go. isUpdateFree carries that from one to the other.
 */
#include "game/merge/shop/buffs/UI_ShopOtherAdFree.h"

#include "engine/gui/text/Text.h"
#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/merge/common/pageHelpers.h"
#include "game/merge/shop/ShopContext.h"

static constexpr int restockSeconds = 1800;

// When the shop opened in this run, by the network's time. The restock counts only time that is played.
static void ShopInitTime()
{
    // Zero means that no time has come yet, so the function hands itself to ATC to be called
    // again.
    if (SDKManager::Synchronised_time == 0)
        SDKManager::ATC(ShopInitTime);
    else
        Settings::get().set("sychronisedKey", std::to_string(SDKManager::Synchronised_time));
}

UI_ShopOtherAdFree::UI_ShopOtherAdFree(Object& root, const ShopContext& shop, std::function<void()> restocked)
    : UI_UIBase(root), restocked(std::move(restocked)), card(root.get("Root_Free/Item0"), shop),
      spare(root.get("Root_Free/Item1"), shop, SdkType::video_shopfreeitem1),
      tickets(root.get("Root_Free/Item2"), shop),
      daoJishiTime("daoJishiTimeKey", restockSeconds, [this] { Second(); })
{
    Object& overview = root.get("Root_AllBuff");
    for (size_t kind = 0; kind < ArmyLevels::kinds; ++kind)
        List_ShopBuffItem.emplace_back(root.get("Root_Buff/BuffList").child(kind),
                                       overview.get("List").child(kind), int(kind), shop.host);

    // Capturing overview by reference binds the scene's object, not the local name, so the taps
    // still work after the constructor ends.
    const auto showOverview = [&overview](bool isShown) {
        PlayBtnSound();
        overview.setActive(isShown);
    };
    onTap(shop.host, root.get("Root_Buff/Btn_Buff"), [showOverview] { showOverview(true); });
    onTap(shop.host, overview.get("Btn_Back"), [showOverview] { showOverview(false); });

    ShopInitTime();
    // A countdown that was still running is resumed; otherwise a new one starts with the full 1800
    // seconds.
    if (daoJishiTime.IsRunning())
        daoJishiTime.Resume();
    else
        daoJishiTime.Start();
}

void UI_ShopOtherAdFree::OnEnter()
{
    ui_compoment.get("Root_AllBuff").setActive(false);
    isUpdateFree = !Global::CheckServerTime();
    EnterFreebies();
    UpdateTimeShow();
    // This order exposes video_bianQiang1 to video_bianQiang4 in turn, as kind 0 has the third.
    for (const size_t kind : {1, 2, 0, 3})
        List_ShopBuffItem[kind].Expose();
}

void UI_ShopOtherAdFree::ShowBuffs() const
{
    for (const ShopBuffItem& buff : List_ShopBuffItem)
        buff.UpdateShow();
}

// --- the freebies

void UI_ShopOtherAdFree::EnterFreebies() const
{
    for (const ShopFreeItem* freebie : List_ShopFreeItem)
        freebie->OnEnter(isUpdateFree);
}

void UI_ShopOtherAdFree::UpdateTimeShow() const
{
    const std::string left = Global::FormatIntToStringDate(daoJishiTime.Left());
    ui_compoment.get<Text>("Root_Free/Time").setText(localText("shop-restock", {left}));
}

void UI_ShopOtherAdFree::InitShopFree()
{
    PlayerDate::ChangeShopFreeItemVideoState(true);
    for (const ShopFreeItem* freebie : List_ShopFreeItem)
        freebie->InitShow();
    daoJishiTime.Start();
    // Told last, so that the shop sets its dots by the new stock.
    restocked();
}

void UI_ShopOtherAdFree::Second()
{
    if (!daoJishiTime.IsRunning())
        InitShopFree();
    // Restocking comes before this check, so a hidden page gets new goods too.
    if (!ui_compoment.isActive())
        return;
    UpdateTimeShow();
    // The stock goes by the time played, so nobody has to wait for the network any longer than this.
    if (!std::exchange(isUpdateFree, true))
        EnterFreebies();
}

/*
 * Runs the shop page: it builds the rows, switches between its two tabs, redraws what they offer
 * and sets the red dots. Both ways in end in ShowTab, which redraws the rows. ShowShopAnmin stands
 * the page up without exposing an offer, and ShowHideShopPanelByEvent does that a moment later;
 * ShowHideShopPanel animates the page and exposes at once. The free card and the buffs tab call
 * back here when their offers change, so that the dots can follow.
 */
#include "game/merge/shop/UI_CompositeShop.h"

#include "engine/gui/Image.h"
#include "engine/scene/Scheduler.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/merge/UIManager.h"
#include "game/merge/common/pageHelpers.h"
#include "game/ui/movements/AnimationControl.h"
#include "game/ui/showSprite.h"

// A visit counts once the shop has stood for so long.
static constexpr float seenAfter = 0.1f;

UI_CompositeShop::UI_CompositeShop(Object& hub, BoardHost& host)
    : UI_UIBase(hub.get("Root_shop")), Root_scale(ui_compoment.get("Root_scale")),
      list(Root_scale.get("Root_hero/List")), shop{host,
                                                   ShopHint(Root_scale.get("Txt_hintRoot/Substrate_Hint")),
                                                   ShopDots(hub)},
      freeCard(shop, [this] { FreeCardChanged(); }), otherShopItem(list.get("Shop_item (4)"), shop),
      spawnLevel(list.get("Shop_item (5)"), hub.get("Root_Bottom/Buttom/Btn_shop/Tutorial_Shop"), shop),
      tower(list.get("Shop_item (6)"), shop),
      buffs(Root_scale.get("Root_shop"), shop, [this] { UpdetOtherRed(); })
{
    // The list's first children are the rows of the kinds, in the order of the kinds.
    for (int kind = 0; kind < ArmyLevels::kinds; ++kind)
        shopItemList.emplace_back(list.child(size_t(kind)), kind, shop, freeCard);
    UIManager::Instance().UI_ShopOtherAdFree = &buffs;

    onTap(host, Root_scale.get("Btn_hero"), [this] { OnTabButton(Tab::Recruit); });
    onTap(host, Root_scale.get("Btn_shop"), [this] { OnTabButton(Tab::Buffs); });
    onTap(host, Root_scale.get("BackBg/Btn_back"), [this] { OnBack(); });
}

void UI_CompositeShop::HubEntered()
{
    UpdateCompositeShopInfo();
    UpdetOtherRed();
    spawnLevel.InitTutorial_Shop();
}

// --- coming and going

void UI_CompositeShop::ShowShopAnmin()
{
    // No animation here: the page is put in its place and the mask made clear directly.
    Root_scale.setPosition(vec3(0));
    ui_compoment.get<Image>("Img_mask").setAlpha(0);
    shop.dots.ShowHideShopTip(false);
    spawnLevel.ShopOpened();
    // ShowTab and not OnBtnChangeClick, which would also expose the recruit offers.
    ShowTab(Tab::Recruit);
}

void UI_CompositeShop::ShowHideShopPanelByEvent(HubTab from)
{
    const auto report = [this, from] {
        ExposeRecruits();
        SDKManager::ServiceEvent(from == HubTab::Merge ? "Button_1_Intensify_Shop" : "Button_1_Shop");
    };
    Scheduler::get().after(seenAfter, report, this);
}

void UI_CompositeShop::ShowHideShopPanel(bool isShow)
{
    AnimationControl::Instance()->P_ShowHidePanelRoot(isShow, Root_scale, ui_compoment.get<Image>("Img_mask"),
                                                      ui_compoment, PanelAnimType::Panel_UpInRightOut);
    // The way out ends here, so a page that slides away is not redrawn on its first tab.
    if (!isShow)
        return SDKManager::ServiceEvent("Button_1_Shop_Back");
    spawnLevel.ShopOpened();
    OnBtnChangeClick(Tab::Recruit);
}

void UI_CompositeShop::OnBack() const
{
    PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Shop_Back");
    shop.dots.ShowHideShopTip(false);
    shop.host.OpenChallengeTab();
}

// --- tabs

void UI_CompositeShop::OnTabButton(Tab tab)
{
    PlayBtnSound();
    SDKManager::ServiceEvent(tab == Tab::Recruit ? "Button_1_Shop_Recruit" : "Button_1_Shop_BuyPlay");
    // A tap on the open tab is still reported, but draws nothing and exposes nothing again.
    if (tab != current)
        OnBtnChangeClick(tab);
}

void UI_CompositeShop::OnBtnChangeClick(Tab tab)
{
    ShowTab(tab);
    tab == Tab::Buffs ? buffs.OnEnter() : ExposeRecruits();
}

void UI_CompositeShop::ShowTab(Tab tab)
{
    current = tab;
    const auto show = [this](const char* button, const char* page, bool isChosen) {
        showSprite(Root_scale.get<Image>(button), isChosen ? "an5" : "an6");
        Root_scale.get(page).setActive(isChosen);
    };
    show("Btn_hero", "Root_hero", tab == Tab::Recruit);
    show("Btn_shop", "Root_shop", tab == Tab::Buffs);

    UpdateCompositeShopInfo();
}

void UI_CompositeShop::ExposeRecruits() const
{
    // The free card's video is exposed only while a kind is on offer and the list is active.
    if (freeCard.Kind() && list.isActive())
        FreeCardOffer::video.Expose();
    otherShopItem.Expose();
}

// --- drawing

void UI_CompositeShop::UpdateCompositeShopInfo()
{
    // A hidden page is left stale; ShowTab calls this again when the page is opened.
    if (!ui_compoment.isActive())
        return;
    for (CompositeShopItem& row : shopItemList)
        row.ChangeShowCompositePrice();
    otherShopItem.ChangeShowInfo();
    spawnLevel.UpdateUpLevelInfo();
    tower.UpdateGuardTower();
    buffs.ShowBuffs();
}

void UI_CompositeShop::FollowPurse() const
{
    for (const CompositeShopItem& row : shopItemList)
        row.FollowPurse();
    spawnLevel.FollowPurse();
    tower.FollowPurse();
}

// --- red dots

void UI_CompositeShop::UpdetOtherRed() const
{
    // The state turns true when FreebieCard gives its card, so the dot burns until then. The
    // tickets do not count for it.
    const bool hasFreebie = !PlayerDate::mShopFreeItem0State;
    shop.dots.ShowHideShopOtherRed(hasFreebie);
    // The hub's dot answers for both tabs: any one of the three offers lights it.
    shop.dots.ShowHideShopTip(hasFreebie || otherShopItem.IsCanClickAD() || freeCard.Kind());
}

void UI_CompositeShop::FreeCardChanged()
{
    UpdateCompositeShopInfo();
    if (freeCard.Kind())
        shop.dots.ShowHideShopTip(true);
    else if (otherShopItem.IsCanClickAD() || PlayerDate::mShopFreeItem0State)
        shop.dots.ShowHideShopTip(false);
}

/*
 * Opens when coins are lacking and offers three ways on: the shop, a video for a multiple of a
 * base sum, or simply going back. The sums are worked out once on opening and stay fixed until the
 * answer, and the report follows the tab underneath. Going back over the board can also bring the
 * next parcel sooner.
 */
#include "game/hub/offers/coins/UI_NoEnoughCoins.h"

#include "game/app/host/SdkType.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/data/coins/UIStringCounter.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/offers/coins/DaysVideos.h"
#include "game/merge/UIManager.h"
#include "game/merge/parcel/ParcelClock.h"
#include "game/merge/shop/UI_CompositeShop.h"

UI_NoEnoughCoins::UI_NoEnoughCoins(GUI_CompoundPanel& hub)
    : CoinOffer(hub, "Root_NoEnoughCoins",
                {.main = "merge",
                 .sub = "lack_coin",
                 .type = "coin",
                 .name = "4",
                 .idKey = "lack_coin_Synchronised_time",
                 .num = [this] { return coinstrAna; }})
{
    OnButton("Btn_inShop", [this] { OnClickInShop(); });
    OnButton("Btn_adRecv", [this] { PlayVideo(); });
    OnButton("Btn_back", [this] { OnClickBack(); });
    SetVideo(
        SdkType::Compound_NoCoin, [this] { VideoSucceed(); }, &report);
}

void UI_NoEnoughCoins::ShowHideNoCoinPanel(bool isShow)
{
    if (!isShow)
        return Hide();
    if (IsOpen())
        return;
    ShowCoins();
    report.Expose();
    Show();
}

bool UI_NoEnoughCoins::IsOverShop() const
{
    return hub.Tabs().Current() == HubTab::Shop;
}

void UI_NoEnoughCoins::ShowCoins()
{
    report.main = IsOverShop() ? "shop" : "merge";
    // Serves as name and factor at once: a base of 100 becomes 400, or 200 after many videos.
    report.name = DaysVideos::AreMany() ? "2" : "4";
    const std::string base = CoinsFor(FormulaPurpose::NoEnoughCoin);
    coinstrAna = CoinUnit::GetStringMultiply(base, report.name);

    WriteGain("Root_coins/Txt_coins", base);
    WriteCoins("Btn_adRecv/Txt_cotent", coinstrAna);
    Write("Btn_adRecv/Txt_cotent/Img_mark/Txt_mark", std::string(report.name) + "X");
    Write("num", DaysVideos::Progress());
}

void UI_NoEnoughCoins::OnClickInShop()
{
    // The hub changes its tab at once, while the choice of the tab inside the shop waits in the
    // action handed to Hide.
    Hide([] { UIManager::Instance().ui_compositeShop->OnBtnChangeClick(UI_CompositeShop::Tab::Recruit); });
    hub.Tabs().ButtonSwitch(HubTab::Shop);
}

// Whoever wants no video gets a parcel to go on with.
void UI_NoEnoughCoins::OnClickBack()
{
    // Over the shop, or once the day's videos are many, going back leaves the parcel clock alone.
    if (!IsOverShop() && !DaysVideos::AreMany())
        ParcelClock::Instance().CutShort();
    ShowHideNoCoinPanel(false);
}

void UI_NoEnoughCoins::VideoSucceed()
{
    PlayerDate::CountAd();
    Analyze::Instance().anxinTishiNum += 1;
    // The factor reported is the one the sum was multiplied by on opening, even if CountAd has
    // just moved the day's count past the limit.
    PayForVideo(
        coinstrAna, "Btn_adRecv/Img_ad", [this] { ShowHideNoCoinPanel(false); }, report.name);
}

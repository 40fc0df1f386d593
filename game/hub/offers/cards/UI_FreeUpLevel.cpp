/*
 * Keeps a purchase in hand while the player chooses between a video and the price. Offer stores
 * it, fills in the pictures and opens the window, which pauses the board. Both answers spawn a
 * card from the held purchase and then close through the same method, which lets the board go on.
 * The two cards are worked out from the purchase whenever they are needed, so what is shown and
 * what is spawned agree.
 */
#include "game/hub/offers/cards/UI_FreeUpLevel.h"

#include <algorithm>

#include "engine/gui/Image.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SdkType.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/coins/CoinUnit.h"
#include "game/merge/CardLook.h"
#include "game/merge/NewCompositeManager.h"

// Who pays gets a card so many levels below the video's.
static constexpr int videoLead = 2;
static constexpr float backAfter = 1.1f;

UI_FreeUpLevel::UI_FreeUpLevel(GUI_CompoundPanel& hub)
    : OfferWindow(hub, "Root_AdFreeGet"), report{.main = "merge",
                                                 .sub = "intensify_free_update",
                                                 .type = "soilder_levelup",
                                                 .name = "升级",
                                                 .idKey = "intensify_free_update_Synchronised_time",
                                                 .num = [this] { return std::to_string(held.AddLevel); }}
{
    OnButton("Btn_upLevel", [this] { OnClickUPlevelBtn(); });
    OnButton("Btn_back", [this] { OnClickBackBtn(); });
    SetVideo(
        SdkType::Compound_Upgrade, [this] { VideoSucceed(); }, &report);
}

BoardCard UI_FreeUpLevel::FreeCard() const
{
    return {held.card.kind, held.targetLevel};
}

BoardCard UI_FreeUpLevel::PaidCard() const
{
    // The paid card is never worse than the one first asked for. With a card of level 4 and a
    // target of 7 it gets max(5, 4) = 5; with a target of 5 it gets max(3, 4) = 4.
    return {held.card.kind, std::max(held.targetLevel - videoLead, held.card.level)};
}

void UI_FreeUpLevel::Offer(const FreeUpgrade& purchase)
{
    if (IsOpen() || !IsOverBoard())
        return;
    // Must be set before the texts are filled in, since they read it. An offer that is already
    // open keeps its purchase, because of the check above.
    held = purchase;
    ChangeUpLevelInfo();
    ShowHideADFree(true);
}

void UI_FreeUpLevel::ChangeUpLevelInfo() const
{
    const auto showCard = [this](const std::string& path, const std::string& label, BoardCard card) {
        Object& frame = Root_scale.get(path);
        CardLook::ShowPicture(frame.get<Image>("Img_heart"), card);
        CardLook::ShowLevel(frame.get<Image>("Img_lv_bg"), frame.get<Text>("Img_lv_bg/" + label), card);
    };
    showCard("Img_origin", "Txt_origin", held.card);
    showCard("Img_target", "Txt_target", FreeCard());
    Write("Btn_back/Text", localText("upgrade-buy", {std::to_string(PaidCard().level)}));
    Write("Btn_back/Txt_price", shortCoins(held.price));
}

void UI_FreeUpLevel::ShowHideADFree(bool isShow)
{
    NewCompositeManager& board = NewCompositeManager::Instance();
    if (isShow) {
        board.Pause();
        SDKManager::ServiceEvent("Button_1_Intensify_FreeUpdate");
        report.Expose();
        PopInLate("Btn_back", backAfter);
        Show();
    } else if (IsOpen()) {
        // Only an open window has paused the board, so hiding it twice doesn't resume a board that
        // this window isn't holding.
        board.Resume();
        Hide();
    }
}

void UI_FreeUpLevel::OnClickUPlevelBtn() const
{
    // Room is checked before the video, because its reward has to put a card on the board.
    if (NewCompositeManager::Instance().JudgeRoom())
        PlayVideo();
}

void UI_FreeUpLevel::VideoSucceed()
{
    NewCompositeManager& board = NewCompositeManager::Instance();
    board.SpawnItem("", FreeCard());
    PlayerDate::CountAd();
    Analyze::Instance().UseQiangHua("1");
    ShowHideADFree(false);
}

void UI_FreeUpLevel::OnClickBackBtn()
{
    NewCompositeManager::Instance().SpawnItem(held.price, PaidCard());
    Analyze::Instance().UseQiangHua("0");
    ShowHideADFree(false);
}

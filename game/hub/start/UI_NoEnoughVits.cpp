#include "game/hub/start/UI_NoEnoughVits.h"

#include "engine/gui/Text.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/DailyCount.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const DailyCount watchedVideos("watchvideo", "saveday", "savemonth");
static const VideoOffer offer{.main = "main",
                              .sub = "vit_video",
                              .type = "energy",
                              .name = "体力",
                              .idKey = "vit_video_Synchronised_time",
                              .num = [] { return std::to_string(VitManager::adIncrease); }};

static void hint(const char* key)
{
    GUI_HintPanel::Open().ShowHint(LocalizationManager::Instance().GetValue(key), HintAnimType::eShowVit);
}

static int videosLeft()
{
    return VitManager::WatchAdNum + 1 - watchedVideos.Today();
}

UI_NoEnoughVits::UI_NoEnoughVits(GUI_CompoundPanel& hub) : OfferWindow(hub, "Root_NoEnoughVits")
{
    Root_scale.get<Text>("Text").setText("X" + std::to_string(VitManager::adIncrease));
    OnButton("Btn_adRecv", [this] { OnClickADRecv(); });
    OnButton("Btn_back", [this] { Hide(); });
    SetVideo(
        SdkType::video_tili, [this] { VitVideoSucceed(); }, &offer);
    for (const char* const button : {"viticonn/Full", "viticonn/Middle", "viticonn/Low", "Btn_Vit"})
        hub.OnButton(std::string("Root_Top/Top/Root_Vit/") + button, [this] { OnClickShowVitContents(); });
}

void UI_NoEnoughVits::OnClickShowVitContents()
{
    SDKManager::ServiceEvent("Button_1_Vit");
    Offer("stamina-offer", "stamina-used-up");
}

void UI_NoEnoughVits::ShowShortage()
{
    Offer("stamina-short", "stamina-none");
}

void UI_NoEnoughVits::Offer(const char* title, const char* usedUp)
{
    if (videosLeft() <= 0)
        return hint(usedUp);
    if (IsOpen())
        return;
    Root_scale.get<Text>("Txt_itle1").setKey(title);
    ShowNumberText();
    Show();
    if (VitManager::Instance().CurrentPlayerVit() < VitManager::MaxVit)
        offer.Expose();
}

void UI_NoEnoughVits::ShowNumberText()
{
    Root_scale.get<Text>("Number").setText(
        LocalizationManager::Instance().GetValue("stamina-left", {std::to_string(videosLeft())}));
}

void UI_NoEnoughVits::OnClickADRecv()
{
    if (videosLeft() <= 0)
        return hint("stamina-used-up");
    if (VitManager::Instance().CurrentPlayerVit() >= VitManager::MaxVit)
        return hint("stamina-full");
    PlayVideo();
}

// The stamina is the player's at once; the counter follows with the icons that fly to it.
void UI_NoEnoughVits::VitVideoSucceed()
{
    watchedVideos.Add();
    VitManager& stamina = VitManager::Instance();
    const int value = std::min(stamina.CurrentPlayerVit() + VitManager::adIncrease, VitManager::MaxVit);
    hub.Counters().FlyVit(Root_scale.get("Btn_adRecv").worldPosition(), value);
    stamina.SetCurrentVit(value);

    ShowNumberText();
    Scheduler::get().after(
        1, [this] { Hide(); }, this);
}

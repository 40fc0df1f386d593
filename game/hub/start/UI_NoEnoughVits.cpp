/*
 * Offers stamina for a video, both when a battle can't be paid for and when the player taps the
 * stamina counter. The window and its limits come from RefillOffer, which gets its texts and
 * settings here. This class supplies what is particular to stamina: when it is full, what is
 * reported, and how a finished video is paid.
 */
#include "game/hub/start/UI_NoEnoughVits.h"

#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"

static const VideoOffer offer{.main = "main",
                              .sub = "vit_video",
                              .type = "energy",
                              .name = "体力",
                              .idKey = "vit_video_Synchronised_time",
                              .num = [] { return std::to_string(VitManager::adIncrease); }};

UI_NoEnoughVits::UI_NoEnoughVits(GUI_CompoundPanel& hub)
    : RefillOffer(hub, "Root_NoEnoughVits",
                  {.watched = {"watchvideo", "saveday", "savemonth"},
                   .lastVideo = VitManager::WatchAdNum,
                   .shortTitle = "stamina-short",
                   .shortHint = "stamina-none",
                   .fullHint = "stamina-full",
                   .hideAfter = 1})
{
    Write("Text", "X" + std::to_string(VitManager::adIncrease));
    SetVideo(
        SdkType::video_tili, [this] { VitVideoSucceed(); }, &offer);
    for (const char* const button : {"viticonn/Full", "viticonn/Middle", "viticonn/Low", "Btn_Vit"})
        hub.OnButton(std::string("Root_Top/Top/Root_Vit/") + button, [this] { OnClickShowVitContents(); });
}

void UI_NoEnoughVits::OnClickShowVitContents()
{
    SDKManager::ServiceEvent("Button_1_Vit");
    ShowOffer();
}

bool UI_NoEnoughVits::IsFull() const
{
    return VitManager::Instance().CurrentPlayerVit() >= VitManager::MaxVit;
}

void UI_NoEnoughVits::Shown() const
{
    // With full stamina there is nothing to sell, so the window isn't reported as an offer.
    if (!IsFull())
        offer.Expose();
}

// The stamina is the player's at once; the counter follows with the icons that fly to it.
void UI_NoEnoughVits::VitVideoSucceed()
{
    CountVideo();
    VitManager& stamina = VitManager::Instance();
    // The reward stops at the maximum. If that were 30 and a video gave 5, a player with 28 would
    // end at 30 and not at 33.
    const int value = std::min(stamina.CurrentPlayerVit() + VitManager::adIncrease, VitManager::MaxVit);
    hub.Counters().FlyVit(ButtonPlace(), value);
    stamina.SetCurrentVit(value);
}

#include "game/hub/start/UI_NoEnoughVits.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/app/panels/UIManager.h"
#include "game/data/DailyCount.h"
#include "game/data/stamina/VitManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/movements/AnimationControl.h"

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

UI_NoEnoughVits::UI_NoEnoughVits(GUI_CompoundPanel& hub)
    : UI_UIBase(hub.resource->get("Root_NoEnoughVits")), hub(hub),
      Content(ui_compoment.get<Text>("Root_scale/Txt_itle1")),
      NumberText(ui_compoment.get<Text>("Root_scale/Number")),
      Btn_adVit(ui_compoment.get("Root_scale/Btn_adRecv"))
{
    ui_compoment.get<Text>("Root_scale/Text").setText("X" + std::to_string(VitManager::adIncrease));

    const auto attach = [&hub](const std::string& path, std::function<void()> action) {
        InputArea::AttachGUIOnClick(hub, path, [action = std::move(action)] {
            PlayBtnSound();
            action();
        });
    };
    attach("Root_NoEnoughVits/Root_scale/Btn_adRecv", [this] { OnClickADRecv(); });
    attach("Root_NoEnoughVits/Root_scale/Btn_back", [this] { ShowHideNoVitPanel(false); });
    for (const char* const button : {"viticonn/Full", "viticonn/Middle", "viticonn/Low", "Btn_Vit"})
        attach(std::string("Root_Top/Top/Root_Vit/") + button, [this] { OnClickShowVitContents(); });

    SDKManager::SetAdHandlers(SdkType::video_tili, offer.Handlers([] {
        UIManager::Instance().UI_NoEnoughVits->VitVideoSucceed();
    }));
}

void UI_NoEnoughVits::OnClickShowVitContents()
{
    if (!hub.IsCanOnClick())
        return;
    SDKManager::ServiceEvent("Button_1_Vit");
    Offer("stamina-offer", "stamina-used-up");
}

void UI_NoEnoughVits::ShowShortage()
{
    Offer("stamina-short", "stamina-none");
}

void UI_NoEnoughVits::Offer(const char* title, const char* usedUp)
{
    if (watchedVideos.Today() > VitManager::WatchAdNum)
        return hint(usedUp);
    if (PanelIsShow())
        return;
    Content.setText(LocalizationManager::Instance().GetValue(title));
    ShowHideNoVitPanel(true);
}

void UI_NoEnoughVits::ShowHideNoVitPanel(bool isShow)
{
    AnimationControl::Instance()->P_ShowHidePanelRoot(isShow, ui_compoment.get("Root_scale"),
                                                      ui_compoment.get<Image>("Img_mask"), ui_compoment,
                                                      PanelAnimType::Panel_CenterScale);
    if (!isShow)
        return;
    ShowNumberText();
    if (VitManager::Instance().CurrentPlayerVit() < VitManager::MaxVit)
        offer.Expose();
}

void UI_NoEnoughVits::ShowNumberText()
{
    const int left = VitManager::WatchAdNum - watchedVideos.Today() + 1;
    NumberText.setText(LocalizationManager::Instance().GetValue("stamina-left", {std::to_string(left)}));
}

void UI_NoEnoughVits::OnClickADRecv()
{
    if (VitManager::Instance().CurrentPlayerVit() >= VitManager::MaxVit)
        return hint("stamina-full");

    offer.Click();
    SDKManager::PlayAds(SdkType::video_tili);
}

// The stamina is the player's at once; the counter follows with the icons that fly to it.
void UI_NoEnoughVits::VitVideoSucceed()
{
    watchedVideos.Add();
    VitManager& stamina = VitManager::Instance();
    const int value = std::min(stamina.CurrentPlayerVit() + VitManager::adIncrease, VitManager::MaxVit);
    hub.Counters().FlyVit(Btn_adVit.worldPosition(), value);
    stamina.SetCurrentVit(value);

    ShowNumberText();
    Scheduler::get().after(
        1, [this] { ShowHideNoVitPanel(false); }, this);
}

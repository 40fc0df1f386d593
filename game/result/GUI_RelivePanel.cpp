#include "game/result/GUI_RelivePanel.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/app/panels/GreySetManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/DailyCount.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const ownName = "GUI_RelivePanel";
static const char* const wasOffered = "reliveOne";

static constexpr float mMaxReliveTime = 8;
static constexpr int FreeResurrection = 3;

static const DailyCount freeRelives("dailyFreeRelive", "saveAddDailyFreeReliveDay",
                                    "saveAddDailyFreeReliveMonth");
static const VideoOffer offer{.main = "stage",
                              .sub = "revive",
                              .type = "stage_booster",
                              .name = "复活",
                              .idKey = "revive_Synchronised_time"};

static std::string text(const char* key, int count)
{
    return LocalizationManager::Instance().GetValue(key, {std::to_string(count)});
}

bool GUI_RelivePanel::Open()
{
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    panels.OpenUI<GUI_RelivePanel>(ownName, false);
    panels.PushUp(ownName);
    return panels.CheckIsActive(ownName);
}

void GUI_RelivePanel::Init()
{
    InputArea::AttachGUIOnClick(*this, "Btn_Relive", [this] { OnClickReliveBtn(); });
    InputArea::AttachGUIOnClick(*this, "Btn_Cancel", [this] { OnClickBackBtn(); });
    SDKManager::SetAdHandlers(SdkType::Relive_VideoRelive, offer.Handlers([] {
        auto* const panel = ABUIManagerDepend::Instance().GetUI<GUI_RelivePanel>(ownName);
        // A reward that comes after the offer has ended has nothing to revive.
        if (panel->resource->isActiveSelf() && !panel->CheckIsLock())
            panel->Relive();
    }));
}

void GUI_RelivePanel::OnEnter(const Paras& paras)
{
    ModeLogicManager::Instance().PauseGame(ModeLogicManager::Pause::Relive);
    mCurReliveTime = mMaxReliveTime;
    resource->get("Btn_Cancel").setScale(0);
    ShowFace();
    ShowTime();
    UIBase::OnEnter(paras);
}

void GUI_RelivePanel::ShowFace()
{
    const int left = FreeResurrection - freeRelives.Today();
    const bool isFirst = !Settings::get().has(wasOffered);
    Settings::get().set(wasOffered, 1);
    face = isFirst                     ? Face::Gift
           : left > 0                  ? Face::Free
           : PlayerDate::isFirstRelive ? Face::Video
                                       : Face::Gift;

    const Object& button = resource->get("Btn_Relive");
    button.get("Txt_Relive").setActive(face == Face::Video);
    button.get("Image").setActive(face == Face::Video);
    button.get("Txt_Relive_One").setActive(face != Face::Video);
    button.get("Free").setActive(face != Face::Video);
    button.get<Text>("Free/Text").setText(text(face == Face::Gift ? "relive-gift" : "relive-left", left));
    if (face == Face::Video)
        offer.Expose();
}

// Its time stands still while the player waits for a video or is asked whether to leave the game.
void GUI_RelivePanel::Run(float SecTime)
{
    if (SDKManager::IsVideoPending() ||
        ModeLogicManager::Instance().isHeldBy(ModeLogicManager::Pause::ExitDialog))
        return;
    if (mCurReliveTime == mMaxReliveTime)
        tween::scale(resource->get("Btn_Cancel"), 1, 0.2f);
    mCurReliveTime -= SecTime;
    ShowTime();
    if (mCurReliveTime <= 0)
        OnClickBackBtn();
}

void GUI_RelivePanel::ShowTime()
{
    resource->get<Text>("BG/Countdown/Text")
        .setText(std::to_string(int(std::max(mCurReliveTime, 0.0f))) + "s");
    resource->get<Image>("BG/Countdown/Ring").setFill(mCurReliveTime / mMaxReliveTime);
}

void GUI_RelivePanel::OnClickReliveBtn()
{
    PlayBtnSound();
    if (!PlayerDate::isFirstRelive) {
        PlayerDate::ChangeFirstReliveBtn();
        return Relive();
    }
    if (face == Face::Video) {
        offer.Click();
        return SDKManager::PlayAds(SdkType::Relive_VideoRelive);
    }
    freeRelives.Add();
    GUI_HintPanel::Open().ShowHint(text("relives-left", FreeResurrection - freeRelives.Today()),
                                   HintAnimType::eShowVip);
    Relive();
}

void GUI_RelivePanel::Relive()
{
    PlayerDate::ChangeUIShowReliveCount();
    GreySetManager::Instance().SetIsGreyScreen(false);
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    panels.CloseUI(ownName, true);
    ModeLogicManager::Instance().ReliveGame();
    panels.GetUI<GUI_GamePanel>("GUI_GamePanel")->ReliveGame();
}

void GUI_RelivePanel::OnClickBackBtn()
{
    PlayBtnSound();
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    panels.CloseUI(ownName, true);
    panels.GetUI<GUI_GamePanel>("GUI_GamePanel")->EndGame(false);
}

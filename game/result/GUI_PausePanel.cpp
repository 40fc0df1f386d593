/*
 * Holds the battle under Pause::Player when the panel enters and offers three ways out: resume,
 * restart or leave. The click handlers close the panel and do their work in the callback of
 * CloseUI, except that an endless run is ended directly. The speed-up video is set up in Connect
 * and rewarded in the static VideoSucceed, which has to work with or without an open panel.
 */
#include "game/result/GUI_PausePanel.h"

#include "engine/anim/Animator.h"
#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "game/app/HubDoor.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SdkType.h"
#include "game/app/host/VideoOffer.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/PanelBlurEffect.h"
#include "game/data/PlayerDate.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/videos/Expedite.h"
#include "game/ui/InputArea.h"

static const char* const ownName = "GUI_PausePanel";

// The number is a function, so the count is read when it is asked for and not when this static is
// built.
static const VideoOffer rage{.main = "stage",
                             .sub = "speed_up",
                             .type = "stage_booster",
                             .name = "加速",
                             .idKey = "speed_up_Synchronised_time",
                             .num = [] { return std::to_string(int(Analyze::Instance().jiasu)); }};

using Pause = ModeLogicManager::Pause;

// Such a run can't begin anew, and who leaves it gets its result.
static bool isEndless()
{
    return GUI_GamePanel::Mode() == ModeType::endlessType;
}

void GUI_PausePanel::Connect()
{
    SDKManager::SetAdHandlers(SdkType::Pause_VideoBuff,
                              rage.Handlers(VideoSucceed, [] { Analyze::Instance().jiasu += 1; }));
}

void GUI_PausePanel::Open()
{
    ABUIManagerDepend& panels = ABUIManagerDepend::Instance();
    panels.OpenUI<GUI_PausePanel>(ownName, false);
    panels.PushUp(ownName);
}

void GUI_PausePanel::Init()
{
    InputArea::AttachGUIOnClick(*this, "BGMask", [this] { OnClickPlayBtn(); });
    InputArea::AttachGUIOnClick(*this, "BG/Btn_Play", [this] { OnClickPlayBtn(); });
    InputArea::AttachGUIOnClick(*this, "BG/Btn_Back", [this] { OnClickBackBtn(); });
    InputArea::AttachGUIOnClick(*this, "BG/Btn_Reset", [this] { OnClickResetBtn(); });
    InputArea::AttachGUIOnClick(*this, "BG/Btn_Video", [] {
        PlayBtnSound();
        rage.Click();
        SDKManager::PlayAds(SdkType::Pause_VideoBuff);
    });
}

void GUI_PausePanel::OnEnter(const Paras& paras)
{
    ModeLogicManager::Instance().PauseGame(Pause::Player);
    ChangeVideoState();
    resource->get<Button>("BG/Btn_Reset").setInteractable(!isEndless());
    UIBase::OnEnter(paras);
    PanelBlurEffect::RenderChange(resource->get<Image>("PauseBG"), GUI_GamePanel::Level().number);
}

// Call it again whenever the buff may have changed. With the buff on, the video button is disabled
// and still; without it, the button is live, and the call also reports the offer as seen, so
// needless calls would inflate that count.
void GUI_PausePanel::ChangeVideoState()
{
    const bool isBuff = ModeLogicManager::Instance().mCurMode()->isBuff();
    resource->get<Button>("BG/Btn_Video").setInteractable(!isBuff);
    resource->get<Animator>("BG/Btn_Video").play(isBuff ? "Still" : "Enter");
    if (!isBuff)
        rage.Expose();
}

void GUI_PausePanel::OnClickPlayBtn()
{
    PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Stop_Continue");
    ABUIManagerDepend::Instance().CloseUI(ownName, false, [] {
        ModeLogicManager::Instance().ResumeGame(Pause::Player);
        GUI_GamePanel::Get()->PauseBack();
    });
}

void GUI_PausePanel::OnClickBackBtn()
{
    PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Stop_Back");
    // An endless run counts as ended with success and returns here. Leave and the GivenUp outcome
    // below are for the other modes.
    if (isEndless()) {
        ABUIManagerDepend::Instance().CloseUI(ownName, true);
        return GUI_GamePanel::Get()->EndGame(true);
    }
    GUI_GamePanel::Leave();
    ABUIManagerDepend::Instance().CloseUI(
        ownName, false, [] { HubDoor::Instance().Return({.outcome = BattleOutcome::GivenUp}); });
}

void GUI_PausePanel::OnClickResetBtn()
{
    PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Stop_Restart");
    PlayerDate::EventValue_StartGame();
    ABUIManagerDepend::Instance().CloseUI(ownName, false, [] {
        GUI_GamePanel::Get()->ReSetGame();
        // The reset may fail halfway. The player is then taken to the hub just as if he had given
        // up, instead of being left in a battle that is only partly set up.
        if (log::guarded("battle", [] { ModeLogicManager::Instance().ResetGame(); }))
            return;
        GUI_GamePanel::Leave();
        HubDoor::Instance().Return({.outcome = BattleOutcome::GivenUp});
    });
}

void GUI_PausePanel::VideoSucceed()
{
    GUI_GamePanel::Get()->record.mIsPauseBuffEvent = true;
    Expedite::SucceedSpeedGame();

    // The reward above is granted first because it is due even when the panel is gone, hidden or
    // locked. Only the step back into the battle depends on the panel.
    auto* const panel = ABUIManagerDepend::Instance().GetUI<GUI_PausePanel>(ownName);
    if (!panel || !panel->resource->isActiveSelf() || panel->CheckIsLock())
        return;
    panel->ChangeVideoState();
    // Going through the button's handler resumes the battle by the usual way, and so its sound and
    // its service event occur here too.
    panel->OnClickPlayBtn();
}

/*
 * Keeps the pause button at scale zero for the first 3 seconds of a battle, then lets it spring
 * up. Scale and active flag are separate, so ShowStateImg can hide the object and bring it back
 * without touching the timer.
 */
#include "game/hud/controls/PauseButton.h"

#include "game/app/host/SDKManager.h"
#include "game/battle/camera/ShakeCamera.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

static constexpr float mMaxShowPauseTime = 3;

PauseButton::PauseButton(GUI_GamePanel& panel)
    : HudPart(panel), Img_Pause(panel.resource->get("Root_Top/Top/Btn_Pause"))
{
    InputArea::AttachGUIOnClick(panel, "Root_Top/Top/Btn_Pause", [this] { OnClickPauseBtn(); });
}

void PauseButton::ReSetGame()
{
    mCurShowPauseTime = 0;
    Img_Pause.setScale(0);
}

void PauseButton::Run(float SecTime)
{
    // In reward mode the timer stands still, and the scale stays at the zero ReSetGame gave it.
    if (mCurShowPauseTime >= mMaxShowPauseTime || GUI_GamePanel::Mode() == ModeType::rewardType)
        return;
    mCurShowPauseTime += SecTime;
    // Counting ends at 3 seconds, so the tween starts at most once per reset.
    if (mCurShowPauseTime >= mMaxShowPauseTime && !TutorialProgress::isFirstBattle())
        tween::scale(Img_Pause, 1, 0.2f).ease(Ease::OutBack);
}

void PauseButton::ShowStateImg(bool isShow)
{
    Img_Pause.setActive(isShow);
}

void PauseButton::OnClickPauseBtn()
{
    if (!panel.LiveBattle() || ShakeCamera::isshakeCamera())
        return;
    UIBase::PlayBtnSound();
    SDKManager::ServiceEvent("Button_1_Game_Stop");
    panel.Pause();
}

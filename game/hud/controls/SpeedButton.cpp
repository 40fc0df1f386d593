/*
 * Brings up a speed switch after 10 seconds of Run and keeps two states apart: whether the player
 * has it on, and whether it is on the screen. mCurSpeedUp joins both with the running game, so
 * hiding the button suspends the faster speed without forgetting the choice.
 */
#include "game/hud/controls/SpeedButton.h"

#include "engine/anim/GuiTweens.h"
#include "engine/assets/Bundle.h"
#include "engine/gui/Group.h"
#include "game/app/core/Utils.h"
#include "game/app/host/SDKManager.h"
#include "game/battle/ModeLogicManager.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"
#include "game/ui/showSprite.h"

static constexpr float mMaxShowSpeedTime = 10;

SpeedButton::SpeedButton(GUI_GamePanel& panel)
    : HudPart(panel), Btn_SpeedUp(panel.resource->get("CreateList/GameState/Btn_Speed"))
{
    InputArea::AttachGUIOnClick(panel, "CreateList/GameState/Btn_Speed", [this] { OnClickSpeedUpBtn(); });
}

void SpeedButton::ReSetGame()
{
    mCurShowSpeedTime = 0;
    isOn = false;
}

void SpeedButton::Run(float SecTime)
{
    if (mCurShowSpeedTime >= mMaxShowSpeedTime)
        return;
    mCurShowSpeedTime += SecTime;
    if (mCurShowSpeedTime >= mMaxShowSpeedTime)
        ShowStateImg(true);
}

void SpeedButton::ShowStateImg(bool isShow)
{
    // A request to show it before the 10 seconds are over still hides it. The flag is set before
    // Apply, so that mCurSpeedUp already answers for the new state there.
    isShown = isShow && mCurShowSpeedTime >= mMaxShowSpeedTime;
    Btn_SpeedUp.setActive(isShown);
    Apply();
    if (!isShown)
        return;
    Group& look = *Btn_SpeedUp.component<Group>();
    look.setAlpha(0);
    tween::alpha(look, 1, 0.5f);
}

bool SpeedButton::mCurSpeedUp() const
{
    return isOn && isShown && ModeLogicManager::Instance().isGaming();
}

void SpeedButton::OnClickSpeedUpBtn()
{
    if (!panel.LiveBattle())
        return;
    UIBase::PlayBtnSound();
    isOn = !isOn;
    panel.record.mCurClickSpeedUpCount += 1;
    SDKManager::ServiceEvent(isOn ? "SpeedUp" : "speedDown");
    Apply();
}

void SpeedButton::ShowSpeedDown()
{
    isOn = false;
    Apply();
}

void SpeedButton::Apply()
{
    showSprite(Btn_SpeedUp, isOn ? "speedup" : "speeddown");
    // Passes 1 whether the switch is on or off; the switch itself is read through mCurSpeedUp.
    Utils::SetTimeScale(1);
}

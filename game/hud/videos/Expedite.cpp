/*
 * Offers the rage for a video and shows how long it lasts. A click only asks SDKManager for the
 * video; the rage itself starts in SucceedSpeedGame, on the current battle. Run keeps the button
 * in step with the battle, but only ever hides it.
 */
#include "game/hud/videos/Expedite.h"

#include <cmath>

#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/app/host/SDKManager.h"
#include "game/app/host/SdkType.h"
#include "game/battle/ModeLogicBase.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/PlayerDate.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/ui/InputArea.h"

static const char* const path = "CreateList/GameState/Btn_Expedite";

Expedite::Expedite(GUI_GamePanel& panel) : HudPart(panel), Img_Expedite(panel.resource->get(path))
{
    InputArea::AttachGUIOnClick(panel, path, [this] { OnClickExpedite(); });
}

void Expedite::Run(float)
{
    if (!Img_Expedite.isActiveSelf())
        return;
    const ModeLogicBase& battle = *panel.LiveBattle();
    // After SucceedExpedite the button stays only as long as the rage does. Once hidden here it
    // stays hidden, as Run then returns at its first test.
    Img_Expedite.setActive(battle.level.number >= TutorialProgress::firstAfterLesson &&
                           (battle.isBuff() || !isEnablePauseBuff));
    Img_Expedite.get<Button>("").setInteractable(!battle.isBuff());
    Img_Expedite.get("Name").setActive(!battle.isBuff());
    Img_Expedite.get("Time").setActive(battle.isBuff());
    // Rounded up, so that 0.2 seconds left still read as 1 and not as 0.
    Img_Expedite.get<Text>("Time").setText(std::to_string(int(std::ceil(battle.BuffSecondsLeft()))));
}

void Expedite::ShowStateImg(bool isShow)
{
    if (!isShow)
        Img_Expedite.setActive(false);
}

void Expedite::SucceedSpeedGame()
{
    PlayerDate::CountAd();
    ModeLogicManager::Instance().mCurMode()->StartBuff();
}

void Expedite::SucceedExpedite()
{
    isEnablePauseBuff = true;
    SucceedSpeedGame();
}

void Expedite::OnClickExpedite()
{
    if (!panel.LiveBattle() || isEnablePauseBuff)
        return;
    UIBase::PlayBtnSound();
    SDKManager::PlayAds(SdkType::Pause_VideoBuff);
}

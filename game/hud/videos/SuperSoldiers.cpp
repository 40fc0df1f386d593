/*
 * Sells reinforcements for videos, with a limit for each battle. Run shows the button while the
 * speed button is shown and videos are left, a click opens the question in GUI_HintPanel, and
 * ADSSucceed schedules the troops. OnClickADTimes links these steps: it picks the size of the next
 * group, hides the button when the list is used up, and returns to zero in ReSetGame.
 */
#include "game/hud/videos/SuperSoldiers.h"

#include "game/app/panels/ABUIManagerDepend.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/battle/ModeLogicManager.h"
#include "game/data/TutorialProgress.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/hud/controls/SpeedButton.h"
#include "game/ui/InputArea.h"
#include "game/ui/hints/GUI_HintPanel.h"

static const char* const path = "CreateList/GameState/Btn_Ad";
// What each video of a battle brings.
static constexpr int soldiers[] = {3, 4};
// Follows the list above, so another entry there also allows another video.
static constexpr int AllTotalTimes = int(std::size(soldiers));

static constexpr vec3 guardPlace{0, 0, 20};
static constexpr float comeAfter = 0.1f;
static constexpr float glowSeconds = 0.6f;

SuperSoldiers::SuperSoldiers(GUI_GamePanel& panel, const SpeedButton& speed)
    : HudPart(panel), speed(speed), Btn_AD(panel.resource->get(path))
{
    InputArea::AttachGUIOnClick(panel, path, [this] { OnClickADBtn(); });
}

void SuperSoldiers::Run(float)
{
    Btn_AD.setActive(speed.IsShown() && GUI_GamePanel::Level().number >= TutorialProgress::firstAfterLesson &&
                     OnClickADTimes < AllTotalTimes);
}

// The question goes with the controls, or a video could be watched for a battle that is over.
void SuperSoldiers::ShowStateImg(bool)
{
    // Run may show the button again on its next tick, as it decides anew from the speed button.
    Btn_AD.setActive(false);
    CloseQuestion();
}

void SuperSoldiers::CloseQuestion() const
{
    if (auto* const hints = ABUIManagerDepend::Instance().GetUI<GUI_HintPanel>("GUI_HintPanel"))
        hints->HideShowBuffAdPushPanel();
}

void SuperSoldiers::OnClickADBtn()
{
    UIBase::PlayBtnSound();
    if (panel.LiveBattle())
        GUI_HintPanel::Open().ShowBuffAdPushPanel();
}

void SuperSoldiers::ADSSucceed()
{
    ModeLogicBase* const battle = ModeLogicManager::Instance().mCurMode();
    if (!battle || !battle->IsEnd || OnClickADTimes >= AllTotalTimes)
        return;
    // The size is taken and the video counted now, not when the troops come: the first video
    // brings 3, the second 4. Counting inside the callback would leave the old count standing for
    // the delay.
    battle->clock.After(comeAfter, [battle, count = soldiers[OnClickADTimes++]] {
        // Warriors, archers and mages are the first three kinds.
        for (int i = 0; i < count; ++i)
            battle->armyMaker.CreateOurBigArmy(ArmyType(Random::game().range(0, 3)), Entrance::InFormation);
    });
    spawnPrefab("eff_jinyinguaichuxian", guardPlace, glowSeconds);
    panel.ShowHint(GameHint::eSuperSolider);
}

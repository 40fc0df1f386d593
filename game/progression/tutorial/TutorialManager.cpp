/*
 * Ties the tutorial to the events of the game and moves it from step to step. Connect sets the
 * hooks: windows over the hub hide and restore the hints, the end of the first battle opens step
 * 5, a merge ends step 6, and entering the hub begins the step that is due. The handlers go by the
 * stored step in TutorialProgress, so they can fire at other times without harm to the lesson.
 */
#include "game/progression/tutorial/TutorialManager.h"

#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/ModeLogicManager.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/start/BattleStart.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/merge/BoardHooks.h"
#include "game/progression/tutorial/GUI_TutorialPanel.h"
#include "game/ui/dialogs/HubWindows.h"

void TutorialManager::Connect()
{
    HubWindows::HubTaken = [] { Instance().ShowTutorial(false); };
    HubWindows::HubFreed = [] { Instance().ShowTutorial(true); };

    GUI_GamePanel::FirstBattleEnded = [](bool isSucceed, int seconds) {
        GUI_TutorialPanel::Open().Step5(isSucceed, seconds);
    };
    GUI_CompoundPanel::Built.Add([](GUI_CompoundPanel& hub) {
        hub.Tabs().Switched.Add([](HubTab) { Instance().ShowTutorial(true); });
        BoardHooks::get().CardsMerged = [] {
            // Cards are merged long after the tutorial, too; only at this step does a merge end
            // the lesson.
            if (TutorialProgress::Step() == TutorialStep::Merge)
                GUI_TutorialPanel::Open().ExitStep6();
        };
    });
    GUI_CompoundPanel::Entered.Add([](GUI_CompoundPanel&) {
        if (IsOnHub())
            GUI_TutorialPanel::Open().BeginStep();
    });
}

void TutorialManager::StartGame()
{
    // At its first entry the hub didn't stand yet.
    ShowTutorial(true);
    if (TutorialProgress::Step() != TutorialStep::Intro)
        return;
    GUI_CompoundPanel::Get()->HideScale();
    ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
    CameraAnimatior::Instance()->IntiCameraPoint();
    BattleStart::StartGame();
    // If no battle has come about, the panel stays closed and the start isn't counted.
    if (!ModeLogicManager::Instance().isGaming())
        return;
    GUI_TutorialPanel::Open().BeginStep();
    SDKManager::ServiceEvent("StartTutorial");
}

void TutorialManager::ChangeTutorialStep(int step)
{
    TutorialProgress::Reach(step);
    // The event names the step just finished, not the one reached: reaching 3 sends "2".
    SDKManager::ServiceLevelEvent("TutorialStep", std::to_string(step - 1));
}

bool TutorialManager::IsOnHub()
{
    const int step = TutorialProgress::Step();
    return step == TutorialStep::Merge || step == TutorialStep::NextBattle;
}

void TutorialManager::ShowTutorial(bool isShow) const
{
    // Get rather than Open: hints are restored on a panel that is already there, and none is made
    // for it.
    GUI_TutorialPanel* const panel = IsOnHub() ? GUI_TutorialPanel::Get() : nullptr;
    if (panel)
        isShow ? panel->BeginStep() : panel->HideHubSteps();
}

void TutorialManager::Report(TutorialMark mark)
{
    Analyze::Instance().user_guid("step", std::to_string(int(mark)));
}

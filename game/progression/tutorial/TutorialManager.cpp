#include "game/progression/tutorial/TutorialManager.h"

#include "game/app/Hooks.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/ABUIManagerDepend.h"
#include "game/battle/camera/CameraAnimatior.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/start/BattleStart.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/merge/BoardHooks.h"
#include "game/progression/tutorial/GUI_TutorialPanel.h"

void TutorialManager::Connect()
{
    Hooks::Tutorial& hooks = Hooks::get().tutorial;
    hooks.Init = [](int step) { Instance().Init(step); };
    hooks.isTutorial = [] { return Instance().isTutorial; };
    hooks.mCurtTutorialStep = [] { return Instance().Step(); };
    hooks.ShowTutorial = [](bool isShow) { Instance().ShowTutorial(isShow); };

    GUI_GamePanel::FirstBattleEnded = [](bool isSucceed, int seconds) {
        GUI_TutorialPanel::Open().Step5(isSucceed, seconds);
    };
    GUI_CompoundPanel::Built.Add([](GUI_CompoundPanel& hub) {
        hub.Tabs().Switched.Add([](HubTab) { Instance().ShowTutorial(true); });
        BoardHooks::get().CardsMerged = [] {
            if (Instance().Step() == TutorialStep::Merge)
                GUI_TutorialPanel::Open().ExitStep6();
        };
    });
    GUI_CompoundPanel::Entered.Add([](GUI_CompoundPanel&) {
        if (Instance().IsOnHub())
            Instance().StartTutorial(Instance().Step());
    });
}

void TutorialManager::Init(int step)
{
    const bool isStored = step >= TutorialStep::Merge;
    const bool hasJumped = Settings::get().has("GameLevelKey") || (!isStored && PlayerDate::mPlayLevel > 1);
    isTutorial = !hasJumped && step <= mMaxStep;
    mCurtTutorialStep = !isTutorial ? TutorialStep::Done : isStored ? step : TutorialStep::Intro;
}

void TutorialManager::StartGame()
{
    // At its first entry the hub didn't stand yet.
    ShowTutorial(true);
    if (mCurtTutorialStep != TutorialStep::Intro)
        return;
    GUI_CompoundPanel::Get()->HideScale();
    ABUIManagerDepend::Instance().CloseUI("GUI_CompoundPanel", true);
    CameraAnimatior::Instance()->IntiCameraPoint();
    BattleStart::StartGame();
    StartTutorial(TutorialStep::Intro);
    SDKManager::ServiceEvent("StartTutorial");
}

void TutorialManager::StartTutorial(int step)
{
    mCurtTutorialStep = step;
    GUI_TutorialPanel::Open().ShowStep();
}

void TutorialManager::ChangeTutorialStep(int step)
{
    mCurtTutorialStep = step;
    if (step >= TutorialStep::Merge)
        PlayerDate::SaveTutorialStep(step);
    SDKManager::ServiceLevelEvent("TutorialStep", std::to_string(step - 1));
}

bool TutorialManager::IsOnHub() const
{
    return mCurtTutorialStep == TutorialStep::Merge || mCurtTutorialStep == TutorialStep::NextBattle;
}

void TutorialManager::ShowTutorial(bool isShow) const
{
    GUI_TutorialPanel* const panel = IsOnHub() ? GUI_TutorialPanel::Get() : nullptr;
    if (panel)
        isShow ? panel->ShowStep() : panel->HideHubSteps();
}

void TutorialManager::Report(TutorialMark mark)
{
    Analyze::Instance().user_guid("step", std::to_string(int(mark)));
}

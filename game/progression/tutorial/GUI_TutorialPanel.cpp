/*
 * Owns the lessons and passes control to the one that fits the stored tutorial step. BeginStep
 * starts or shows a lesson, Step5 turns from the battle to the victory page, and ExitStep6 moves
 * from merging to the next battle. Run drives the lessons each tick.
 */
#include "game/progression/tutorial/GUI_TutorialPanel.h"

#include <optional>

#include "game/app/panels/ABUIManagerDepend.h"
#include "game/data/TutorialProgress.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/start/SuperStart.h"
#include "game/hud/GUI_GamePanel.h"
#include "game/progression/tutorial/BattleLesson.h"
#include "game/progression/tutorial/MergeLesson.h"
#include "game/progression/tutorial/StartLesson.h"
#include "game/progression/tutorial/TutorialManager.h"
#include "game/progression/tutorial/TutorialMask.h"
#include "game/progression/tutorial/VictoryPage.h"
#include "game/ui/InputArea.h"
#include "game/ui/dialogs/HubWindows.h"

static const char* const ownName = "GUI_TutorialPanel";

// The order of the members matters: battle and merge are given a reference to mask, so it is built
// before them and destroyed after them.
struct GUI_TutorialPanel::Lessons
{
    Lessons(UIBase& panel, GUI_CompoundPanel& hub)
        : hub(hub), mask(panel.resource->get("BG")), victory(panel), merge(panel, hub, mask),
          start(panel, hub)
    {
    }

    GUI_CompoundPanel& hub;
    TutorialMask mask;
    // Only in the run that has the first battle.
    std::optional<BattleLesson> battle;
    VictoryPage victory;
    MergeLesson merge;
    StartLesson start;
};

// Both are defined here because unique_ptr needs the complete Lessons to delete it, and the header
// only declares that type.
GUI_TutorialPanel::GUI_TutorialPanel() = default;
GUI_TutorialPanel::~GUI_TutorialPanel() = default;

GUI_TutorialPanel& GUI_TutorialPanel::Open()
{
    if (auto* const panel = ABUIManagerDepend::Instance().OpenUI<GUI_TutorialPanel>(ownName, true))
        return *panel;
    throw std::runtime_error("the tutorial can't be opened");
}

GUI_TutorialPanel* GUI_TutorialPanel::Get()
{
    return ABUIManagerDepend::Instance().GetUI<GUI_TutorialPanel>(ownName);
}

void GUI_TutorialPanel::Init()
{
    // The hub's panel must exist by now, since its pointer is dereferenced unchecked.
    lessons = std::make_unique<Lessons>(*this, *GUI_CompoundPanel::Get());
    InputArea::AttachGUIOnClick(*this, "BG", [this] { OnClickBg_Mask(); });
}

// The hub is in front, and has neither a window nor a pointing hand of its own.
static bool hasRoomForHints(const GUI_CompoundPanel& hub)
{
    const bool isPointing = hub.Tabs().Current() == HubTab::Challenge && SuperStart::IsFree();
    return hub.IsOpen() && !HubWindows::Instance().IsAnyOpen() && !isPointing;
}

// Intro builds a new BattleLesson and needs the battle screen to exist. The two hub steps do
// nothing without room, so a later call has to show them.
void GUI_TutorialPanel::BeginStep()
{
    const int step = TutorialProgress::Step();
    if (step == TutorialStep::Intro)
        lessons->battle.emplace(*this, *GUI_GamePanel::Get(), lessons->mask).Step1();
    else if (step == TutorialStep::Merge && hasRoomForHints(lessons->hub))
        lessons->merge.Step6();
    else if (step == TutorialStep::NextBattle && hasRoomForHints(lessons->hub))
        lessons->start.Step7();
}

void GUI_TutorialPanel::HideHubSteps()
{
    lessons->merge.HideStep6();
    lessons->start.HideStep7();
}

void GUI_TutorialPanel::Step5(bool isSucceed, int seconds)
{
    // End comes first, to take the lesson's groups and mask off the screen before the victory page
    // uses it. The lesson object itself stays, and Run goes on calling it.
    if (lessons->battle)
        lessons->battle->End();
    lessons->victory.Step5(BattleResult::Of(isSucceed, seconds));
}

void GUI_TutorialPanel::ExitStep6()
{
    // The step must change before BeginStep, which reads it to choose the lesson; otherwise the
    // merge hint would come back.
    TutorialManager::Instance().ChangeTutorialStep(TutorialStep::NextBattle);
    TutorialManager::Report(TutorialMark::CardsMerged);
    HideHubSteps();
    BeginStep();
}

void GUI_TutorialPanel::OnClickBg_Mask()
{
    // Merge is asked first because the battle lesson still exists later in the same run. Outside
    // the intro, SkipIntro ignores the click.
    if (TutorialProgress::Step() == TutorialStep::Merge)
        lessons->merge.CloseGreeting();
    else if (lessons->battle)
        lessons->battle->SkipIntro();
}

void GUI_TutorialPanel::Run(float SecTime)
{
    if (lessons->battle)
        lessons->battle->UpdateReminder();
    lessons->victory.Run(SecTime);
    lessons->merge.Run(SecTime);
    lessons->start.Run(SecTime);
}

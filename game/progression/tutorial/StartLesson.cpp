/*
 * Points the player of step 7 first to the challenge tab and then to the start button, with one
 * spotlight for each. Step7 switches the group on; from then on Run keeps the wait, the last seen
 * tab and the patience up to date before CheckStep7Show reads them. The tap on start ends the
 * tutorial and begins the battle.
 */
#include "game/progression/tutorial/StartLesson.h"

#include "game/app/ModeChoice.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/hub/start/BattleStart.h"
#include "game/progression/tutorial/TutorialManager.h"

static constexpr float beginsAfter = 0.5f;
static constexpr float tabSettlesIn = 0.21f;

StartLesson::StartLesson(UIBase& panel, GUI_CompoundPanel& hub)
    : hub(hub), group(panel.resource->get("Root_Bottom/Step7")),
      challenge(panel, "Root_Bottom/Step7/Btn_StartPanel",
                hub.resource->get("Root_Bottom/Buttom/Btn_tiaozhan"), [this] { OnClickCStartPanelBtn(); }),
      start(panel, "Root_Bottom/Step7/Btn_StartGame", hub.resource->get("Root_Bottom/Buttom/Btn_startGame"),
            [this] { OnClickStep7Btn(); })
{
}

void StartLesson::Step7()
{
    if (group.isActiveSelf())
        return;
    group.setActive(true);
    wait = beginsAfter + tabSettlesIn;
    patience.Reset();
    // The wait has just been set to 0.71 seconds, so this turns both spotlights off until Run has
    // counted it down.
    CheckStep7Show();
}

void StartLesson::HideStep7()
{
    group.setActive(false);
}

void StartLesson::Run(float SecTime)
{
    if (!group.isActiveSelf())
        return;
    wait -= SecTime;
    // max never shortens a wait: 0.6 seconds left stay 0.6, while one long run out goes back up to
    // 0.21.
    if (std::exchange(tab, hub.Tabs().Current()) != hub.Tabs().Current())
        wait = std::max(wait, tabSettlesIn);
    patience.Run(SecTime, group);
    CheckStep7Show();
}

void StartLesson::CheckStep7Show() const
{
    const bool isDue = wait <= 0 && !hub.CheckIsLock() && hub.IsCanOnClick() &&
                       ModeChoice::CurModeType != ModeType::endlessType;
    challenge.Show(isDue && tab != HubTab::Challenge ? patience.Look() : Spotlight::Look::Off);
    start.Show(isDue && tab == HubTab::Challenge ? patience.Look() : Spotlight::Look::Off);
}

void StartLesson::OnClickCStartPanelBtn() const
{
    UIBase::PlayBtnSound();
    hub.Tabs().ButtonSwitch(HubTab::Challenge);
    TutorialManager::Report(TutorialMark::ChallengeOpened);
}

void StartLesson::OnClickStep7Btn()
{
    TutorialManager::Report(TutorialMark::BattleStarted);
    TutorialManager::Instance().ChangeTutorialStep(TutorialStep::Done);
    // ShowTutorial acts only at the steps Merge and NextBattle, so the lesson has to hide itself
    // here.
    HideStep7();
    UIBase::PlayBtnSound();
    hub.Start().OnClickStartBtn();
}

/*
 * Picks one hint per tick for the merge step of the tutorial and shows it over the hub's own
 * controls. Step6 turns the group on, and Run goes by the group's active state: it counts the wait
 * down, feeds patience, lets Step6CheckItem choose from the state of the hub and hands the choice
 * to Show. Taps on the overlays are passed on to the hub. The first tap on the guide also starts a
 * one-time greeting, which holds the hints back while it is shown.
 */
#include "game/progression/tutorial/MergeLesson.h"

#include "game/app/core/CoroutineHelper.h"
#include "game/app/host/SDKManager.h"
#include "game/data/troops/CardStats.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/merge/MergePages.h"
#include "game/progression/tutorial/TutorialManager.h"
#include "game/progression/tutorial/TutorialMask.h"
#include "game/ui/InputArea.h"

static constexpr float hintAfter = 0.3f;
static constexpr float greetsAfter = 0.3f;
static constexpr float greetingFadesIn = 0.2f;

MergeLesson::MergeLesson(UIBase& panel, GUI_CompoundPanel& hub, TutorialMask& mask)
    : hub(hub), mask(mask), group(panel.resource->get("Root_Bottom/Step6")),
      guide(panel, "Root_Bottom/Step6/Btn_guide", hub.resource->get("Root_Bottom/Buttom/Btn_guide"),
            [this] { OnClickStep6GuideBtn(); }),
      spawn(panel, "Root_Bottom/Step6/Btn_spawn", hub.resource->get("CompositeBG/Btn_spawn"),
            [this] { OnClickStep6Spawn(); }),
      hand(group.get("TutorialTipsDrag"), hub.resource->get("CompositeBG/CompositeBoard")),
      greeting(panel.resource->get("Step6LogoAnim"), greetingFadesIn, greetingFadesIn)
{
    InputArea::AttachGUIOnDown(spawn.overlay, [] { SDKManager::ImpactFeedBack(0); });
}

void MergeLesson::Step6()
{
    // Callers may repeat this: a lesson already under way keeps its wait and its patience.
    if (group.isActiveSelf())
        return;
    group.setActive(true);
    wait = hintAfter;
    patience.Reset();
}

void MergeLesson::HideStep6()
{
    Show(Hint::None);
    group.setActive(false);
    CloseGreeting();
}

void MergeLesson::Run(float SecTime)
{
    if (!group.isActiveSelf())
        return;
    wait -= SecTime;
    patience.Run(SecTime, group);
    Show(Step6CheckItem());
}

MergeLesson::Hint MergeLesson::Step6CheckItem() const
{
    if (wait > 0 || greeting.IsShown() || hub.CheckIsLock() || !hub.IsCanOnClick())
        return Hint::None;
    if (hub.Tabs().Current() != HubTab::Merge)
        return Hint::Guide;
    // A pair comes before buying, so a player with coins to spare is still told to merge first.
    // With neither a pair nor the coins there is nothing to point at.
    if (NewCompositeManager::FirstPair())
        return Hint::Drag;
    return NewCompositeManager::IsEnoughCoins(CardStats::GetSpawnCoins()) ? Hint::Spawn : Hint::None;
}

void MergeLesson::Show(Hint hint)
{
    guide.Show(hint == Hint::Guide ? patience.Look() : Spotlight::Look::Off);
    spawn.Show(hint == Hint::Spawn ? patience.Look() : Spotlight::Look::Off);
    group.get("DragSpeech").setActive(hint == Hint::Drag);
    // The glove leaves the cards to the player's own finger.
    const bool isDragged = hint == Hint::Drag && !hub.Board().IsCardHeld();
    hand.Show(isDragged ? NewCompositeManager::FirstPair() : std::nullopt);
}

void MergeLesson::OnClickStep6GuideBtn()
{
    TutorialManager::Report(TutorialMark::BoardOpened);
    UIBase::PlayBtnSound();
    hub.Tabs().ButtonSwitch(HubTab::Merge);
    if (wasGreeted != 0)
        return;

    wasGreeted = 1;
    // 0.3 + 0.2 = 0.5 seconds: no hint slips in during the delay, while the greeting isn't shown
    // yet, or during its fade-in.
    wait = greetsAfter + greetingFadesIn;
    const auto greet = [this] {
        TutorialManager::Report(TutorialMark::Greeted);
        greeting.Show();
        mask.CatchTaps();
    };
    CoroutineHelper::DelayRunByTime(greetsAfter, greet, this);
}

void MergeLesson::CloseGreeting()
{
    // Without this, a greeting still in its delay would turn up after the lesson is hidden, with
    // the mask over the hub.
    CoroutineHelper::Stop(*this);
    mask.Hide();
    greeting.Hide();
    patience.Reset();
}

void MergeLesson::OnClickStep6Spawn() const
{
    TutorialManager::Report(TutorialMark::CardBought);
    hub.Board().OnClickBtn_spawn();
}

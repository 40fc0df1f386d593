/*
 * Shows a pointer to the endless mode once in the life of a save, after a delay its caller
 * chooses. It goes after five seconds, or sooner when the tab changes or a window opens.
 */
#include "game/hub/endless/EndlessHint.h"

#include "game/app/saving/StoredInt.h"
#include "game/data/PlayerDate.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubTabs.h"
#include "game/ui/dialogs/HubWindows.h"

static StoredInt wasShown{"oneTutorialEndless", {.most = 1}};
static constexpr float shownSeconds = 5;

EndlessHint::EndlessHint(GUI_CompoundPanel& hub, HubTabs& tabs)
    : tutorial_endless(hub.resource->get("Tutorial_endless"))
{
    tabs.Switched.Add([this](HubTab) { Hide(); }, this);
    HubWindows::Instance().Changed.Add(
        [this] {
            if (HubWindows::Instance().IsAnyOpen())
                Hide();
        },
        this);
}

void EndlessHint::ShowAfter(float seconds)
{
    Scheduler::get().after(
        seconds, [this] { Tutorial_endless(); }, this);
}

void EndlessHint::Tutorial_endless()
{
    // The level must match exactly: with a limit of 10, the hint appears at level 11 and at no
    // other.
    if (wasShown || PlayerDate::mPlayLevel - 1 != PlayerDate::EndlessLimitLevelMin)
        return;
    // Stored as soon as it appears, so hiding it early doesn't bring it back.
    wasShown = 1;
    tutorial_endless.setActive(true);
    Scheduler::get().after(
        shownSeconds, [this] { Hide(); }, this);
}

void EndlessHint::Hide() const
{
    tutorial_endless.setActive(false);
}

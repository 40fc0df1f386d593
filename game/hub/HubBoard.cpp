/*
 * Answers the merge pages' questions about the hub and hands their coin and ticket effects on to
 * the hub's counters. The constructor also passes two events to the pages: a switched tab and a
 * change among the hub's open windows.
 */
#include "game/hub/HubBoard.h"

#include "game/app/host/SDKManager.h"
#include "game/hub/GUI_CompoundPanel.h"
#include "game/hub/HubCounters.h"
#include "game/hub/HubTabs.h"
#include "game/ui/dialogs/HubWindows.h"

HubBoard::HubBoard(GUI_CompoundPanel& hub, HubTabs& tabs) : hub(hub), pages(*hub.resource, *this)
{
    tabs.Switched.Add([this](HubTab tab) { pages.TabOpened(tab); }, &pages);
    HubWindows::Instance().Changed.Add([this] { pages.WindowsChanged(); }, &pages);
}

bool HubBoard::IsOpen() const
{
    return hub.IsOpen();
}

bool HubBoard::IsIdle() const
{
    // Asks for more than IsCanOnClick, which alone gates the menu: no video may be pending either.
    return hub.IsCanOnClick() && !SDKManager::IsVideoPending();
}

bool HubBoard::IsLocked() const
{
    return hub.CheckIsLock();
}

void HubBoard::OpenChallengeTab()
{
    hub.Tabs().ButtonSwitch(HubTab::Challenge);
}

void HubBoard::PopCoins()
{
    hub.Counters().PopCoins();
}

void HubBoard::FlyCoinsAnim(const std::string& coins, vec3 from)
{
    hub.Counters().FlyCoinsAnim(coins, from);
}

void HubBoard::PlayCoinFly(const std::string& coins, vec3 from)
{
    hub.Counters().PlayCoinFly(coins, from);
}

void HubBoard::FlyTickets(vec3 from)
{
    hub.Counters().FlyTickets(from);
}

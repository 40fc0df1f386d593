/*
 * Joins the merge pages to the hub by being their host and owning them.
 */
#pragma once

#include "game/merge/BoardHost.h"
#include "game/merge/MergePages.h"

class GUI_CompoundPanel;
class HubTabs;

// The hub as the merge board and the shop see it.
class HubBoard final : private BoardHost
{
public:
    HubBoard(GUI_CompoundPanel& hub, HubTabs& tabs);

    MergePages& Pages() { return pages; }

private:
    bool IsOpen() const override;
    bool IsIdle() const override;
    bool IsLocked() const override;
    void OpenChallengeTab() override;
    void PopCoins() override;
    void FlyCoinsAnim(const std::string& coins, engine::vec3 from) override;
    void PlayCoinFly(const std::string& coins, engine::vec3 from) override;
    void FlyTickets(engine::vec3 from) override;

    GUI_CompoundPanel& hub;
    // Declared after hub because members are built in this order: the pages receive this object as
    // their host while it is still being built.
    MergePages pages;
};

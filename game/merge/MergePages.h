#pragma once

#include <memory>

#include "game/app/HubDoor.h"
#include "game/merge/BoardView.h"

class BoardHost;

namespace engine {
class Object;
}

// The hub's two pages of cards, the board and the shop, with all that goes on behind them.
class MergePages final : public BoardView
{
public:
    MergePages(engine::Object& hub, BoardHost& host);
    ~MergePages();

    // --- what the hub tells
    void HubEntered();
    void TabOpened(HubTab tab);
    void WindowsChanged();
    void Run(float seconds);

    // What the buy button does.
    void OnClickBtn_spawn();
    bool IsCardHeld() const;
    // A dragged card goes back to its slot.
    void SelectItemReback();
    // The parcel's button, until the next change of tab or window.
    void HideExpress();
    // Brings it back if it is due, but not over the board.
    void ShowHideExpress();

private:
    struct Parts;

    void CardSpawned(const Arrival& arrival) override;
    void CardsMerged(int origin, const Arrival& arrival, Merger merger) override;
    void BoardIsFull() override;
    void CoinsSpent() override;
    void OffersChanged() override;
    void Resumed() override;

    void Connect();
    void BoardOpened();
    void RefreshBoard();
    void JudgeAutoCompositeAgain();

    BoardHost& host;
    const std::unique_ptr<Parts> parts;
    HubTab tab = HubTab::Challenge;
};

#pragma once

#include <string>

#include "engine/core/Handle.h"
#include "game/data/troops/BoardCards.h"
#include "game/merge/cards/NewCompositeItem.h"

class BoardHost;
class UI_ItemShow;
class UI_ShrinkPanel;

// The coins that the board's cards and the armies earn, each in its own beat. What they earn during a battle
// is set aside for the hub's next opening.
class CardIncome : public engine::Tracked
{
public:
    CardIncome(BoardHost& host, const UI_ShrinkPanel& frame, const BoardSlots& slots, UI_ItemShow& armies);

    // Five times as much from now on, or no longer.
    void SetDoubleCoins(bool isOn);
    // Keeps the frame's figure true, whatever happens on the board.
    void FollowBoard();

private:
    void PayCard(int slot);
    void PayArmy(int kind) const;
    void Credit(const std::string& coins) const;
    void Report();

    BoardHost& host;
    const UI_ShrinkPanel& frame;
    const BoardSlots& slots;
    UI_ItemShow& armies;
    bool isDoubleCoins = false;
    // What the frame's figure was reckoned from.
    decltype(BoardCards::cards) shownCards{};
    bool isShownDouble = false;
    // What the board's cards have earned since the analytics were last told.
    std::string coinSting = "0";
};

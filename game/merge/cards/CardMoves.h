#pragma once

#include <functional>

#include "game/merge/BoardView.h"
#include "game/merge/cards/NewCompositeItem.h"

class BoardHost;
class UI_ItemShow;

// Shows cards that appear, merge and fly to their army, and releases each slot when its card is at rest.
class CardMoves
{
public:
    using Action = std::function<void()>;

    CardMoves(const BoardHost& host, BoardSlots& slots, UI_ItemShow& armies);

    // The call comes when the card has grown, or has stopped pulsing.
    void Spawn(const Arrival& arrival, Action placed);
    void Merge(int origin, const Arrival& arrival, Merger merger, Action settled);
    // The player lays a card down there.
    void Place(int slot) const;
    // A card that lies elsewhere slides into its slot.
    void SlideHome(int slot) const;

    // A card that was held, or made room, is at rest again.
    Action cardReturned;

private:
    void Announce(const Arrival& arrival) const;
    void FlyToShowItemByType(const Arrival& arrival);
    void ReachArmy(const Arrival& arrival);
    void ShowRaise(const Arrival& arrival) const;
    void Play(const char* sound) const;
    NewCompositeItem& At(int slot) const { return slots[size_t(slot)]; }

    const BoardHost& host;
    BoardSlots& slots;
    UI_ItemShow& armies;
};

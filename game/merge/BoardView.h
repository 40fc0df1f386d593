#pragma once

#include "engine/core/Handle.h"
#include "game/data/troops/BoardCard.h"

// A card that has come into a slot, bought or merged, and all that followed from it.
struct Arrival
{
    enum class Fate
    {
        Stays,
        // It raised its army by one level and is gone.
        Feeds,
        // It became its army's level, and the former one lies in its slot.
        Swaps,
    };

    int slot = 0;
    BoardCard card;
    Fate fate = Fate::Stays;
    // Its army is better for it, and even at a level that is rewarded.
    bool hasRaisedArmy = false;
    bool isMilestone = false;
};

enum class Merger
{
    Player,
    Automatic,
};

// Shows what the board's rules have done. All of it is stored by then; the slots that it concerns are busy
// until the view releases them.
class BoardView : public engine::Tracked
{
public:
    virtual void CardSpawned(const Arrival& arrival) = 0;
    virtual void CardsMerged(int origin, const Arrival& arrival, Merger merger) = 0;
    // A card found no slot.
    virtual void BoardIsFull() = 0;
    virtual void CoinsSpent() = 0;
    // A price or a level of the buy button or the shop is another one.
    virtual void OffersChanged() = 0;
    // Automatic work may go on.
    virtual void Resumed() = 0;

protected:
    ~BoardView() = default;
};

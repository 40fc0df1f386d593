#pragma once

#include <optional>
#include <utility>

#include "game/merge/cards/NewCompositeItem.h"

// Frames two cards that can merge, once the player has looked at the board for a while.
class PairHint
{
public:
    explicit PairHint(const BoardSlots& slots) : slots(slots) {}

    void OnUpdateCheckOpenComposite(float seconds);
    // The wait begins anew.
    void Clear();

private:
    void ChangeShowItemState(bool isShow) const;

    const BoardSlots& slots;
    std::optional<std::pair<int, int>> pair;
    float waited = 0;
};

#pragma once

#include <vector>

#include "engine/anim/Tween.h"
#include "game/data/troops/BoardCard.h"
#include "game/merge/common/IncomeLabel.h"

// A slot of the board and the card that is seen in it. While cards move, that may not be the stored one.
class NewCompositeItem
{
public:
    explicit NewCompositeItem(engine::Object& slot);

    // Shows the card at rest in its slot.
    void Init(BoardCard card);

    // The card's object, which moves; the slot's stays.
    engine::Object& Item() const { return item; }
    engine::Object& Slot() const { return slot; }

    // The card grows under the finger, and shrinks back.
    void Lift();
    void Lower();
    void Highlight(bool isOn) const;
    bool IsHighlighted() const;
    void Sparkle() const;

    const IncomeLabel income;

private:
    engine::Object& slot;
    engine::Object& item;
    engine::Object& Img_bg;
    engine::TweenHandle lifting;
};

// Row by row. Slots change their order among their siblings, so they are looked up only once.
using BoardSlots = std::vector<NewCompositeItem>;
BoardSlots bindSlots(const engine::Object& board);

#pragma once

#include <functional>
#include <optional>

#include "engine/core/Math.h"
#include "game/merge/cards/NewCompositeItem.h"

class CardMoves;
class SlideJudgeRecycle;
class UI_ShrinkPanel;

// The player's finger on the slots: it picks a card up, carries it and lets it go.
class SliderJudgeItem
{
public:
    SliderJudgeItem(const UI_ShrinkPanel& frame, BoardSlots& slots, const CardMoves& moves,
                    const SlideJudgeRecycle& bin);

    bool isPointDown() const { return held.has_value(); }
    // The held card goes back, if there is one.
    void SelectItemReback();
    // Every tick, as cards that merge by themselves or are pointed out come to the front too.
    void KeepCardOnTop() const;

    std::function<void()> cardPickedUp;

private:
    void Listen(int slot);
    void PickUp(int slot);
    void Carry(engine::vec2 point) const;
    int LetGo();
    void Drop(int slot) const;
    void Exchange(int origin, int target) const;
    std::optional<int> GetCompositeItemByOverlaps(int slot) const;
    void ChangeLineShow(BoardCard card) const;
    NewCompositeItem& At(int slot) const { return slots[size_t(slot)]; }

    const UI_ShrinkPanel& frame;
    BoardSlots& slots;
    const CardMoves& moves;
    const SlideJudgeRecycle& bin;
    std::optional<int> held;
    std::optional<int> hovered;
};

/*
 * Turns pointer events on the slots into moves of a single held card. Down picks it up, drag
 * carries it, and up releases the slot and then sells, merges, exchanges or returns the card. The
 * value in held marks a drag in progress, while hovered follows the finger whether or not a card
 * is held. Changes to the stored cards go through the manager, and CardMoves shows most of the
 * movement.
 */
#include "game/merge/cards/SliderJudgeItem.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/touch/PointerRelay.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/Utils.h"
#include "game/merge/NewCompositeManager.h"
#include "game/merge/cards/CardMoves.h"
#include "game/merge/cards/SlideJudgeRecycle.h"
#include "game/merge/frame/UI_ShrinkPanel.h"

using Board = NewCompositeManager;

SliderJudgeItem::SliderJudgeItem(const UI_ShrinkPanel& frame, BoardSlots& slots, const CardMoves& moves,
                                 const SlideJudgeRecycle& bin)
    : frame(frame), slots(slots), moves(moves), bin(bin)
{
    for (int slot = 0; slot < Board::MAX_GRID_COUNT; ++slot)
        Listen(slot);
}

void SliderJudgeItem::Listen(int slot)
{
    PointerRelay& relay = PointerRelay::of(At(slot).Slot());
    relay.set(PointerEvent::Enter, [this, slot](const PointerEvent&) { hovered = slot; });
    relay.set(PointerEvent::Exit, [this](const PointerEvent&) { hovered.reset(); });
    relay.set(PointerEvent::Down, [this, slot](const PointerEvent&) { PickUp(slot); });
    relay.set(PointerEvent::Drag, [this](const PointerEvent& event) { Carry(event.point); });
    relay.set(PointerEvent::Up, [this](const PointerEvent&) {
        // Nothing may be held by now, as SelectItemReback can send the card home while the finger
        // is still down.
        if (held)
            Drop(LetGo());
    });
}

// --- holding

void SliderJudgeItem::PickUp(int slot)
{
    Board& board = Board::Instance();
    // One card at a time: a second finger is ignored, and so is a slot that is empty or still
    // animating.
    if (held || Board::Card(slot).IsEmpty() || board.isUsing(slot) || !frame.CompositeIsShow())
        return;
    held = slot;
    board.Hold(slot);
    cardPickedUp();
    // Framing brings the like cards' slots to the front, so Lift has to follow to put the held one
    // above them.
    ChangeLineShow(Board::Card(slot));
    At(slot).Lift();
    GameAudio::PlayAudio("card_lift");
}

void SliderJudgeItem::Carry(vec2 point) const
{
    // The item is a child of its slot, so the finger's point is converted to the slot's own space.
    if (held)
        At(*held).Item().setPosition(vec3(Canvas::get().toLocal(At(*held).Slot(), point), 0));
}

void SliderJudgeItem::KeepCardOnTop() const
{
    if (held)
        At(*held).Slot().toFront();
}

int SliderJudgeItem::LetGo()
{
    // Needs a held card, as it reads the value unchecked; the callers test for it first.
    const int slot = *std::exchange(held, std::nullopt);
    // The slot is free again before the drop is decided. SlideHome holds it anew if the card goes
    // back.
    Board::Instance().Release(slot);
    ChangeLineShow({});
    return slot;
}

void SliderJudgeItem::SelectItemReback()
{
    if (held)
        moves.SlideHome(LetGo());
}

// Frames the cards that are like this one, and no others.
void SliderJudgeItem::ChangeLineShow(BoardCard card) const
{
    // An empty card matches nothing, so passing one clears all the frames.
    for (int slot = 0; slot < Board::MAX_GRID_COUNT; ++slot)
        At(slot).Highlight(!card.IsEmpty() && Board::Card(slot) == card);
}

// --- letting go

void SliderJudgeItem::Drop(int slot) const
{
    Board& board = Board::Instance();
    if (bin.isEnterItem()) {
        bin.RecycleItem(slot);
        // The bin has changed only the stored card; this removes the picture left under the
        // finger.
        At(slot).Init({});
        return;
    }

    // The slot under the finger wins. A card from slot 3 released over slot 7 goes to 7; with the
    // finger still on 3 or between slots, a like card that it overlaps is looked for.
    const std::optional<int> target = hovered && hovered != slot ? hovered : GetCompositeItemByOverlaps(slot);
    // A target that is held or moving can't take part, so the card returns as if dropped beside
    // the board.
    if (!target || board.isUsing(*target))
        moves.SlideHome(slot);
    else if (Board::CanMerge(slot, *target))
        board.CompositeItem(slot, *target, Merger::Player);
    else
        Exchange(slot, *target);
}

void SliderJudgeItem::Exchange(int origin, int target) const
{
    // The stored cards change first, since Place and the lines below show what is stored
    // afterwards.
    Board::Instance().ExchangeItem(origin, target);
    GameAudio::PlayAudio("card_drop");
    moves.Place(target);

    // The card that made room is seen leaving.
    At(origin).Init(Board::Card(origin));
    // The target was empty, so there is no card to send back.
    if (Board::Card(origin).IsEmpty())
        return;
    // Init has just put this card at rest in the origin, so it is moved to the target's place,
    // from where it slides home.
    At(origin).Item().setWorldPosition(At(target).Slot().worldPosition());
    moves.SlideHome(origin);
}

std::optional<int> SliderJudgeItem::GetCompositeItemByOverlaps(int slot) const
{
    // Takes the first match in slot order. The overlap is measured where the finger left the card,
    // so its item must not be reset before this runs.
    for (int other = 0; other < Board::MAX_GRID_COUNT; ++other)
        if (other != slot && Board::Card(other) == Board::Card(slot) && !Board::Instance().isUsing(other) &&
            Utils::MyIsRectTransformOverlap(At(slot).Item(), At(other).Item()))
            return other;
    return {};
}

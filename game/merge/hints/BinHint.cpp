/*
 * Shows a hand that drags the lowest card from its slot to the bin, over and over, until it is
 * told to stop or finds an empty slot. MoveTavline starts it, Step6ItemDragAnim runs one pass and
 * calls itself at its end, and ClosemEffAnimtor breaks the chain.
 */
#include "game/merge/hints/BinHint.h"

#include "engine/gui/Image.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/TutorialProgress.h"
#include "game/data/troops/BoardCards.h"
#include "game/merge/CardLook.h"
#include "game/merge/cards/SlideJudgeRecycle.h"
#include "game/merge/frame/UI_ShrinkPanel.h"
#include "game/ui/hints/GUI_HintPanel.h"
#include "game/ui/hints/HintColours.h"

// After so many times the hand alone has not been enough.
static constexpr int timesWithoutWords = 4;
static constexpr int wordsSize = 40;
static constexpr float moveSeconds = 1.5f;

BinHint::BinHint(const UI_ShrinkPanel& frame, const BoardSlots& slots, SlideJudgeRecycle& recycle)
    : frame(frame), slots(slots), recycle(recycle), hand(frame.ui_compoment.get("RootTips/TutorialTipsDrag"))
{
}

void BinHint::MoveTavline()
{
    if (hand.isActiveSelf() || !frame.CompositeIsShow() || TutorialProgress::Step() <= TutorialStep::Merge)
        return;
    timesShown = timesShown + 1;
    // The first four times bring the hand alone. The fifth adds the words, and the bin shakes only
    // if the call returns true.
    if (timesShown > timesWithoutWords &&
        GUI_HintPanel::Open().ShowAutoComposite(localText("board-use-bin"), hintColours::red, wordsSize))
        recycle.Shake();
    Step6ItemDragAnim();
}

void BinHint::ClosemEffAnimtor()
{
    // Cancelled first, since a pass that ended later would show the hand again.
    movement.cancel();
    hand.setActive(false);
}

void BinHint::Step6ItemDragAnim()
{
    // An empty slot has the lowest level of all.
    const auto lowest = std::ranges::min_element(BoardCards::cards, {}, &BoardCard::level);
    if (lowest->IsEmpty())
        return ClosemEffAnimtor();

    CardLook::ShowPicture(hand.get<Image>("Icon"), *lowest);
    hand.setActive(true);
    // A card's place in the list is also the number of its slot.
    hand.setWorldPosition(slots[size_t(lowest - BoardCards::cards.begin())].Slot().worldPosition());
    const vec3 bin = frame.ui_compoment.get("RecycleBin").worldPosition();
    movement = tween::worldPosition(hand, bin, moveSeconds).ease(Ease::InOutQuad).then([this] {
        Step6ItemDragAnim();
    });
}

#pragma once

#include "engine/anim/Tween.h"
#include "game/app/saving/StoredInt.h"
#include "game/merge/cards/NewCompositeItem.h"

class SlideJudgeRecycle;
class UI_ShrinkPanel;

// A hand that carries the lowest card of a full board to the bin, again and again.
class BinHint
{
public:
    BinHint(const UI_ShrinkPanel& frame, const BoardSlots& slots, SlideJudgeRecycle& recycle);

    // Only on the open board, and not before the tutorial has taught merging.
    void MoveTavline();
    void ClosemEffAnimtor();

private:
    void Step6ItemDragAnim();

    const UI_ShrinkPanel& frame;
    const BoardSlots& slots;
    SlideJudgeRecycle& recycle;
    engine::Object& hand;
    engine::TweenHandle movement;
    StoredInt timesShown{"ThreeMoveTavline"};
};

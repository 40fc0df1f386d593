/*
 * While no pair is framed it looks for one every three seconds, and keeps both slots framed until
 * either loses its frame or Clear is called.
 */
#include "game/merge/hints/PairHint.h"

#include "game/merge/NewCompositeManager.h"

static constexpr float mMaxCheckOpenCompositeTime = 3;

void PairHint::OnUpdateCheckOpenComposite(float seconds)
{
    // A card that was let go, or has changed, has lost its frame.
    if (pair && !(slots[size_t(pair->first)].IsHighlighted() && slots[size_t(pair->second)].IsHighlighted()))
        Clear();
    if (pair)
        return;
    waited += seconds;
    if (waited < mMaxCheckOpenCompositeTime)
        return;
    waited = 0;
    pair = NewCompositeManager::FirstPair();
    ChangeShowItemState(true);
}

void PairHint::Clear()
{
    // The frames go out first, because ChangeShowItemState finds the slots through the pair.
    ChangeShowItemState(false);
    pair.reset();
    waited = 0;
}

void PairHint::ChangeShowItemState(bool isShow) const
{
    if (pair)
        for (const int slot : {pair->first, pair->second})
            slots[size_t(slot)].Highlight(isShow);
}

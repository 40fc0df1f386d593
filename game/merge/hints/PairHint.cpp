#include "game/merge/hints/PairHint.h"

#include "game/merge/NewCompositeManager.h"

static constexpr float mMaxCheckOpenCompositeTime = 3;

void PairHint::OnUpdateCheckOpenComposite(float seconds)
{
    if (pair)
        return;
    waited += seconds;
    if (waited < mMaxCheckOpenCompositeTime)
        return;
    waited = 0;
    pair = NewCompositeManager::Instance().DetectedComposite();
    ChangeShowItemState(true);
}

void PairHint::Clear()
{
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

#pragma once

#include "engine/gui/controls/ScrollView.h"

namespace engine {
class Grid;
}

// For lists in a scroll view. Their lines are rows, or columns where they scroll sideways.
class GUICtrl
{
public:
    using Way = engine::ScrollView::Way;

    // Makes a list as long as its lines need, and at least as long as the window in which it scrolls.
    static void FixedGridRange(engine::Grid& grid, int pPerLineNum, int pSubItemNum, Way way = Way::Vertical);
    // The first position of a window of that height at which it shows that item whole: 1 at the top, 0 at the
    // bottom.
    static float GetScrollViewRate(const engine::Grid& grid, int pPerLineNum, int pSubItemNum, int seeIndex,
                                   float maskHeight);

    // From one line to the next, and from the beginning of the first to the end of the one with the last
    // item.
    static float LineStep(const engine::Grid& grid, Way way);
    static float Length(const engine::Grid& grid, int pPerLineNum, int pSubItemNum, Way way);
};

#pragma once

#include <vector>

#include "game/app/dormant/MathExtension.h"
#include "game/ui/GUICtrl.h"

// Hides those lines of a long list that lie outside the scroll view above it.
class GUICtrl_Grid
{
public:
    struct Lines
    {
        GUICtrl::Way way;
        int ItemNum;
        int perLineNum;
        // Of the window.
        float maskLength;
        // So many more stay shown at each end.
        int floatLineNum = 0;
        // Children before that one are no items.
        int itemBeginIndex = 0;
    };

    GUICtrl_Grid(engine::Grid& grid, const Lines& lines);

    // From the start to the end the grid places nothing, or it would close the gaps.
    void StartMaskNoViewSubItem();
    // In every tick between them.
    void MaskNoBiewSubItemUpdate();
    void EndMaskNoViewSubItem();

private:
    // Shows those from the first to the last, and hides all others.
    void ShowLines(int first, int last);
    std::vector<engine::Object*> ItemsOf(const MathRange& range) const;
    int LastLine() const { return (lines.ItemNum - 1) / lines.perLineNum; }

    engine::Grid& grid;
    const Lines lines;
    MathRange shown;
};

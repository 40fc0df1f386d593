/*
 * Keeps a window of active lines in step with the scroll position. The start lays the grid out
 * once and then switches it off, each update turns the position into a range of lines, and the end
 * shows all lines before the grid works again.
 */
#include "game/ui/dormant/GUICtrl_Grid.h"

#include "engine/gui/Grid.h"

GUICtrl_Grid::GUICtrl_Grid(Grid& grid, const Lines& lines) : grid(grid), lines(lines) {}

void GUICtrl_Grid::StartMaskNoViewSubItem()
{
    grid.layOut();
    grid.setEnabled(false);
    // Begins with the full range, so that the first update hides what lies outside the window.
    shown = {0, LastLine()};
    MaskNoBiewSubItemUpdate();
}

void GUICtrl_Grid::MaskNoBiewSubItemUpdate()
{
    const float position = grid.object().parent()->get<ScrollView>("").position();
    const float travel = GUICtrl::Length(grid, lines.perLineNum, lines.ItemNum, lines.way) - lines.maskLength;
    const float scrolled = (lines.way == GUICtrl::Way::Vertical ? 1 - position : position) * travel;
    const float step = GUICtrl::LineStep(grid, lines.way);
    // With a step of 100, a window of 450, scrolled 320 and one spare line, this gives int(3.2) -
    // 1 = 2 to int(7.7) + 1 = 8.
    ShowLines(std::max(int(scrolled / step) - lines.floatLineNum, 0),
              std::min(int((scrolled + lines.maskLength) / step) + lines.floatLineNum, LastLine()));
}

void GUICtrl_Grid::EndMaskNoViewSubItem()
{
    ShowLines(0, LastLine());
    grid.setEnabled(true);
}

void GUICtrl_Grid::ShowLines(int first, int last)
{
    if (shown == MathRange(first, last))
        return;
    for (const MathRange& left :
         MathExtension::RangeCrossWithoutA_UE(shown.BeginIndex, shown.EndIndex, first, last))
        for (Object* item : ItemsOf(left))
            item->setActive(false);
    shown = {first, last};
    // Showing comes after hiding, so a line in both ranges ends up active.
    for (Object* item : ItemsOf(shown))
        item->setActive(true);
}

std::vector<Object*> GUICtrl_Grid::ItemsOf(const MathRange& range) const
{
    const Object& list = grid.object();
    const int end =
        std::min(lines.itemBeginIndex + (range.EndIndex + 1) * lines.perLineNum, int(list.childCount()));
    std::vector<Object*> items;
    for (int i = lines.itemBeginIndex + range.BeginIndex * lines.perLineNum; i < end; ++i)
        items.push_back(&list.child(size_t(i)));
    return items;
}

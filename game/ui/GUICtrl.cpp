/*
 * Measures lists made of equal lines, to size them for a scroll view and to find the position that
 * shows a given item. Length is the common base, and axisOf picks the coordinate for the
 * direction.
 */
#include "game/ui/GUICtrl.h"

#include "engine/gui/Grid.h"

static int axisOf(GUICtrl::Way way)
{
    return way == GUICtrl::Way::Vertical ? 1 : 0;
}

float GUICtrl::LineStep(const Grid& grid, Way way)
{
    return (grid.cell + grid.gap)[axisOf(way)];
}

float GUICtrl::Length(const Grid& grid, int pPerLineNum, int pSubItemNum, Way way)
{
    // Rounds up to whole lines and drops the gap after the last: 7 items at 3 a line make 3 lines,
    // and with cells of 100 and gaps of 10 a length of 320.
    const int lines = (pSubItemNum + pPerLineNum - 1) / pPerLineNum;
    return float(lines) * LineStep(grid, way) - grid.gap[axisOf(way)];
}

void GUICtrl::FixedGridRange(Grid& grid, int pPerLineNum, int pSubItemNum, Way way)
{
    Object& list = grid.object();
    const int axis = axisOf(way);
    vec2 size = list.size();
    size[axis] = std::max(Length(grid, pPerLineNum, pSubItemNum, way), list.parent()->size()[axis]);

    // Its upper left corner stays where it is.
    const vec2 grown = size - list.size();
    list.setSize(size);
    // Growing spreads around the pivot. With a pivot of 0.5 and 100 more in height, the list moves
    // down by 50 to make up for it.
    list.setPosition(list.position() + vec3(grown * (list.anchors().pivot - vec2(0, 1)), 0));
}

float GUICtrl::GetScrollViewRate(const Grid& grid, int pPerLineNum, int pSubItemNum, int seeIndex,
                                 float maskHeight)
{
    const float hidden = Length(grid, pPerLineNum, seeIndex + 1, Way::Vertical) - maskHeight;
    const float travel = Length(grid, pPerLineNum, pSubItemNum, Way::Vertical) - maskHeight;
    // With 200 hidden of a travel of 800, the rate is 0.75. An item that fits at the top returns 1
    // before the division, which also covers lists shorter than the window.
    return hidden <= 0 ? 1 : hidden >= travel ? 0 : 1 - hidden / travel;
}

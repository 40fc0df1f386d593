#include "game/ui/GUICtrl.h"

#include "engine/gui/Grid.h"

void GUICtrl::FixedGridRange(Grid& grid, int pPerLineNum, int pSubItemNum)
{
    Object& list = grid.object();
    const int rows = (pSubItemNum + pPerLineNum - 1) / pPerLineNum;
    const float need = float(rows) * (grid.cell.y + grid.gap.y) - grid.gap.y;
    const float height = std::max(need, list.parent()->size().y);

    // Its upper edge stays where it is.
    const float grown = height - list.size().y;
    list.setSize(vec2(list.size().x, height));
    list.setPosition(list.position() - vec3(0, grown * (1 - list.anchors().pivot.y), 0));
}

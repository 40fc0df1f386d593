/*
 * Places active children in rows of equal cells. layOut() remembers the children and the size it
 * used, and lateUpdate() repeats it only when these differ; after a change of cell, gap or
 * columns, layOut() has to be called.
 */
#include "engine/gui/Grid.h"

#include "engine/assets/Attributes.h"
#include "engine/scene/Object.h"

namespace engine {

void Grid::read(const pugi::xml_node& node)
{
    cell = attribute::pair(node, "cell", cell);
    gap = attribute::pair(node, "gap", gap);
    columns = attribute::whole(node, "columns", columns);
}

std::vector<Object*> Grid::activeChildren() const
{
    std::vector<Object*> active;
    for (size_t i = 0; i < object().childCount(); ++i)
        if (object().child(i).isActiveSelf())
            active.push_back(&object().child(i));
    return active;
}

void Grid::lateUpdate(float)
{
    // Pointers in placed may be outdated, so they are compared but not followed.
    if (object().size() != placedIn || activeChildren() != placed)
        layOut();
}

void Grid::layOut()
{
    placed = activeChildren();
    placedIn = object().size();

    // The last cell needs no gap: a width of 320 with cells of 100 and gaps of 10 gives 330 / 110
    // = 3. At least 1, as it becomes a divisor.
    const int fitting = std::max(1, int((placedIn.x + gap.x) / (cell.x + gap.x)));
    const int inRow = columns > 0 ? columns : fitting;
    const Box2 box = object().box();
    const vec2 upperLeft(box.min.x, box.max.y);
    for (size_t i = 0; i < placed.size(); ++i) {
        const vec2 step(float(int(i) % inRow), -float(int(i) / inRow));
        const vec2 corner = upperLeft + step * (cell + gap) - vec2(0, cell.y);
        Object& child = *placed[i];
        child.setSize(cell);
        child.setPosition(vec3(corner + child.anchors().pivot * cell, child.position().z));
    }
}

} // namespace engine

#include "tools/pack/Layout.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

namespace {

constexpr int largestSheet = 4096;

// The upper edge of what is laid out so far: each column knows how far it is filled.
class Skyline
{
public:
    explicit Skyline(int width) : filled(size_t(width), 0) {}

    // Puts the cell where its lower edge ends up highest on the sheet.
    void place(Cell& cell)
    {
        int bestX = 0, bestY = largestSheet * 16;
        for (int x = 0; x + cell.width <= int(filled.size());) {
            const auto begin = filled.begin() + x;
            const auto highest = std::max_element(begin, begin + cell.width);
            if (*highest < bestY) {
                bestX = x;
                bestY = *highest;
            }
            // Nothing is gained before the column that was in the way.
            x = std::max(x + 1, int(highest - filled.begin()) + 1);
        }
        cell.x = bestX;
        cell.y = bestY;
        std::fill_n(filled.begin() + bestX, cell.width, bestY + cell.height);
    }

    int height() const { return *std::max_element(filled.begin(), filled.end()); }

private:
    std::vector<int> filled;
};

} // namespace

Cell layOut(std::vector<Cell>& cells)
{
    std::vector<size_t> order(cells.size());
    std::iota(order.begin(), order.end(), size_t(0));
    std::stable_sort(order.begin(), order.end(), [&](size_t a, size_t b) {
        return std::pair(cells[a].height, cells[a].width) > std::pair(cells[b].height, cells[b].width);
    });
    int widest = 4;
    for (const Cell& cell : cells)
        widest = std::max(widest, (cell.width + 3) / 4 * 4);

    Cell best{0, 0};
    std::vector<Cell> bestCells;
    for (int width = widest; width <= largestSheet; width += 64) {
        Skyline skyline(width);
        for (const size_t index : order)
            skyline.place(cells[index]);
        const int height = (skyline.height() + 3) / 4 * 4;
        const bool smaller = bestCells.empty() || long(width) * height < long(best.width) * best.height;
        if (height <= largestSheet && smaller) {
            best = {width, height};
            bestCells = cells;
        }
    }
    if (bestCells.empty())
        throw std::runtime_error("the pictures of one bundle don't fit on one sheet");
    cells = bestCells;
    return best;
}

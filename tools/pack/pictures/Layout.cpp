#include "tools/pack/pictures/Layout.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

namespace {

constexpr int largestSheet = 4096;
// Cells begin at multiples of this, which makes the search quick.
constexpr int step = 4;

// The upper edge of what is laid out so far: each column, one step wide, knows how far it is filled.
class Skyline
{
public:
    explicit Skyline(int width) : filled(size_t(width / step), 0) {}

    // Puts the cell where its lower edge ends up highest on the sheet.
    void place(Cell& cell)
    {
        const int columns = (cell.width + step - 1) / step;
        int best = 0, bestHeight = largestSheet * 16;
        for (int column = 0; column + columns <= int(filled.size());) {
            const auto begin = filled.begin() + column;
            const auto highest = std::max_element(begin, begin + columns);
            if (*highest < bestHeight) {
                best = column;
                bestHeight = *highest;
            }
            // Nothing is gained before the column that was in the way.
            column = int(highest - filled.begin()) + 1;
        }
        cell.x = best * step;
        cell.y = bestHeight;
        std::fill_n(filled.begin() + best, columns, bestHeight + cell.height);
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
    int widest = step;
    for (const Cell& cell : cells)
        widest = std::max(widest, (cell.width + step - 1) / step * step);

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

#pragma once

#include <vector>

struct Cell
{
    int width;
    int height;
    int x = 0;
    int y = 0;
};

// Finds places without overlaps for all cells on a sheet as small as it can, and gives the sheet's size.
// Throws when they need more than the largest sheet that every device takes.
Cell layOut(std::vector<Cell>& cells);

#pragma once

namespace engine {
class Grid;
}

class GUICtrl
{
public:
    // Makes a list as high as its rows need, and at least as high as the window in which it scrolls.
    static void FixedGridRange(engine::Grid& grid, int pPerLineNum, int pSubItemNum);
};

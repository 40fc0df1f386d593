#pragma once

#include <algorithm>

class NumberHelper
{
public:
    // A head count that grows with the level, from 15 to 31.
    static constexpr int GetPeopleNum(int level)
    {
        if (level < 4)
            return 15;
        return level < 16 ? 16 + (level - 4) / 4 : 19 + (std::min(level, 80) - 16) / 5;
    }
};

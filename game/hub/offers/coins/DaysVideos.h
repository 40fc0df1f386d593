#pragma once

#include <algorithm>
#include <string>

#include "game/app/host/Analyze.h"

// The videos watched today. After many of them the coin offers multiply by less.
class DaysVideos
{
public:
    static bool AreMany() { return Count() > atFullFactor; }
    // "7/15"
    static std::string Progress()
    {
        return std::to_string(std::min(Count(), atFullFactor)) + "/" + std::to_string(atFullFactor);
    }

private:
    static constexpr int atFullFactor = 15;
    static int Count() { return Analyze::Instance().guanggaoShuangbei; }
};

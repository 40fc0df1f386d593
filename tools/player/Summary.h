#pragma once

#include <map>
#include <vector>

#include "tools/player/Round.h"

// What several tours have in common, one line for each level.
class Summary
{
public:
    void Add(const Round& round);
    void Print() const;

private:
    struct Level
    {
        LevelAttackType type;
        int tours = 0;
        // All battles, those that took as long as a battle should, and those in which the enemy came.
        int battles = 0;
        int inTime = 0;
        int attacked = 0;
        // Of those who won it: how often they tried, and how long the battle took that they won.
        std::vector<int> tries;
        std::vector<int> seconds;
    };
    std::map<int, Level> levels;
};

#pragma once

#include <string>

#include "game/app/saving/Record.h"

// A round of the reward mode: monsters of some kinds, in letters as in LevelAttack, every so many seconds.
struct RewardLevel
{
    int LevelID = 0;
    float creatMonsterTime = 0;
    std::string rewardMonsterList;

    template <class Visit> void Members(Visit visit)
    {
        visit("LevelID", LevelID);
        visit("creatMonsterTime", creatMonsterTime);
        visit("rewardMonsterList", rewardMonsterList);
    }
};

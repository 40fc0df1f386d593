#pragma once

#include <cstdint>
#include <string>

#include "game/app/saving/Record.h"

// An expedition as it is stored: ready, under way (Is_start), or back with its reward (IsLingqu).
struct LevelDate
{
    static constexpr int stages = 3;

    // Name and description, in Chinese and in English.
    std::string LevelName;
    std::string LevelMiaoshu;
    std::string EnLevelName;
    std::string EnLevelMiaoshu;
    // From 1.
    int LevelId = 0;
    // Seconds left, and those of the whole stage.
    int levelTime = 0;
    int EndTime = 0;
    // The stage, from 1.
    int levelCount = 1;
    bool Is_start = false;
    // Which of its two kinds of heroes it raises next, 1 or 2; 0 for one that brings coins.
    int PlayId = 0;
    // The network's time at its last start or claim.
    int64_t synchronisedTime = 0;
    bool IsLingqu = false;

    template <class Visit> void Members(Visit visit)
    {
        visit("LevelName", LevelName);
        visit("LevelMiaoshu", LevelMiaoshu);
        visit("EnLevelName", EnLevelName);
        visit("EnLevelMiaoshu", EnLevelMiaoshu);
        visit("LevelId", LevelId);
        visit("levelTime", levelTime);
        visit("EndTime", EndTime);
        visit("levelCount", levelCount);
        visit("Is_start", Is_start);
        visit("PlayId", PlayId);
        visit("synchronisedTime", synchronisedTime);
        visit("IsLingqu", IsLingqu);
    }
};

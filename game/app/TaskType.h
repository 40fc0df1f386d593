#pragma once

#include <cstdint>

#include "game/app/Hook.h"

// What a daily task counts. The value is also its row in the task table and its place in the stored states.
enum class TaskType
{
    eLogin,
    eExress,
    eOnlineTime,
    eLoginNoon,
    eLoginNight,
    eBox,
    eRelive,
    eAuto,
    eGameTimeLessOneMinute,
    eVideo,
    eContinueWinGame,
    eShopBuyCard,
    eOnceGameCreateArmy,
    ekillMonster,
    eHarm,
    eBuyCoin,
};

// The player has done something that a daily task may count, so many times.
inline Hook<void(TaskType, int64_t)> TaskDeedDone;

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

// Its target is the hours of a day in which a visit counts.
constexpr bool hasHours(TaskType type)
{
    return type == TaskType::eLoginNoon || type == TaskType::eLoginNight;
}

// The player has done something that a daily task may count, so many times.
inline Hook<void(TaskType, int64_t)> TaskDeedDone;

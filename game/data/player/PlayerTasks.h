#pragma once

#include <array>

#include "game/app/core/DateTime.h"
#include "game/data/player/TaskRow.h"

// What daily tasks, the sign-in and the tutorial remember.
class PlayerTasks
{
public:
    static constexpr int firstLevelWithTasks = 5;

    static inline std::array<TaskRow, 30> mTaskState{};
    static void SaveTaskInfo(int id, int btnState, int mcurTaskCount);

    // The day that the tasks belong to, and its number, which is below 1 on a date before the first one. That
    // one is taken from the network.
    static inline DateTime mTaskDateTime;
    static inline int mTaskDay = 1;
    static void SaveTaskTimeInfo();
    // So many days later: every task begins anew, and so does the time played.
    static void BeginTaskDay(const DateTime& now, int daysPassed);

    // Seconds played on that day.
    static inline int mSaveOnlineTime = 0;
    static void SaveTaskOnlineTime(int seconds);

    // -1 until a list was drawn.
    static inline int mCurTaskListIndex = -1;
    static void SaveCurTaskListIndex();

    // For each day of the week's sign-in: 1 once claimed.
    static inline std::array<int, 7> mSignInHaveList{};
    static inline DateTime mSignInFirstDateTime;
    static inline DateTime mSignInLastDateTime;
    static void SaveSignInFirstTime();
    static void SaveSignInHave(int id);

    // 0 until a step was stored.
    static inline int mTutorialStep = 0;
    static void SaveTutorialStep(int step);
};

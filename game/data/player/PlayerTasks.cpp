/*
 * Keeps the progress of tasks, sign-in and tutorial, and stores each part under its own entry.
 * Methods without parameters store what the caller has set, except SaveSignInFirstTime, which
 * takes the current time itself.
 */
#include "game/data/player/PlayerTasks.h"

#include "game/app/core/Global.h"
#include "game/data/saving/SaveEntries.h"

void PlayerTasks::SaveTaskInfo(int id, int btnState, int mcurTaskCount)
{
    mTaskState.at(id) = {btnState, mcurTaskCount};
    SaveEntries::Write("mTaskStateDate");
    // Task 0 also stores the day that the tasks belong to.
    if (id == 0)
        SaveTaskTimeInfo();
}

void PlayerTasks::SaveTaskTimeInfo()
{
    SaveEntries::Write("mTaskDateTimeDate");
}

void PlayerTasks::BeginTaskDay(const DateTime& now, int daysPassed)
{
    // Each row returns to its defaults, state 1 and count 0.
    mTaskState = {};
    SaveEntries::Write("mTaskStateDate");
    mTaskDateTime = now;
    mTaskDay += daysPassed;
    SaveTaskTimeInfo();
    SaveTaskOnlineTime(0);
}

void PlayerTasks::SaveTaskOnlineTime(int seconds)
{
    mSaveOnlineTime = seconds;
    SaveEntries::Write("TaskOnlineTimeDate");
}

void PlayerTasks::SaveCurTaskListIndex()
{
    SaveEntries::Write("CurTaskListIndexDate");
}

void PlayerTasks::SaveSignInFirstTime()
{
    mSignInFirstDateTime = Global::GetCurDateTime();
    SaveEntries::Write("SignInFirstDate");
}

void PlayerTasks::SaveSignInHave(int id)
{
    // Marked before the time is taken, as both share one entry; an id above 6 throws and leaves
    // both unchanged.
    mSignInHaveList.at(id) = 1;
    mSignInLastDateTime = Global::GetCurDateTime();
    SaveEntries::Write("SignInHaveDate");
}

void PlayerTasks::SaveTutorialStep(int step)
{
    mTutorialStep = step;
    SaveEntries::Write("TutorialStepDate");
}

#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <vector>

#include "game/app/Listeners.h"
#include "game/app/core/DateTime.h"
#include "game/app/core/Single.h"
#include "game/progression/tasks/TaskInfo.h"

// The daily tasks: draws today's list, counts what the game reports, and begins anew each day. Nothing
// happens without the network's time.
class TaskManager : public Single<TaskManager>
{
public:
    static constexpr size_t mMaxEveryDayTaskCount = 8;
    using List = std::array<TaskType, mMaxEveryDayTaskCount>;

    void Init();
    // The language has changed.
    void ChangeTaskConfig();
    void Update();

    // The hub has opened. From the level that has tasks on, reports count.
    void StartCounting();
    void UpdateTask(TaskType type, int64_t count);
    // Marks a claimable task as claimed and returns what the caller has to pay for it.
    std::optional<int64_t> Claim(TaskType type);

    // The day that the pay grows with: 1 on the player's first.
    static int Day();
    const TaskInfo& Task(TaskType type) const { return mTaskInfoList.at(size_t(type)); }
    // Claimable, running, claimed.
    List SortedTasks() const;
    // One of today's tasks waits for its claim.
    bool CheckTaskFinish() const;

    // A task has moved on, or there is a new list.
    Listeners<> Changed;
    // A task is complete, or today's list is known: worth a look.
    Listeners<> News;

private:
    void ReadTable();
    bool HasList() const;
    const List& Today() const;
    bool CheckCurTask(TaskType type) const;
    void DrawList();
    void ResetTaskTimeInfo(const DateTime& now);
    void CountAsToday(const DateTime& now, int days);
    void CountOnlineTime(const DateTime& now);

    // By type.
    std::vector<TaskInfo> mTaskInfoList;
    std::vector<List> mEveryDayTaskList;
    // Up to when the time online is counted and stored; nothing until the network's time is known.
    std::optional<DateTime> mOnlineTime;
    bool isStartTask = false;
};

#include "game/progression/tasks/TaskManager.h"

#include <algorithm>
#include <sstream>

#include "game/app/core/Global.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"

static constexpr int mTaskInfoOnlieTime = 600;
static constexpr double secondsOfDay = 24 * 60 * 60;

// --- the table

void TaskManager::Init()
{
    ReadTable();
    mEveryDayTaskList = ConfigTable<List>("TaskRules", "mEveryDayTaskList");
    mOnlineTime.reset();
    isStartTask = false;
}

void TaskManager::ReadTable()
{
    std::istringstream table(ConfigText(speaksChinese() ? "TaskConfig" : "EnTaskConfig"));
    std::vector<std::string> lines;
    for (std::string line; std::getline(table, line);) {
        std::erase(line, '\r');
        if (!line.empty())
            lines.push_back(line);
    }

    // The first line names the columns, the last one ends the table.
    const auto kinds = ConfigTable<TaskKind>("TaskRules", "kinds");
    mTaskInfoList.clear();
    for (size_t row = 1; row + 1 < lines.size(); ++row)
        mTaskInfoList.emplace_back(lines[row], kinds.at(row - 1));
}

void TaskManager::ChangeTaskConfig()
{
    if (mTaskInfoList.empty())
        return;
    ReadTable();
    Changed.Tell();
}

// --- today's list

bool TaskManager::HasList() const
{
    return PlayerDate::mCurTaskListIndex >= 0 &&
           PlayerDate::mCurTaskListIndex < int(mEveryDayTaskList.size());
}

const TaskManager::List& TaskManager::Today() const
{
    return mEveryDayTaskList.at(HasList() ? size_t(PlayerDate::mCurTaskListIndex) : 0);
}

void TaskManager::DrawList()
{
    PlayerDate::mCurTaskListIndex = Random::game().range(0, int(mEveryDayTaskList.size()));
    PlayerDate::SaveCurTaskListIndex();
    Changed.Tell();
    News.Tell();
}

bool TaskManager::CheckCurTask(TaskType type) const
{
    return HasList() && std::ranges::find(Today(), type) != Today().end();
}

TaskManager::List TaskManager::SortedTasks() const
{
    List tasks = Today();
    std::ranges::sort(tasks, {},
                      [this](TaskType type) { return std::pair(-int(Task(type).BtnState()), type); });
    return tasks;
}

bool TaskManager::CheckTaskFinish() const
{
    return mOnlineTime && std::ranges::any_of(Today(), [this](TaskType type) {
               return Task(type).BtnState() == TaskState::Claimable;
           });
}

int TaskManager::Day()
{
    // After a first start by a clock that was ahead, the stored day is far below 1. Until it isn't, the
    // changes of date that the game has met count instead.
    const int changesOfDate = PlayerDate::DayNum - 1;
    return std::max({PlayerDate::mTaskDay, changesOfDate, 1});
}

// --- time

void TaskManager::Update()
{
    if (Global::CheckServerTime())
        return;

    if (const DateTime now = Global::GetCurDateTime(); now != mOnlineTime) {
        const bool isFirstLook = !mOnlineTime;
        CountOnlineTime(now);
        ResetTaskTimeInfo(now);
        if (!HasList())
            DrawList();
        if (isFirstLook)
            News.Tell();
    }

    for (const TaskType visit : {TaskType::eLogin, TaskType::eLoginNoon, TaskType::eLoginNight})
        UpdateTask(visit, 1);
    if (PlayerDate::mSaveOnlineTime >= mTaskInfoOnlieTime)
        UpdateTask(TaskType::eOnlineTime, 1);
}

// The sum is stored whenever the network's time moves, so that no end of the game can lose it.
void TaskManager::CountOnlineTime(const DateTime& now)
{
    const double seconds = now.SecondsSince(mOnlineTime.value_or(now));
    mOnlineTime = now;
    if (seconds > 0)
        PlayerDate::SaveTaskOnlineTime(int(std::min(PlayerDate::mSaveOnlineTime + seconds, secondsOfDay)));
}

void TaskManager::ResetTaskTimeInfo(const DateTime& now)
{
    if (PlayerDate::mTaskDateTime == DateTime()) {
        PlayerDate::mTaskDateTime = now;
        PlayerDate::SaveTaskTimeInfo();
    }
    const int days = Global::DateDiff(now, PlayerDate::mTaskDateTime);
    if (days == 0)
        return;

    Settings::get().set("guanggaoShuangbei", 0);
    if (days < 0)
        return CountAsToday(now, days);
    PlayerDate::BeginTaskDay(now, days);
    DrawList();
    Analyze::Instance().use_active("coin", PlayerDate::mCoinCount);
}

// The clock was ahead, or it is behind now. What was done before counts as today's. The number of the day
// goes with the date, and so is right again when the clock is.
void TaskManager::CountAsToday(const DateTime& now, int days)
{
    PlayerDate::mTaskDateTime = now;
    PlayerDate::mTaskDay += days;
    PlayerDate::SaveTaskTimeInfo();
    Changed.Tell();
}

// --- progress

void TaskManager::StartCounting()
{
    isStartTask = PlayerDate::mPlayLevel >= PlayerDate::firstLevelWithTasks;
    if (isStartTask && !Settings::get().has("isStartTask"))
        Settings::get().set("isStartTask", 0);
}

void TaskManager::UpdateTask(TaskType type, int64_t count)
{
    if (!isStartTask || Global::CheckServerTime() || !CheckCurTask(type) || !Task(type).UpdateInfo(count))
        return;
    Changed.Tell();
    if (Task(type).BtnState() == TaskState::Claimable)
        News.Tell();
}

std::optional<int64_t> TaskManager::Claim(TaskType type)
{
    const TaskInfo& task = Task(type);
    if (task.BtnState() != TaskState::Claimable)
        return std::nullopt;

    PlayerDate::SaveTaskInfo(task.Id(), int(TaskState::Claimed), task.MaxCount);
    Analyze::Instance().gainCoinEvent("coin", "task", "daily_task", "free", "0",
                                      std::to_string(task.Reward()));
    SDKManager::ServiceLevelEvent("TaskFinish", std::to_string(task.Id()));
    Changed.Tell();
    return task.Reward();
}

/*
 * Reads a task from a line of text and works out its state, progress and reward from what
 * PlayerDate has stored. Reports come in through UpdateInfo: Counted turns the reported number
 * into new progress by the rule of the task's type, and only a change is stored. A task that
 * reaches MaxCount becomes claimable and takes no further reports.
 */
#include "game/progression/tasks/TaskInfo.h"

#include <algorithm>
#include <cmath>
#include <sstream>

#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "game/data/PlayerDate.h"
#include "game/progression/tasks/TaskManager.h"

namespace {

enum class Rule
{
    Add,
    Set,
    // Grows by one with a report of 1; any other number sets it back to 0.
    Streak,
    AtOnce,
    HourWindow,
    BelowTarget,
};

Rule ruleOf(TaskType type)
{
    if (hasHours(type))
        return Rule::HourWindow;
    switch (type) {
    case TaskType::eOnlineTime:
        return Rule::AtOnce;
    case TaskType::eGameTimeLessOneMinute:
        return Rule::BelowTarget;
    case TaskType::eContinueWinGame:
        return Rule::Streak;
    case TaskType::eOnceGameCreateArmy:
        return Rule::Set;
    default:
        return Rule::Add;
    }
}

} // namespace

TaskInfo::TaskInfo(const std::string& line, TaskKind kind) : kind(std::move(kind))
{
    std::istringstream fields(line);
    std::string id;
    std::string count;
    for (std::string* field : {&id, &count, &Name, &Des})
        std::getline(fields, *field, '|');

    Type = TaskType(std::stoi(id));
    // For "12;14", stoi stops at the semicolon and gives 12; the erase leaves "14" for MaxCount.
    if (hasHours(Type)) {
        MinCount = std::stoi(count);
        count.erase(0, count.find(';') + 1);
    }
    MaxCount = std::stoi(count);
}

TaskState TaskInfo::BtnState() const
{
    const auto stored = TaskState(PlayerDate::mTaskState.at(size_t(Id())).state);
    // Any other stored number counts as running.
    return stored == TaskState::Claimed || stored == TaskState::Claimable ? stored : TaskState::Running;
}

int TaskInfo::CurCount() const
{
    if (BtnState() != TaskState::Running)
        return MaxCount;
    const int stored = PlayerDate::mTaskState.at(size_t(Id())).count;
    // A running task can't be full, so a stored count outside 0 to MaxCount - 1 starts again at 0.
    return stored >= 0 && stored < MaxCount ? stored : 0;
}

bool TaskInfo::HasProgress() const
{
    const Rule rule = ruleOf(Type);
    return Type != TaskType::eLogin && (rule == Rule::Add || rule == Rule::Set || rule == Rule::Streak);
}

int64_t TaskInfo::Reward() const
{
    const double growth = std::pow(double(TaskManager::Day()), double(kind.exponent));
    // Cut to whole coins before it is doubled: 8.5 becomes 8 and brings 16, not 17.
    const auto Coin = int64_t(double(kind.coefficient) * growth + double(kind.base));
    return 2 * Coin;
}

int64_t TaskInfo::Counted(int64_t count) const
{
    const auto completedIf = [this](bool isMet) { return isMet ? MaxCount : CurCount(); };
    switch (ruleOf(Type)) {
    case Rule::Add:
        // The report is capped before the sum, so a huge one can't overflow it.
        return CurCount() + std::min<int64_t>(count, MaxCount);
    case Rule::Set:
        return count;
    case Rule::Streak:
        return count == 1 ? CurCount() + 1 : 0;
    case Rule::BelowTarget:
        return completedIf(count < MaxCount);
    case Rule::HourWindow: {
        const int hour = Global::GetCurDateTime().Hour();
        // The end hour is excluded: 12 to 14 holds from 12:00 to 13:59. Outside it, progress stays
        // as it was.
        return completedIf(MinCount <= hour && hour < MaxCount);
    }
    case Rule::AtOnce:
        break;
    }
    return MaxCount;
}

bool TaskInfo::UpdateInfo(int64_t count) const
{
    if (BtnState() != TaskState::Running)
        return false;
    // Brings sums above the target and negative reports back into the range from 0 to MaxCount.
    const auto progress = int(std::clamp<int64_t>(Counted(count), 0, MaxCount));
    // Without a change nothing is written, and the caller learns that there is nothing new to
    // show.
    if (progress == CurCount())
        return false;

    const bool isComplete = progress == MaxCount;
    PlayerDate::SaveTaskInfo(Id(), int(isComplete ? TaskState::Claimable : TaskState::Running), progress);
    if (isComplete)
        SDKManager::ServiceLevelEvent("TaskComplete", std::to_string(Id()));
    return true;
}

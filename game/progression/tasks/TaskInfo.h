#pragma once

#include <cstdint>
#include <string>

#include "game/app/TaskType.h"
#include "game/app/saving/Record.h"

// With the numbers that are stored.
enum class TaskState
{
    Claimed,
    Running,
    Claimable,
};

// What a kind of task looks like and pays, in any language.
struct TaskKind
{
    std::string icon;
    float exponent = 0;
    float coefficient = 0;
    float base = 0;

    template <class Visit> void Members(Visit visit)
    {
        visit("icon", icon);
        visit("exponent", exponent);
        visit("coefficient", coefficient);
        visit("base", base);
    }
};

// One kind of daily task. How far the player is with it stands in his profile.
class TaskInfo
{
public:
    // From a line of the task table: "id|count|name|description", the count of a visit as "from;until".
    TaskInfo(const std::string& line, TaskKind kind);

    TaskType Type = TaskType::eLogin;
    std::string Name;
    std::string Des;
    // The target; for a visit, the hours in which it counts.
    int MinCount = 0;
    int MaxCount = 0;

    int Id() const { return int(Type); }
    const std::string& Icon() const { return kind.icon; }
    TaskState BtnState() const;
    int CurCount() const;
    // False for those that are met at one stroke.
    bool HasProgress() const;
    // What a claim pays today.
    int64_t Reward() const;

    // Counts a report and stores it; true when that changed anything.
    bool UpdateInfo(int64_t count) const;

private:
    // The progress after a report; MaxCount or more completes the task.
    int64_t Counted(int64_t count) const;

    TaskKind kind;
};

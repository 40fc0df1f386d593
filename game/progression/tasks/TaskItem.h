#pragma once

#include "engine/core/Math.h"

class TaskInfo;

namespace engine {
class Object;
}

// A row of the daily tasks.
class TaskItem
{
public:
    explicit TaskItem(engine::Object& row);

    void UpdateInfo(const TaskInfo& task) const;

    engine::Object& Row() const { return row; }
    engine::Object& ClaimButton() const;

private:
    void ShowProgress(const TaskInfo& task) const;
    void ShowState(const TaskInfo& task) const;

    engine::Object& row;
    // Of the name and its description in a row without a bar.
    engine::vec3 wordsPlace;
};

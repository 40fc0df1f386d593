#pragma once

#include <vector>

#include "engine/core/Handle.h"
#include "game/progression/tasks/TaskItem.h"
#include "game/progression/tasks/TaskManager.h"

class MenuWindow;

// The task window's first tab: today's tasks. A claimed one makes way for the others.
class TaskList : public engine::Tracked
{
public:
    TaskList(MenuWindow& window, engine::Object& content);

    // Sorts the rows anew.
    void RefreshMissionState();

private:
    void UpdateItemShow();
    void ShowOrder();
    void OnClickClaimBtn(size_t index);
    void ShrinkRow(size_t index);
    void CloseGap(size_t index);

    MenuWindow& window;
    engine::Object& content;
    // From top to bottom. Rows keep their places; the tasks move through them.
    std::vector<TaskItem> taskList;
    TaskManager::List order{};
    int orderedDay = 0;
    bool isMoving = false;
};

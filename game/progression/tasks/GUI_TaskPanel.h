#pragma once

#include <optional>

#include "game/progression/MenuWindow.h"
#include "game/progression/expeditions/ExpeditionList.h"
#include "game/progression/tasks/TaskList.h"

// The window of the daily tasks and the expeditions. It opens on the tab on which it was left.
class GUI_TaskPanel : public MenuWindow
{
public:
    static constexpr const char* ownName = "GUI_TaskPanel";

    GUI_TaskPanel() : MenuWindow(ownName) {}

    void Init() override;
    void OnEnter(const Paras& paras) override;

private:
    // With the numbers that are stored.
    enum class Tab
    {
        Expeditions,
        Tasks,
    };

    void Choose(Tab tab);
    void ShowTaskList(Tab tab);

    std::optional<TaskList> tasks;
    std::optional<ExpeditionList> expeditions;
};

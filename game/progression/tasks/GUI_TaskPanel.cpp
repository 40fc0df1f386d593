/*
 * Switches one window between two lists, which are made in Init and refreshed whenever their tab
 * is shown. The choice is stored at each switch and read again in OnEnter.
 */
#include "game/progression/tasks/GUI_TaskPanel.h"

#include "game/app/saving/StoredInt.h"

// The number of a Tab: 0 for the expeditions, 1 for the tasks, with which a new player begins.
static StoredInt chosenTab("TsakBtnState", {.most = 1, .initial = 1});

void GUI_TaskPanel::Init()
{
    tasks.emplace(*this, resource->get("BG/TaskList/Content"));
    expeditions.emplace(*this, resource->get("BG/MercenaryList/Content"));
    OnButton("BG/DayTaskBtn", [this] { Choose(Tab::Tasks); });
    OnButton("BG/MerTaskBtn", [this] { Choose(Tab::Expeditions); });
    OnButton("BG/Btn_Close", [this] { Close(); });
}

void GUI_TaskPanel::OnEnter(const Paras& paras)
{
    MenuWindow::OnEnter(paras);
    // Goes past Choose, which would skip the tab already chosen and leave its list stale.
    ShowTaskList(Tab(int(chosenTab)));
}

void GUI_TaskPanel::Choose(Tab tab)
{
    if (int(tab) != chosenTab)
        ShowTaskList(tab);
}

void GUI_TaskPanel::ShowTaskList(Tab tab)
{
    chosenTab = int(tab);
    const bool showsTasks = tab == Tab::Tasks;
    resource->get("BG/TaskList").setActive(showsTasks);
    resource->get("BG/MercenaryList").setActive(!showsTasks);
    ShowTab(resource->get("BG/DayTaskBtn"), showsTasks);
    ShowTab(resource->get("BG/MerTaskBtn"), !showsTasks);
    if (showsTasks)
        tasks->RefreshMissionState();
    else
        expeditions->merItemEnter();
}

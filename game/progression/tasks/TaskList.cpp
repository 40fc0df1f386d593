/*
 * Shows the sorted tasks in a fixed set of rows and plays the claim. A click pays the coins,
 * shrinks the row, closes the gap and only then changes the order. While that runs, isMoving holds
 * back redraws and the window is locked.
 */
#include "game/progression/tasks/TaskList.h"

#include <algorithm>

#include "engine/gui/Grid.h"
#include "game/data/PlayerDate.h"
#include "game/progression/MenuWindow.h"
#include "game/progression/looks.h"
#include "game/progression/rewards.h"

static constexpr float shrinkSeconds = 0.2f;
static constexpr float slideSeconds = 0.2f;

TaskList::TaskList(MenuWindow& window, Object& content) : window(window), content(content)
{
    for (size_t i = 0; i < order.size(); ++i) {
        taskList.emplace_back(addRow(content, "taskitem"));
        // The handler keeps the row's index, not a task: which task it claims is looked up in
        // order at the click.
        window.OnButton(taskList.back().ClaimButton(), [this, i] { OnClickClaimBtn(i); });
    }
    TaskManager::Instance().Changed.Add([this] { UpdateItemShow(); }, &content);
}

void TaskList::RefreshMissionState()
{
    order = TaskManager::Instance().SortedTasks();
    orderedDay = PlayerDate::mTaskDay;
    ShowOrder();
}

// Rows don't change places under the player's finger, unless midnight brings other tasks.
void TaskList::UpdateItemShow()
{
    if (isMoving || !content.isActive())
        return;
    if (orderedDay != PlayerDate::mTaskDay)
        RefreshMissionState();
    else
        ShowOrder();
}

void TaskList::ShowOrder()
{
    for (size_t i = 0; i < order.size(); ++i)
        taskList[i].UpdateInfo(TaskManager::Instance().Task(order[i]));
}

void TaskList::OnClickClaimBtn(size_t index)
{
    const std::optional<int64_t> coins = TaskManager::Instance().Claim(order[index]);
    if (!coins)
        return;
    payCoins(*coins, taskList[index].ClaimButton().worldPosition());
    // The last row has nothing below to move up, so it stays where it is.
    if (index + 1 < taskList.size())
        ShrinkRow(index);
}

void TaskList::ShrinkRow(size_t index)
{
    isMoving = true;
    window.Lock();
    tween::scale(taskList[index].Row(), 0, shrinkSeconds).then([this, index] { CloseGap(index); });
}

void TaskList::CloseGap(size_t index)
{
    for (size_t below = index + 1; below < taskList.size(); ++below)
        tween::position(taskList[below].Row(), taskList[below - 1].Row().position(), slideSeconds);

    Object& claimed = taskList[index].Row();
    claimed.setPosition(taskList.back().Row().position());
    tween::scale(claimed, 1, slideSeconds).then([this, index] {
        // Rotating sends the claimed task to the end: with index 1, A B C D becomes A C D B. The
        // grid then puts the rows back in their own places, and isMoving must be false before
        // UpdateItemShow, which would otherwise return without filling them.
        const auto place = order.begin() + std::ptrdiff_t(index);
        std::rotate(place, place + 1, order.end());
        content.component<Grid>()->layOut();
        isMoving = false;
        window.UnLock();
        UpdateItemShow();
    });
}

/*
 * Fills one row of the task window from a TaskInfo. UpdateInfo writes the icon, words and reward,
 * then hands over to ShowProgress and ShowState for the bar and the button. Nothing of the task is
 * kept here, so the same row can show another task at the next call.
 */
#include "game/progression/tasks/TaskItem.h"

#include "engine/gui/Image.h"
#include "engine/gui/controls/Button.h"
#include "engine/gui/text/Text.h"
#include "game/data/coins/CoinUnit.h"
#include "game/progression/tasks/TaskInfo.h"
#include "game/ui/showSprite.h"

static constexpr float roomForBar = 20;
static constexpr float lockSize = 44;

// The place is read once, before a call can move "Type". ShowProgress adds its offset to this
// value, so repeated updates don't push the words further up.
TaskItem::TaskItem(Object& row) : row(row), wordsPlace(row.get("Type").position()) {}

Object& TaskItem::ClaimButton() const
{
    return row.get("Btn_Claim");
}

void TaskItem::UpdateInfo(const TaskInfo& task) const
{
    showSprite(row.get("Tile/Icon"), task.Icon());
    row.get<Text>("Type/Name").setText(task.Name);
    row.get<Text>("Type/Des").setText(task.Des);
    row.get<Text>("CoinCount").setText(shortCoins(task.Reward()));
    ShowProgress(task);
    ShowState(task);
}

void TaskItem::ShowProgress(const TaskInfo& task) const
{
    row.get("Type").setPosition(wordsPlace + vec3(0, task.HasProgress() ? roomForBar : 0, 0));
    row.get("Progress").setActive(task.HasProgress());
    row.get<Image>("Progress/Value").setFill(float(task.CurCount()) / float(task.MaxCount));
    row.get<Text>("Progress/CurCount").setText(std::to_string(task.CurCount()));
    row.get<Text>("Progress/MaxCount").setText(std::to_string(task.MaxCount));
}

void TaskItem::ShowState(const TaskInfo& task) const
{
    // A running task keeps its button, locked and not pressable; a claimed one loses it to the
    // veil.
    const bool isClaimable = task.BtnState() == TaskState::Claimable;
    const bool isClaimed = task.BtnState() == TaskState::Claimed;
    row.get("Gold").setActive(isClaimable);
    row.get("Veil").setActive(isClaimed);
    row.get("Done").setActive(isClaimed);

    ClaimButton().setActive(!isClaimed);
    ClaimButton().component<Button>()->setInteractable(isClaimable);
    Text& label = ClaimButton().get<Text>("Text");
    label.setKey(isClaimable ? "claim" : "task-running");
    label.setIcon(isClaimable ? "" : "lock", lockSize);
}

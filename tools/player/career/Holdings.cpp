/*
 * Takes a picture of what the player owns and compares two such pictures. Now reads the game's
 * data, Keeps tells whether a later picture can follow from an earlier one by the passing of time
 * alone, and Text writes a picture out for an error message. The small functions above them
 * convert or compare one chest, task or expedition. A new field in Holdings needs a place in all
 * three methods, or its loss goes unseen.
 */
#include "tools/player/career/Holdings.h"

#include <algorithm>

#include "game/data/PlayerDate.h"
#include "game/data/stamina/VitManager.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/BoardCards.h"
#include "game/data/troops/CardLevels.h"
#include "game/progression/expeditions/LevelDateManger.h"
#include "game/progression/tasks/TaskInfo.h"

namespace {

using std::to_string;

// A chest's wait is stored only every few seconds.
constexpr int chestSlack = 6;

Holdings::Chests chestsOf(const HubBox& box)
{
    return {.count = box.Count, .isReady = box.WaitOpen, .secondsLeft = box.SecondsLeft()};
}

Holdings::Expedition expeditionOf(const LevelDate& mission)
{
    // The start time is taken over only for an expedition that is away or back; otherwise an old
    // time could make two idle ones look different.
    return {.stage = mission.levelCount,
            .heroes = mission.PlayId,
            .start = mission.Is_start || mission.IsLingqu ? mission.synchronisedTime : 0,
            .isBack = mission.IsLingqu};
}

// The game reads them only when their page opens, and is left as it was found.
std::array<Holdings::Expedition, 4> expeditionsNow()
{
    LevelDateManger& manager = LevelDateManger::Instance();
    // Whether the list was empty decides if it is cleared again below. A list that the game has
    // already read must stay.
    const bool wereRead = !manager.Missions().empty();
    if (!wereRead)
        manager.Init();
    // There is room for four, and transform doesn't check it, so the manager must not hold more
    // missions than that.
    std::array<Holdings::Expedition, 4> expeditions;
    std::ranges::transform(manager.Missions(), expeditions.begin(), expeditionOf);
    if (!wereRead)
        manager.Forget();
    return expeditions;
}

bool keepsChests(const Holdings::Chests& now, const Holdings::Chests& before)
{
    // A ready chest must stay ready. One that isn't may become so, or may show up to 6 seconds
    // more than before: after 100 seconds left, 106 still passes and 107 doesn't.
    return now.count == before.count &&
           (now.isReady || (!before.isReady && now.secondsLeft <= before.secondsLeft + chestSlack));
}

// To be there at noon, or for long enough, completes a task.
bool keepsTask(const TaskRow& now, const TaskRow& before)
{
    // This one step forward is allowed with any count. Every other change of state or count is a
    // loss, even a gain in the count.
    const bool isCompleted =
        TaskState(before.state) == TaskState::Running && TaskState(now.state) == TaskState::Claimable;
    return isCompleted || (now.state == before.state && now.count == before.count);
}

bool keepsExpedition(const Holdings::Expedition& now, const Holdings::Expedition& before)
{
    // With bools, >= lets an expedition come back but not be away again.
    return now.stage == before.stage && now.heroes == before.heroes && now.start == before.start &&
           now.isBack >= before.isBack;
}

} // namespace

Holdings Holdings::Now()
{
    return {.level = PlayerDate::mPlayLevel,
            .coins = Coins(),
            .stamina = VitManager::Instance().CurrentPlayerVit(),
            .cards = BoardCards::cards,
            .armies = ArmyLevels::itemMaxLevelAry,
            .buyLevel = CardLevels::spawnBtnLevel(),
            .towerLevel = PlayerDate::playjianTaLevel,
            .chests = {chestsOf(PlayerDate::mBoxProp[0]), chestsOf(PlayerDate::mBoxProp[1])},
            .taskDay = PlayerDate::mTaskDay,
            .tasks = PlayerDate::mTaskState,
            .expeditions = expeditionsNow()};
}

int64_t Holdings::Coins()
{
    // Both amounts are kept as text. stoll throws if one doesn't begin with a number, so neither
    // may be empty.
    return std::stoll(PlayerDate::mCoinCount) + std::stoll(PlayerDate::GetmOutCompositeCoinCount());
}

bool Holdings::Keeps(const Holdings& before) const
{
    // Not symmetric: the later picture must be on the left. Stamina may grow, but coins must match
    // exactly, so a gain fails as well as a loss.
    return level == before.level && coins == before.coins && stamina >= before.stamina &&
           cards == before.cards && armies == before.armies && buyLevel == before.buyLevel &&
           towerLevel == before.towerLevel && std::ranges::equal(chests, before.chests, keepsChests) &&
           (taskDay > before.taskDay || std::ranges::equal(tasks, before.tasks, keepsTask)) &&
           std::ranges::equal(expeditions, before.expeditions, keepsExpedition);
}

std::string Holdings::Text() const
{
    std::string text = "level " + to_string(level) + ", " + to_string(coins) + " coins, stamina " +
                       to_string(stamina) + ", buy level " + to_string(buyLevel) + ", tower " +
                       to_string(towerLevel) + ", armies";
    for (const int army : armies)
        text += " " + to_string(army);
    text += ", cards";
    // A card appears as kind_level, so kind 2 on level 5 reads 2_5, and an empty place as a dash.
    // The dashes keep the order of the board readable.
    for (const BoardCard& card : cards)
        text += card.IsEmpty() ? " -" : " " + to_string(card.kind) + "_" + to_string(card.level);
    text += ", chests";
    for (const Chests& kind : chests)
        text +=
            " " + to_string(kind.count) + (kind.isReady ? " ready" : " in " + to_string(kind.secondsLeft));
    text += ", tasks of day " + to_string(taskDay);
    for (const TaskRow& task : tasks)
        text += " " + to_string(task.state) + "/" + to_string(task.count);
    text += ", expeditions";
    for (const Expedition& one : expeditions)
        text += " " + to_string(one.stage) + "_" + to_string(one.heroes) + " since " + to_string(one.start) +
                (one.isBack ? " back" : "");
    return text;
}

/*
 * Holds the highest level reached by each kind of troops and derives the averages that other code
 * steers by. RaiseTo stores a rise at once, and TakeRaise reports it later by comparing with a
 * second array of levels already reported. The levels are in board order, so InBattle first
 * translates a battle id through PlayerDate's list.
 */
#include "game/data/troops/ArmyLevels.h"

#include <numeric>
#include <utility>

#include "game/data/PlayerDate.h"
#include "game/data/troops/levelList.h"

static const char* const levelsKey = "itemMaxLevel";

// How far the buy button's cards may stay behind the army before the player is asked to raise them.
static constexpr float buyLevelLag = 3;

static std::array<int, ArmyLevels::kinds> celebrated{1, 1, 1, 1};

void ArmyLevels::Load()
{
    loadLevelList(levelsKey, itemMaxLevelAry);
    // Loaded levels count as reported, or TakeRaise would announce old rises after every start.
    celebrated = itemMaxLevelAry;
}

void ArmyLevels::Save()
{
    saveLevelList(levelsKey, itemMaxLevelAry);
}

void ArmyLevels::RaiseTo(int kind, int level)
{
    // Of checks the kind's range, which the plain index below relies on.
    if (level <= Of(kind))
        return;
    itemMaxLevelAry[size_t(kind)] = std::min(level, highest);
    Save();
}

bool ArmyLevels::TakeRaise(int kind)
{
    // The old level is swapped out and compared in one go, so a second call returns false until
    // the next rise.
    return std::exchange(celebrated.at(size_t(kind)), Of(kind)) < Of(kind);
}

int ArmyLevels::InBattle(int armyId)
{
    const auto kind = std::ranges::find(PlayerDate::mItemList, armyId) - PlayerDate::mItemList.begin();
    return itemMaxLevelAry.at(kind);
}

int ArmyLevels::UnlockedKinds()
{
    return PlayerDate::GetCurArmyCountForShop() + 1;
}

int ArmyLevels::GetMaxLevel()
{
    return std::ranges::max(itemMaxLevelAry);
}

int ArmyLevels::GetMinLevel()
{
    return std::ranges::min(itemMaxLevelAry);
}

int ArmyLevels::GetMinLevelId()
{
    int kind = 1;
    for (const int other : {2, 3})
        if (itemMaxLevelAry[size_t(other)] < itemMaxLevelAry[1])
            kind = other;
    return kind;
}

int ArmyLevels::Sum()
{
    return std::reduce(itemMaxLevelAry.begin(), itemMaxLevelAry.end());
}

float ArmyLevels::GetShowListAverageLVAll()
{
    int sum = 0;
    for (int kind = 0; kind < int(itemMaxLevelAry.size()); ++kind)
        sum += IsUnlocked(kind) ? itemMaxLevelAry[kind] : 0;
    return std::min(float(sum) / float(itemMaxLevelAry.size()), float(highest));
}

float ArmyLevels::GetShowListAverageLV()
{
    // Undoes the division by all four kinds: levels 8 and 6 with two kinds unlocked give 3.5
    // above, and 3.5 * 4 / 2 = 7 here.
    return GetShowListAverageLVAll() * kinds / float(UnlockedKinds());
}

float ArmyLevels::GetMaxLevelAveraLV()
{
    // An average of 9 asks for 6; anything below 4 ends at 1.
    return std::max(GetShowListAverageLVAll() - buyLevelLag, 1.0f);
}

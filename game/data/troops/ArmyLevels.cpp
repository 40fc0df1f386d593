#include "game/data/troops/ArmyLevels.h"

#include <numeric>

#include "game/data/PlayerDate.h"
#include "game/data/player/SavedValue.h"

namespace {

const std::string levelsKey = "itemMaxLevel";

} // namespace

void ArmyLevels::Load()
{
    const std::string text = Settings::get().getText(levelsKey);
    if (text.empty())
        return;

    const auto stored = saved::numbers(text + "|");
    if (!stored || stored->size() != itemMaxLevelAry.size()) {
        log::error("Damaged save entry " + levelsKey);
        return;
    }
    std::ranges::transform(*stored, itemMaxLevelAry.begin(),
                           [](int level) { return std::clamp(level, 1, highest); });
}

void ArmyLevels::Save()
{
    std::string text = saved::joined(itemMaxLevelAry);
    text.pop_back();
    Settings::get().set(levelsKey, text);
}

int ArmyLevels::InBattle(int armyId)
{
    const auto kind = std::ranges::find(PlayerDate::mItemList, armyId) - PlayerDate::mItemList.begin();
    return itemMaxLevelAry.at(kind);
}

bool ArmyLevels::IsUnlocked(int kind)
{
    return kind <= PlayerDate::GetCurArmyCountForShop();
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

/*
 * Converts the levels of the four kinds to and from one line of text in the settings.
 */
#include "game/data/troops/levelList.h"

#include "game/data/saving/SavedValue.h"
#include "game/data/troops/ArmyLevels.h"

void loadLevelList(const std::string& key, std::array<int, 4>& levels)
{
    const std::string text = Settings::get().getText(key);
    if (text.empty())
        return;

    // Puts back the closing bar that saveLevelList cuts off.
    const auto stored = saved::numbers(text + "|");
    if (!stored || stored->size() != levels.size()) {
        log::error("Damaged save entry " + key);
        return;
    }
    // Levels out of range move to the nearer end, so a stored 0 is read as 1.
    std::ranges::transform(*stored, levels.begin(),
                           [](int level) { return std::clamp(level, 1, ArmyLevels::highest); });
}

void saveLevelList(const std::string& key, const std::array<int, 4>& levels)
{
    std::string text = saved::joined(levels);
    text.pop_back();
    Settings::get().set(key, text);
}

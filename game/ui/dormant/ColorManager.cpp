/*
 * Picks haze colours from a table with a row for each scenery. ChangeColorWithoutWhilte writes the
 * haze directly, while the other public choices set targetColor, which TargetColor hands out.
 * lastindex holds the index of the level colour last applied, so ReturnIsLerp sets a target only
 * when the index differs.
 */
#include "game/ui/dormant/ColorManager.h"

#include <sstream>

#include "engine/assets/Attributes.h"
#include "engine/render/scenery/Scenery.h"
#include "game/app/ModeChoice.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/Chapter.h"

void ColorManager::read(const pugi::xml_node& node)
{
    _rewardColor = attribute::colour(node, "reward");
    _bossColor = attribute::colour(node, "boss");

    std::istringstream sceneries(attribute::text(node, "sceneries"));
    for (std::string line; std::getline(sceneries, line, ',');) {
        std::vector<Colour>& colours = colorList.emplace_back();
        std::istringstream words(line);
        for (std::string word; words >> word;)
            if (!parseColour(word, colours.emplace_back()))
                attribute::fail(node, "sceneries", "colours");
    }
    // An empty table or row would make the modulo in OfScenery or Index divide by zero.
    if (colorList.empty() || std::ranges::any_of(colorList, [](const auto& some) { return some.empty(); }))
        attribute::fail(node, "sceneries", "a colour for each scenery");
}

const std::vector<Colour>& ColorManager::OfScenery() const
{
    return colorList[size_t(PlayerDate::mPlayLevel / Chapter::mChangeSceneByLevel) % colorList.size()];
}

size_t ColorManager::Index() const
{
    // Levels count from 1 here: with three colours, level 1 takes index 0 and level 5 takes index
    // 1.
    return size_t(PlayerDate::mPlayLevel - 1) % OfScenery().size();
}

void ColorManager::ChangeColorWithoutWhilte()
{
    if (Scenery* const scenery = Scenery::current())
        scenery->haze = vec3(OfScenery()[Index()]);
    targetColor.reset();
    lastindex = Index();
}

void ColorManager::ReturnIsLerp()
{
    if (lastindex != Index())
        targetColor = OfScenery()[Index()];
}

void ColorManager::RewardColor()
{
    if (ModeChoice::CurModeType == ModeType::rewardType)
        LeaveLevelColor(_rewardColor);
}

void ColorManager::BossColor(LevelAttackType type)
{
    if (type == LevelAttackType::LevelBoss)
        LeaveLevelColor(_bossColor);
}

void ColorManager::LeaveLevelColor(Colour special)
{
    targetColor = special;
    // An empty value differs from every index, so the next ReturnIsLerp chooses the level's colour
    // again.
    lastindex.reset();
}

#include "game/battle/troops/GameModeManager.h"

#include "game/data/TutorialProgress.h"
#include "game/data/troops/ArmyLevels.h"

namespace {

constexpr const char* nameString[] = {"sword", "shooter", "master", "mill"};
constexpr int tiers = 9;

std::string named(const std::string& prefix, ArmyType type, int tier)
{
    return prefix + nameString[int(type)] + std::to_string(tier);
}

int bigTier(int card)
{
    return card < 10 ? 2 : card < 20 ? tiers : std::min(card / 10 + 1, tiers);
}

} // namespace

std::string GameModeManager::GetObj(ArmyType type, bool IsBigArmy)
{
    const int card = ArmyLevels::InBattle(int(type));
    // The first armies that a player sees are colourful.
    if (!IsBigArmy && type != ArmyType::eArmySword_1 && TutorialProgress::isFirstBattle())
        return named("play_", type, 2);
    return named("play_", type, IsBigArmy ? bigTier(card) : std::min(card / 10 + 1, tiers));
}

std::string GameModeManager::GetMonter(ArmyType type, int grade)
{
    return named("monter_", type, std::min(grade / 10 + 1, tiers));
}

std::string GameModeManager::GetElite(ArmyType type)
{
    return std::string("monter_") + nameString[int(type)] + "_elite";
}

std::string GameModeManager::GetBoss(ArmyType type)
{
    static constexpr const char* bodies[] = {"monster_01_yuanren_boss", "monster_01_jianshi_boss",
                                             "monster_01_penghuo_boss"};
    return bodies[int(type) - int(ArmyType::eArmyBoss_xingxing_6)];
}

std::string GameModeManager::GetTroop(ArmyType type, int tier)
{
    return named("play_", type, tier);
}

/*
 * Builds the resource names of fighters' bodies out of a prefix, a word for the kind and a tier.
 * The kind is used directly as an index into a table of four words, so types beyond the fourth
 * must not reach the functions that go through it; bosses are looked up in a table of their own.
 * The tier comes from the caller, from an enemy's grade or from the card's level in battle.
 */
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

int tierOf(ArmyType type)
{
    return ArmyLevels::Tier(ArmyLevels::InBattle(int(type)));
}

} // namespace

std::string GameModeManager::GetObj(ArmyType type)
{
    // The first armies that a player sees are colourful.
    const bool isShown = type != ArmyType::eArmySword_1 && TutorialProgress::isFirstBattle();
    // During the first battle a card of tier 1 or 5 is shown as tier 2 alike; eArmySword_1 keeps
    // its real tier.
    return GetTroop(type, isShown ? 2 : tierOf(type));
}

std::string GameModeManager::GetBigObj(ArmyType type)
{
    const int tier = tierOf(type);
    // Tier 1 becomes 2, tier 2 jumps to 9, and from 3 on the tier stays: a sword of tier 2 gives
    // "play_sword9", one of tier 4 "play_sword4".
    return GetTroop(type, tier == 1 ? 2 : tier == 2 ? tiers : tier);
}

std::string GameModeManager::GetMonter(ArmyType type, int grade)
{
    return named("monter_", type, ArmyLevels::Tier(grade));
}

std::string GameModeManager::GetElite(ArmyType type)
{
    return std::string("monter_") + nameString[int(type)] + "_elite";
}

std::string GameModeManager::GetBoss(ArmyType type)
{
    static constexpr const char* bodies[] = {"monster_01_yuanren_boss", "monster_01_jianshi_boss",
                                             "monster_01_penghuo_boss"};
    // The index counts from eArmyBoss_xingxing_6, so only that type and the two values after it
    // have a body here.
    return bodies[int(type) - int(ArmyType::eArmyBoss_xingxing_6)];
}

std::string GameModeManager::GetTroop(ArmyType type, int tier)
{
    return named("play_", type, tier);
}

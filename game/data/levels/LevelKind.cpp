/*
 * Keeps one constant row for each LevelAttackType and hands it out by using the enum value as the
 * index, without a search. A row names only what differs from the defaults in the header: the
 * LevelAttack row sets nothing but escalates, so its enemy has a headquarters and five miners come
 * at the beginning. The order of the rows therefore matters, and a check at compile time stops the
 * build when it no longer matches the enum.
 */
#include "game/data/levels/LevelKind.h"

namespace {

using Enemy = LevelKind::Enemy;

// In the order of LevelAttackType.
constexpr LevelKind kinds[] = {
    {.type = LevelAttackType::LevelAttack, .escalates = true},
    {.type = LevelAttackType::LevelDefemd,
     .enemy = Enemy::Waves,
     .FormationLevelType = FormationType::FormationTwo,
     .againstAttack = FormationType::FormationSix,
     .portal = "heidong",
     .hasLine = true,
     .enemyMiners = 0},
    {.type = LevelAttackType::LevelAwave,
     .enemy = Enemy::Crowd,
     .FormationLevelType = FormationType::FormationThree,
     .againstAttack = FormationType::FormationFive,
     .portal = "heidong_2",
     .playerMiners = 0,
     .enemyMiners = 0},
    {.type = LevelAttackType::LevelBoss,
     .enemy = Enemy::Boss,
     .FormationLevelType = FormationType::FormationTwo,
     .againstAttack = FormationType::FormationSix,
     .portal = "heidong",
     .playerMiners = 0,
     .enemyMiners = 0},
    {.type = LevelAttackType::LevelElite,
     .FormationLevelType = FormationType::FormationFour,
     .hasElites = true},
    {.type = LevelAttackType::LevelStrike, .againstAttack = FormationType::FormationTwo, .hasRaids = true},
    {.type = LevelAttackType::LevelSnatch,
     .FormationLevelType = FormationType::FormationFour,
     .playerMiners = 18,
     .enemyMiners = 18,
     .isGoldRush = true,
     .staysAtHome = true},
    {.type = LevelAttackType::LevelDomination,
     .FormationLevelType = FormationType::FormationFour,
     .staysAtHome = true},
    {.type = LevelAttackType::LevelFog,
     .FormationLevelType = FormationType::FormationFour,
     .hasFog = true,
     .staysAtHome = true},
    {.type = LevelAttackType::None},
};

// Evaluated by the compiler only, so it costs the running game nothing.
constexpr bool isInOrder()
{
    for (size_t i = 0; i < std::size(kinds); ++i)
        if (kinds[i].type != LevelAttackType(i))
            return false;
    // The loop sees rows in the wrong place but not ones missing at the end. None has to stay the
    // last value of the enum: as number 9 it demands ten rows.
    return std::size(kinds) == size_t(LevelAttackType::None) + 1;
}
static_assert(isInOrder(), "each kind of level has its row, in the order of LevelAttackType");

} // namespace

const LevelKind& LevelKind::Of(LevelAttackType type)
{
    // The index isn't checked, so type must be a real value of the enum. None is one, and its row
    // holds the plain defaults.
    return kinds[size_t(type)];
}

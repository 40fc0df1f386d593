#include "game/modes/reward/RewardTerms.h"

#include "game/battle/troops/tableStrength.h"

namespace {

constexpr float SoldierMoveSpeed = 6;
constexpr float SoldierAttackSpeed = 0.3f;
constexpr float troopScale = 1.6f;
constexpr float monsterScale = 1.8f;

// One monster in twenty outruns the others.
constexpr int sprintersPercent = 5;
constexpr float sprint = 2;

Newcomer hurried(Newcomer newcomer, float scale)
{
    newcomer.strength.moveSpeed += SoldierMoveSpeed;
    newcomer.strength.attackSpeed += SoldierAttackSpeed;
    newcomer.scale = scale;
    return newcomer;
}

} // namespace

Newcomer RewardTerms::Recruit(ArmyType type) const
{
    return hurried(NormalTerms::Recruit(type), troopScale);
}

Newcomer RewardTerms::Monster(ArmyType type) const
{
    Newcomer monster = hurried(NormalTerms::Monster(type), monsterScale);
    monster.strength.moveSpeed += drawHaste();
    if (Random::game().range(0, 100) < sprintersPercent)
        monster.strength.moveSpeed += sprint;
    return monster;
}

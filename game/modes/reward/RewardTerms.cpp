/*
 * Takes the recruits and monsters of the normal terms, makes them faster and larger, and chooses
 * where monsters enter. Both kinds pass through hurried, and monsters then get a random haste of
 * their own.
 */
#include "game/modes/reward/RewardTerms.h"

#include "game/battle/troops/tableStrength.h"

namespace {

constexpr float SoldierMoveSpeed = 6;
constexpr float SoldierAttackSpeed = 0.3f;
constexpr float troopScale = 1.6f;
constexpr float monsterScale = 1.8f;

constexpr float floatX[] = {-2, -1.5f, -1, -0.5f, 0, 0.5f, 1, 1.5f, 2};
// From a depth to its z.
constexpr int monterGuDingNum = -10;
constexpr int usualDepth = 80;

// One monster in twenty outruns the others.
constexpr int sprintersPercent = 5;
constexpr float sprint = 2;

Newcomer hurried(Newcomer newcomer, float scale)
{
    // The speeds are added to, so the kinds keep their differences, while the scale is replaced.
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
    // Hits for 0 to 4 out of 0 to 99. The sprint comes on top of the haste, not in place of it.
    if (Random::game().range(0, 100) < sprintersPercent)
        monster.strength.moveSpeed += sprint;
    return monster;
}

vec3 RewardTerms::MonstersEntry() const
{
    return EntryAt(usualDepth);
}

vec3 RewardTerms::EntryAt(int InstansPosZ)
{
    // A depth of 80 becomes z 70, and 43 becomes 33. The nine lanes lie half a unit apart.
    return {floatX[Random::game().range(0, int(std::size(floatX)))], 0, float(InstansPosZ + monterGuDingNum)};
}

/*
 * Derives from a level's type how the enemy stands and whether he has a tower, and from a letter
 * of its list the kind of a monster.
 */
#include "game/data/levels/LevelAttack.h"

FormationType LevelAttack::Formation() const
{
    switch (type) {
    case LevelAttackType::LevelDefemd:
    case LevelAttackType::LevelBoss:
        return FormationType::FormationTwo;
    case LevelAttackType::LevelAwave:
        return FormationType::FormationThree;
    case LevelAttackType::LevelElite:
    case LevelAttackType::LevelSnatch:
    case LevelAttackType::LevelDomination:
    case LevelAttackType::LevelFog:
        return FormationType::FormationFour;
    // LevelAttack, LevelStrike and None end up here.
    default:
        return FormationType::FormationOne;
    }
}

bool LevelAttack::EnemyIsTower() const
{
    // The types without a tower are the ones listed, so a new type counts as having one until it
    // is added here.
    return type != LevelAttackType::LevelDefemd && type != LevelAttackType::LevelAwave &&
           type != LevelAttackType::LevelBoss && type != LevelAttackType::None;
}

int LevelAttack::GetLevelAtkTypeByIndex(int index) const
{
    return index >= 0 && index < int(monsterLVList.size()) ? monsterOf(monsterLVList[size_t(index)]) : 0;
}

/*
 * Raises one number of a recruit's strength by the factor its kind has earned, then doubles the
 * attack of everybody while a double attack is on.
 */
#include "game/modes/normal/Strengthening.h"

#include "game/army/DoubleAttack.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/VideoBuffs.h"

// 1 for troops that have no cards.
static float factorOf(ArmyType type)
{
    // The factor is looked up by the kind's position in the item list, not by its own number.
    const auto kind = std::ranges::find(PlayerDate::mItemList, int(type));
    return kind == PlayerDate::mItemList.end()
               ? 1
               : VideoBuffs::Factor(int(kind - PlayerDate::mItemList.begin()));
}

Fighter::Strength strengthened(ArmyType type, Fighter::Strength strength)
{
    if (type == ArmyType::eArmySword_1)
        strength.hp *= factorOf(type);
    else if (type == ArmyType::eArmyShooter_2)
        strength.attackRang *= factorOf(type);
    else
        strength.attack *= factorOf(type);
    // Comes on top of the factor: an attack of 10 with a factor of 1.5 becomes 15 and then 30.
    if (DoubleAttack::IsOn())
        strength.attack *= 2;
    return strength;
}

/*
 * Holds what numbered levels add to the common fight: the player's bonuses, the dice and the
 * bombers' harm. The player's troops are counted for the dice shortly after one joins and at once
 * when one falls, while the enemy's are not counted at all.
 */
#include "game/modes/normal/NormalRules.h"

#include "game/army/Army.h"
#include "game/army/DoubleAttack.h"
#include "game/army/stage/Battle.h"
#include "game/modes/normal/Strengthening.h"

namespace {

// For the dice.
constexpr float untilCounted = 0.5f;

// A bomber's fuse has burnt down when he is that far, along z.
constexpr float fuse = 35;
// Of their whole health.
constexpr float bombHarm = 0.2f;
constexpr float bombHarmToBosses = 0.001f;

} // namespace

void NormalRules::Strengthen(Fighter& fighter, Fighter::Strength& strength)
{
    strength = strengthened(fighter.type, strength);
    // The glow is set both on and off, so a body that had it before loses it. Bodies without such
    // a part are passed over.
    if (Object* const glow = fighter.GetObj().find("eff_jiagongjili"))
        glow->setActive(DoubleAttack::IsOn() && !fighter.Is_big() && fighter.type <= ArmyType::eArmyMaster_3);
}

void NormalRules::Joined(Fighter& fighter)
{
    if (fighter.army.side.isPlayer)
        fighter.army.battle.clock.After(untilCounted,
                                        [this, kind = fighter.type] { luckyNumber.PlayCombat(kind); });
}

void NormalRules::Tick(Fighter& fighter, float)
{
    // Hits are spared him, so his health is taken directly once he has gone past the line.
    if (fighter.type == ArmyType::eArmyMill_5 && fighter.GetPos().z > fuse)
        fighter.Hp = 0;
}

void NormalRules::Fell(Fighter& fighter)
{
    if (fighter.army.side.isPlayer)
        luckyNumber.PlayCombat(fighter.type);
}

bool NormalRules::IsSpared(Fighter& victim)
{
    return victim.type == ArmyType::eArmyMill_5;
}

float NormalRules::BombHarm(const Fighter&, const Fighter& victim) const
{
    // Measured by whole health: of 1000, a bomb takes 200 from a common monster or a miner, and 1
    // from the types above them.
    return victim.MaxHp * (victim.type > ArmyType::eArmyMill_4 ? bombHarmToBosses : bombHarm);
}

float NormalRules::BlastHarm(const Fighter&, const Fighter& victim) const
{
    // Half of what is left, so 100 becomes 50 and then 25; a blast alone doesn't bring anybody to
    // zero.
    return victim.Hp / 2;
}

bool NormalRules::IsForBeginners() const
{
    return player.battle.level.number < firstForAll;
}

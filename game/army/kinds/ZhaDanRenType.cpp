/*
 * Drives a bomber through his attack, his recall and his own explosion. Prepare watches the foe's
 * army and sets the recall flag by the battle's clock, and Charge then leads him home instead of
 * forward. A fighter with a lifetime skips the recall and just runs out of health.
 */
#include "game/army/kinds/ZhaDanRenType.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float recallSeconds = 2;
// On his way back he is out of sight from here on.
constexpr float home = 6;

constexpr float smokeSeconds = 2;

} // namespace

float ZhaDanRenType::Sight() const
{
    return IsOnAttack() ? FighterType::Sight() : fighter.strength.attackRang;
}

void ZhaDanRenType::Prepare(float)
{
    if (const float lifetime = fighter.strength.exist_time; lifetime > 0) {
        if (fighter.Age() >= lifetime)
            fighter.Hp = 0;
        return;
    }
    const bool isAttacked = army.Foe().IsAttacking();
    // True only on the tick when the foe's attack ends. The call belongs to this object and lapses
    // with it, but a new attack within the two seconds doesn't cancel it.
    if (std::exchange(wasAttacked, isAttacked) && !isAttacked)
        army.battle.clock.After(
            recallSeconds, [this] { Is_zhaDanRenBreak = true; }, this);
}

void ZhaDanRenType::Charge()
{
    if (!Is_zhaDanRenBreak || !IsOnAttack())
        return FighterType::Charge();
    WalkTo({fighter.GetPos().x, 0, 0});
    if (fighter.GetPos().z < home)
        fighter.ZhaDanRenDead();
}

void ZhaDanRenType::Strike(BattleTarget& target)
{
    Shot::Fire("zhadan_1", fighter.GetPos(), target.GetPos(), fighter.strength.attack,
               fighter.shared_from_this());
}

void ZhaDanRenType::PlayDead()
{
    spawnPrefab("eff_zhadanbaozha", fighter.GetPos(), smokeSeconds);
    // A copy, so that the loop holds even if a hit changes the army's own list.
    const auto foes = army.Foe().fighters;
    for (const auto& foe : foes)
        if (DistanceTo(*foe) < fighter.strength.blastRadius)
            foe->Blood(army.battle.Rules().BlastHarm(fighter, *foe), &fighter);
}

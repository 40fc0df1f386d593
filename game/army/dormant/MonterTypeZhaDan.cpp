/*
 * Keeps a bomb thrower seated until his army attacks and makes his death an explosion. Prepare and
 * Sit hold him back and release him, Strike sends a bomb off as a Shot, and PlayDead hurts foes
 * and comrades around him.
 */
#include "game/army/dormant/MonterTypeZhaDan.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float toughness = 2;
// Behind this line he goes out like a candle.
constexpr float lastBlast = 9;
constexpr float ownSideRadius = 5;
constexpr float smokeSeconds = 2;

} // namespace

void MonterTypeZhaDan::Start()
{
    ShooterType::Start();
    // Both values grow alike, so his share of health stays the same: 100 of 100 becomes 200 of
    // 200.
    fighter.Hp *= toughness;
    fighter.MaxHp *= toughness;
}

void MonterTypeZhaDan::Prepare(float)
{
    // FighterType::Run calls this before it compares and runs states, so a charge turned back into
    // sitting here is not run in that tick.
    const bool stirs =
        fighter.stateType == PlayStateType::charge || fighter.stateType == PlayStateType::attack;
    if (stirs && !army.IsAttacking())
        fighter.stateType = PlayStateType::sit;
}

void MonterTypeZhaDan::Sit()
{
    Stop();
    if (army.IsAttacking())
        fighter.stateType = PlayStateType::charge;
}

void MonterTypeZhaDan::Strike(BattleTarget& target)
{
    Reload();
    Shot::Fire("zhadan", fighter.GetPos(), target.GetPos(), fighter.strength.attack,
               fighter.shared_from_this());
}

void MonterTypeZhaDan::PlayDead()
{
    if (fighter.GetPos().z <= lastBlast)
        return;
    spawnPrefab("eff_zhadanbaozha", fighter.GetPos(), smokeSeconds);
    const float attack = fighter.strength.attack;
    // A copy, since a foe who falls to Blood may leave the army's list during the loop.
    const auto foes = army.Foe().fighters;
    for (const auto& foe : foes)
        if (DistanceTo(*foe) < fighter.strength.blastRadius)
            foe->Blood(attack, &fighter);
    for (const auto& other : army.fighters)
        if (DistanceTo(*other) < ownSideRadius)
            other->ZhaDanBlood(attack);
}

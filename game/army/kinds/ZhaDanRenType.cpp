#include "game/army/kinds/ZhaDanRenType.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/battle/BattlePrefab.h"
#include "game/battle/ModeLogicBase.h"

namespace {

// Bombs don't fly as far as arrows.
constexpr float shorter = 0.8f;
// Fuses burn down when he is that far, along z.
constexpr float fuse = 35;
constexpr float recallSeconds = 2;
// On his way back he is out of sight from here on.
constexpr float home = 6;

constexpr float blastRadius = 2;
constexpr float smokeSeconds = 2;

} // namespace

void ZhaDanRenType::Start()
{
    fighter.strength.attackRang *= shorter;
}

void ZhaDanRenType::Prepare(float)
{
    if (fighter.GetPos().z > fuse) {
        fighter.Hp = 0;
        fighter.stateType = PlayStateType::death;
    }
    const bool isAttacked = army.Foe().IsAttacking();
    if (std::exchange(wasAttacked, isAttacked) && !isAttacked)
        army.battle.clock.After(
            recallSeconds, [this] { fighter.Is_millBeak = true; }, this);
}

void ZhaDanRenType::Charge()
{
    if (!fighter.Is_millBeak)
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
    const auto foes = army.Foe().fighters;
    for (const auto& foe : foes)
        if (DistanceTo(*foe) < blastRadius)
            foe->Blood(foe->Hp / 2, &fighter);
}

#include "game/army/kinds/ShooterType.h"

#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/battle/ModeLogicBase.h"

static constexpr float longestAim = 0.4f;

void ShooterType::Start()
{
    TakeAim();
}

void ShooterType::TakeAim()
{
    aimsUntil = army.battle.clock.now + Random::game().range(0.0f, longestAim);
}

void ShooterType::Attack()
{
    if (Is_Attack && army.battle.clock.now < aimsUntil)
        return Stop();
    FighterType::Attack();
}

void ShooterType::Strike(BattleTarget& target)
{
    GameAudio::PlayAudio("soure_gongjiansheji", fighter.GetPos(), 1);
    Shot::Fire(army.side.isPlayer ? "bow" : "monterflybow", fighter.GetPos(), target.GetPos(),
               fighter.strength.attack, fighter.shared_from_this());
    TakeAim();
}

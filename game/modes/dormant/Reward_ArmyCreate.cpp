#include "game/modes/dormant/Reward_ArmyCreate.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"

static float drawWait()
{
    return Random::game().range(4.0f, 8.0f);
}

Reward_ArmyCreate::Reward_ArmyCreate(ModeLogicBase& battle) : battle(battle), comesIn(drawWait()) {}

void Reward_ArmyCreate::Update(float SecTime)
{
    if ((comesIn -= SecTime) > 0)
        return;
    comesIn = drawWait();
    // Warriors, archers and mages are the first three kinds, and are unlocked in that order.
    const auto kind = ArmyType(Random::game().range(0, PlayerDate::GetCurArmyCount()));
    battle.recruits.AddArmy(kind);
}

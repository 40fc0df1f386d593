#include "game/battle/battleState.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/battle/ModeLogicManager.h"

static GameState::Json sideState(const Army& army)
{
    return {{"fighters", army.AttackNum()},
            {"miners", army.CountOf(ArmyType::eArmyMill_4)},
            {"gold", army.gold},
            {"attacks", army.IsAttacking()},
            {"headquarters", army.headquarters ? std::round(std::max(army.headquarters->Hp, 0.0f)) : 0}};
}

GameState::Json battleState()
{
    const ModeLogicManager& battles = ModeLogicManager::Instance();
    const ModeLogicBase* const battle = battles.mCurMode();
    if (!battle)
        return nullptr;
    return {{"running", battles.isGaming()},
            {"decided", !battle->IsEnd},
            {"won", battle->isWon},
            {"seconds", std::round(battle->clock.now * 10) / 10},
            {"kills", battle->monterDeadNum},
            {"player", sideState(battle->player)},
            {"enemy", sideState(battle->enemy)}};
}

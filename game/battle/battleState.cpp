/*
 * Reads the current battle into a JSON object, with one nested object for each army from
 * sideState. It changes nothing in the battle and gives null when there is no current mode.
 */
#include "game/battle/battleState.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/battle/ModeLogicManager.h"

static GameState::Json sideState(const Army& army)
{
    // Only standing fences count. A headquarters beaten below zero reports 0, the same as an army
    // that has none.
    return {
        {"fighters", army.AttackNum()},
        {"warriors", army.CountOf(ArmyType::eArmySword_1)},
        {"archers", army.CountOf(ArmyType::eArmyShooter_2)},
        {"mages", army.CountOf(ArmyType::eArmyMaster_3)},
        {"miners", army.CountOf(ArmyType::eArmyMill_4)},
        {"gold", army.gold},
        {"attacks", army.IsAttacking()},
        {"fences", std::ranges::count_if(army.fences, [](const auto& fence) { return fence->IsAlive(); })},
        {"headquarters", army.headquarters ? std::round(std::max(army.headquarters->Hp, 0.0f)) : 0}};
}

GameState::Json battleState()
{
    const ModeLogicManager& battles = ModeLogicManager::Instance();
    const ModeLogicBase* const battle = battles.mCurMode();
    if (!battle)
        return nullptr;
    // IsEnd holds true until the battle is decided, hence the negation. Seconds are kept to one
    // decimal, so 12.34 becomes 12.3.
    return {{"running", battles.isGaming()},
            {"mode", battles.CurModeType()},
            {"decided", !battle->IsEnd},
            {"won", battle->isWon},
            {"level", battle->level.number},
            {"type", battle->level.row.type},
            {"seconds", std::round(battle->clock.now * 10) / 10},
            {"kills", battle->monterDeadNum},
            {"player", sideState(battle->player)},
            {"enemy", sideState(battle->enemy)}};
}

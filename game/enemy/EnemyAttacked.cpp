#include "game/enemy/EnemyAttacked.h"

#include "game/battle/ModeLogicBase.h"

static constexpr int enoughToAttack = 6;

void EnemyAttacked::EnemyInto()
{
    IsStartAttack = true;
}

void EnemyAttacked::TimeCallMethond(float)
{
    if (!IsStartAttack)
        return;
    Army& monsters = battle.enemy;
    const int fighters = monsters.AttackNum();
    if (!monsters.IsAttacking() && fighters >= std::max(enoughToAttack, battle.player.AttackNum()))
        battle.ChangeArmyState(monsters, ArmyStateType::eAttack);
    else if (monsters.IsAttacking() && fighters <= 2)
        battle.ChangeArmyState(monsters, ArmyStateType::eGuard);
}

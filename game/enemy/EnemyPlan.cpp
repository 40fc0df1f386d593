/*
 * Hands the director's battle and armies on by reference, so they must outlive the plan.
 */
#include "game/enemy/EnemyPlan.h"

#include "game/enemy/EnemyAttacked.h"

EnemyPlan::EnemyPlan(EnemyAttacked& director)
    : director(director), battle(director.battle), monsters(director.monsters), player(director.player)
{
}

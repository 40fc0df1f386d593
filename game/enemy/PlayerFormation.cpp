#include "game/enemy/PlayerFormation.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/LevelMessage.h"

static constexpr int largeArmy = 20;

void PlayerFormation::Change(FormationType formation)
{
    battle.player.formationType = formation;
    battle.player.FormUp();
}

void PlayerFormation::MeetAttack()
{
    if (battle.player.formationType == FormationType::FormationFive)
        return;
    switch (LevelMessage::Instance().mAttacktype) {
    case LevelAttackType::LevelDefemd:
    case LevelAttackType::LevelBoss:
        return Change(FormationType::FormationSix);
    case LevelAttackType::LevelAwave:
        return Change(FormationType::FormationFive);
    case LevelAttackType::LevelStrike:
        return Change(FormationType::FormationTwo);
    default:
        return Change(battle.player.AttackNum() >= battle.enemy.AttackNum() ? FormationType::FormationTwo
                                                                            : FormationType::FormationThree);
    }
}

void PlayerFormation::Run()
{
    const LevelMessage& level = LevelMessage::Instance();
    const FormationType formation = battle.player.formationType;
    if (!level.EnemyIsTower || battle.player.IsAttacking() || battle.enemy.IsAttacking())
        return;
    if (!wasLarge && battle.player.AttackNum() >= largeArmy) {
        wasLarge = true;
        Change(FormationType::FormationFive);
    } else if (!battle.enemy.IsHarassType && formation != FormationType::FormationFive &&
               formation != level.FormationLevelType) {
        Change(level.FormationLevelType);
    }
}

#include "game/enemy/PlayerFormation.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/levels/LevelMessage.h"

static constexpr int largeArmy = 20;

static FormationType formationAgainst(const Army& monsters)
{
    switch (LevelMessage::Instance().mAttacktype) {
    case LevelAttackType::LevelDefemd:
    case LevelAttackType::LevelBoss:
        return FormationType::FormationSix;
    case LevelAttackType::LevelAwave:
        return FormationType::FormationFive;
    case LevelAttackType::LevelStrike:
        return FormationType::FormationTwo;
    default:
        return monsters.Foe().AttackNum() >= monsters.AttackNum() ? FormationType::FormationTwo
                                                                  : FormationType::FormationThree;
    }
}

void PlayerFormation::MeetAttack()
{
    isExpecting = true;
    if (battle.player.formationType != FormationType::FormationFive)
        battle.player.FormUp(formationAgainst(battle.enemy));
}

void PlayerFormation::Run()
{
    Army& army = battle.player;
    const LevelMessage& level = LevelMessage::Instance();
    if (!level.EnemyIsTower)
        return;
    if (army.IsAttacking() || battle.enemy.IsAttacking()) {
        isExpecting = false;
        return;
    }
    if (battle.enemy.IsHarassType)
        isExpecting = false;
    else if (!isExpecting && army.formationType != FormationType::FormationFive &&
             army.formationType != level.FormationLevelType)
        army.FormUp(level.FormationLevelType);

    if (!wasLarge && army.AttackNum() >= largeArmy) {
        wasLarge = true;
        army.FormUp(FormationType::FormationFive);
    }
}

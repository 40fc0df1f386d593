/*
 * Chooses the formation of the player's army, before an attack through MeetAttack and in calm
 * moments through Run. The two flags limit how often Run may interfere, so that it doesn't force
 * its choice anew each tick.
 */
#include "game/enemy/PlayerFormation.h"

#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"

static constexpr int largeArmy = 20;

static FormationType formationAgainst(const Army& monsters)
{
    const FormationType byStrength = monsters.Foe().AttackNum() >= monsters.AttackNum()
                                         ? FormationType::FormationTwo
                                         : FormationType::FormationThree;
    // A formation named by the level comes first; otherwise the numbers decide, and equal armies
    // get FormationTwo.
    return monsters.battle.level.Kind().againstAttack.value_or(byStrength);
}

void PlayerFormation::MeetAttack()
{
    Change(formationAgainst(battle.enemy));
}

// An ambush is never given up.
void PlayerFormation::Change(FormationType shape)
{
    if (battle.player.formationType != FormationType::FormationFive)
        battle.player.Formationtransformation(shape);
}

void PlayerFormation::Run()
{
    Army& army = battle.player;
    const LevelKind& level = battle.level.Kind();
    if (!level.EnemyIsTower())
        return;
    const bool bothGuard = !army.IsAttacking() && !battle.enemy.IsAttacking();
    const auto raids = [](const auto& monster) { return monster->IsSaoRao(); };
    // Any fight or raid renews the permission. The exchange stands last, so an army already in the
    // level's formation doesn't use it up.
    if (!bothGuard || std::ranges::any_of(battle.enemy.fighters, raids))
        IsChangeFormaThreeType = true;
    else if (army.formationType != level.FormationLevelType && std::exchange(IsChangeFormaThreeType, false))
        Change(level.FormationLevelType);

    // The flag is spent only once 20 fighters stand in a calm. From then on Change leaves the
    // formation alone.
    if (bothGuard && army.AttackNum() >= largeArmy && std::exchange(IsChangeFormaFiveType, false))
        army.Formationtransformation(FormationType::FormationFive);
}

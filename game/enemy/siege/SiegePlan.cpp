/*
 * Puts the siege together from its parts and gives each its turn in every Run. The attack cycle
 * and the miners rest until EnemyInto has been called once, while the call for help, the time
 * limit, the raids and production don't wait for it. In the player's first battle none of them
 * run, and the enemy only answers an attack with his own.
 */
#include "game/enemy/siege/SiegePlan.h"

#include "game/army/buildings/ResistBase.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/TutorialProgress.h"
#include "game/enemy/EnemyAttacked.h"
#include "game/enemy/siege/PassFps.h"

namespace {

// An army that can't grow any more attacks.
constexpr int fullArmy = 60;
// So few fences and defenders are an invitation.
constexpr int fewFences = 2;

constexpr float untilEscalation = 300;
constexpr int escalationGold = 10000;

constexpr float reliveWait = 15;

} // namespace

SiegePlan::SiegePlan(EnemyAttacked& director)
    : EnemyPlan(director), quota(battle), cycle(director, quota), help(director), raids(director),
      limit(battle), production(battle)
{
}

void SiegePlan::StartGame()
{
    if (!battle.level.Kind().escalates || battle.level.number < TutorialProgress::firstAfterLesson)
        return;
    battle.clock.After(untilEscalation, [this] { Escalate(); });
    PassFps(battle.clock);
}

void SiegePlan::Escalate()
{
    monsters.AddGold(escalationGold);
    monsters.IsAddAttack = true;
    // It schedules itself again, so the gold comes at 300 seconds, at 600 and so on.
    battle.clock.After(untilEscalation, [this] { Escalate(); });
}

void SiegePlan::Open()
{
    // An enemy who stays at home still produces monsters, but his cycle doesn't start here.
    if (!battle.level.Kind().staysAtHome)
        EnemyInto();
}

void SiegePlan::EnemyInto()
{
    cycle.EnemyInto();
}

bool SiegePlan::ReliveGame()
{
    // Bought monsters are held back for 15 seconds after a revival, and the time limit starts over
    // in full.
    production.Hold(reliveWait);
    limit.ReliveGame();
    return true;
}

void SiegePlan::Run(float SecTime)
{
    if (TutorialProgress::isFirstBattle()) {
        if (player.IsAttacking())
            director.Order(ArmyStateType::eAttack);
        return;
    }
    if (cycle.IsStartAttack()) {
        quota.Run();
        cycle.Run(SecTime);
    }
    help.Run(cycle.IsConvene());
    // Asked after the cycle and the call for help, so an attack order given here follows any guard
    // order of theirs in the same pass.
    if (MustAttack())
        director.Order(ArmyStateType::eAttack);
    limit.Run(SecTime);
    raids.Run();
    production.Run(SecTime);
}

bool SiegePlan::MustAttack() const
{
    if (cycle.IsStartAttack() && (monsters.HaveCount() >= fullArmy || player.fighters.empty()))
        return true;
    const auto stands = [](const auto& fence) { return fence->Hp > 0; };
    // This doesn't depend on the cycle: with two fences or fewer standing and at most one attacker
    // left, even an enemy who stays at home comes.
    return std::ranges::count_if(player.fences, stands) <= fewFences && player.AttackNum() <= 1;
}

/*
 * Leads the enemy's side by passing each decision to the plan that StartGame picks for the level.
 * A tick opens the attack once the first wait is over, then lets the plan act, then looks after
 * the player's formation. Plans act back on the battle through Order, Expect and Announce.
 * StartGame must come first, since ticks and relives use the plan without checking it. The timers
 * hold this object, so it must live as long as the clock can fire them.
 */
#include "game/enemy/EnemyAttacked.h"

#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/TutorialProgress.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/enemy/DefencePlan.h"
#include "game/enemy/HordePlan.h"
#include "game/enemy/siege/SiegePlan.h"

namespace {

// After a relive the enemy goes on for a moment, falls back and comes again, later if somebody is there to
// fight him.
constexpr float untilRetreat = 5;
constexpr float untilReturn = 15;
constexpr float longerReturn = 5;
constexpr float shortRest = 5;
// Who has called more than so many fights in earnest.
constexpr int earnest = 5;

std::unique_ptr<EnemyPlan> planFor(LevelKind::Enemy enemy, EnemyAttacked& director)
{
    switch (enemy) {
    case LevelKind::Enemy::Waves:
        return std::make_unique<DefencePlan>(director);
    case LevelKind::Enemy::Crowd:
    case LevelKind::Enemy::Boss:
        return std::make_unique<HordePlan>(director);
    case LevelKind::Enemy::Headquarters:
        break;
    }
    return std::make_unique<SiegePlan>(director);
}

} // namespace

EnemyAttacked::EnemyAttacked(ModeLogicBase& battle)
    : battle(battle), monsters(battle.enemy), player(battle.player), hints(battle), formation(battle)
{
}

EnemyAttacked::~EnemyAttacked() = default;

void EnemyAttacked::StartGame()
{
    // Holds until the player has more than five fighters at the same time, when TimeCallMethond
    // clears it: five leave it set, a sixth ends it.
    LevelIncreNumManager::Instance().FailedStartGame = true;
    // The two armies of the first battle face each other at once.
    mAttackWaiteTime = TutorialProgress::isFirstBattle() ? 0 : battle.level.row.attackWaiteTime / 2;
    plan = planFor(battle.level.Kind().enemy, *this);
    hints.StartGame(plan->Introduction());
    plan->StartGame();
}

void EnemyAttacked::TimeCallMethond(float SecTime)
{
    if (int(player.fighters.size()) > earnest)
        LevelIncreNumManager::Instance().FailedStartGame = false;
    if (!hasOpened && battle.clock.now >= mAttackWaiteTime) {
        // Must be set before Open, because the plan's first order to attack is refused while
        // MayAttack is false.
        hasOpened = true;
        plan->Open();
    }
    plan->Run(SecTime);
    // The first battle shows two armies as they were drawn up.
    if (!TutorialProgress::isFirstBattle())
        formation.Run();
}

void EnemyAttacked::ReliveGame()
{
    if (!plan->ReliveGame())
        return;
    IsRelive = true;
    // After a relive at second 100 the enemy falls back at 105. At 120 the player's army is looked
    // at: if it is empty he returns then, otherwise at 125.
    battle.clock.After(untilRetreat, [this] {
        Order(ArmyStateType::eGuard);
        battle.clock.After(untilReturn, [this] {
            battle.clock.After(player.fighters.empty() ? 0 : longerReturn, [this] {
                // Has to be cleared before EnemyInto, or Order would drop the attack.
                IsRelive = false;
                plan->EnemyInto();
            });
        });
    });
}

void EnemyAttacked::DelaySecEvent(float sec)
{
    // A call while an earlier one is still under way does nothing; the flag is free again just
    // before the new attack.
    if (std::exchange(IsStart, true))
        return;
    battle.clock.After(sec, [this] { Order(ArmyStateType::eGuard); });
    battle.clock.After(sec + shortRest, [this] {
        IsStart = false;
        plan->EnemyInto();
    });
}

void EnemyAttacked::Order(ArmyStateType state)
{
    // Orders pass only while IsEnd is true. A refused attack is dropped and not kept for later, so
    // the plan has to order it again.
    if (!battle.IsEnd || (state == ArmyStateType::eAttack && !MayAttack()))
        return;
    battle.ChangeArmyState(monsters, state);
}

void EnemyAttacked::Expect()
{
    formation.MeetAttack();
}

void EnemyAttacked::Announce()
{
    hints.AnnounceAttack();
}

void EnemyAttacked::SkipAnnouncement()
{
    hints.SkipAnnouncement();
}

bool EnemyAttacked::IsBreak() const
{
    const auto hasFoe = [](const auto& fighter) { return bool(fighter->foe); };
    return std::ranges::any_of(monsters.fighters, hasFoe) || std::ranges::any_of(player.fighters, hasFoe);
}

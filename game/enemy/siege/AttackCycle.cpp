/*
 * Runs the enemy's attacks as a loop. EnemyInto draws a raid or an offensive, Run then chooses
 * between Raid, Gather and Attack by the state of the army, and NextCycle calls EnemyInto again
 * some seconds after a raid has ended or an offensive has retreated. The steps share
 * CurrentHarassNumber: zero means that no size is set, and a move starts only when that many can
 * attack.
 */
#include "game/enemy/siege/AttackCycle.h"

#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/enemy/EnemyAttacked.h"
#include "game/enemy/siege/MinerQuota.h"
#include "game/enemy/siege/chance.h"

namespace {

constexpr int mostRaiders = 50;
constexpr int largestOffensive = 40;
constexpr int levelsPerStep = 25;
constexpr int lastSmallRaids = 3;
constexpr float untilDeparture = 4;

// The end that is left out of a draw is easy to forget.
int between(int low, int high)
{
    return Random::game().range(low, high + 1);
}

} // namespace

AttackCycle::AttackCycle(EnemyAttacked& director, MinerQuota& quota)
    : director(director), monsters(director.monsters), player(director.player), quota(quota)
{
}

void AttackCycle::EnemyInto()
{
    hasStarted = true;
    isRaidOut = false;
    CurrentHarassNumber = 0;
    quota.Draw();
    IsHarassType = chance(50);
    mayCall = chance(25);
    // Against an attacking player there is no raid. The size stays 0, and Gather sets it for an
    // offensive.
    if (player.IsAttacking())
        IsHarassType = false;
    // OffensiveSize follows the player's numbers past its own limit, so a raid needs this one of
    // its own.
    if (IsHarassType)
        CurrentHarassNumber = std::min(RaidSize(), mostRaiders);
}

int AttackCycle::OffensiveSize() const
{
    // Level 25 gives one step and level 26 two. With a MonsterGrade of 3, level 26 makes 3 + 2 + 1
    // = 6.
    const int steps = int(std::ceil(float(director.battle.level.number) / levelsPerStep));
    const int size = LevelIncreNumManager::Instance().MonsterGrade + steps + 1;
    // The limit of 40 holds only for the computed size: against 45 attackers the enemy still wants
    // 45.
    return std::max(std::min(size, largestOffensive), player.AttackNum());
}

int AttackCycle::RaidSize()
{
    const bool isLarge = chance(50);
    // Offensives count here too, so the number may have passed 3 by the time a raid is drawn. Any
    // such number falls to the default, which starts the series again from 0.
    switch (GeneralOffensive) {
    case 1:
        return isLarge ? OffensiveSize() : between(10, 14);
    case 2:
        return OffensiveSize();
    case 3:
        return chance(20) ? between(14, 19) : OffensiveSize();
    default:
        GeneralOffensive = 0;
        const int level = director.battle.level.number;
        // Level 1 gives 1 or 2 raiders, level 2 gives 3 or 4, level 3 gives 5 or 6.
        return level <= lastSmallRaids ? between(1, 2) + 2 * level - 2 : between(1, 10);
    }
}

int AttackCycle::RetreatThreshold() const
{
    const int level = director.battle.level.number;
    // Up to level 50 the two ends lie one apart: level 10 draws 3 or 4, level 50 draws 7 or 8.
    return level > 100  ? between(7, 9)
           : level > 50 ? between(6, 9)
                        : between((level + 20) / 10, level / 10 + 3);
}

bool AttackCycle::IsReady() const
{
    // Without the first condition an undecided move of size 0 would count as ready.
    return CurrentHarassNumber > 0 && monsters.AttackNum() >= CurrentHarassNumber;
}

void AttackCycle::Run(float SecTime)
{
    // An attack can also be ordered from outside the cycle. It cancels a raid that was drawn, and
    // the rest of the cycle is played as an offensive.
    if (monsters.IsAttacking())
        IsHarassType = false;
    if (IsHarassType)
        Raid();
    else if (monsters.IsAttacking())
        Attack(SecTime);
    else
        Gather();
}

void AttackCycle::Raid()
{
    const auto& fighters = monsters.fighters;
    const auto sits = [](const auto& fighter) { return fighter->stateType == PlayStateType::sit; };
    if (std::ranges::none_of(fighters, sits))
        return;
    if (IsReady()) {
        for (int i = 0; i < CurrentHarassNumber; ++i)
            fighters[size_t(i)]->SendOnRaid();
        // Back to zero, or the same raid would be sent out again on the next call.
        CurrentHarassNumber = 0;
        isRaidOut = true;
        ++GeneralOffensive;
        director.Expect();
        director.Announce();
    }
    const auto raids = [](const auto& fighter) { return fighter->IsSaoRao(); };
    // Before a raid leaves nobody is raiding either; isRaidOut tells that apart from a raid that
    // is over.
    if (isRaidOut && std::ranges::none_of(fighters, raids)) {
        isRaidOut = false;
        player.Is_Surround = false;
        NextCycle(between(9, 11), IsShaoRaoAttack);
    }
}

void AttackCycle::Gather()
{
    EnemyBack = -1;
    if (isLaunched || !director.MayAttack() || director.IsBreak())
        return;
    if (CurrentHarassNumber == 0)
        CurrentHarassNumber = OffensiveSize();
    if (!IsReady())
        return;
    isLaunched = true;
    ++GeneralOffensive;
    director.Expect();
    monsters.All(PlayStateType::charge);
    // isLaunched keeps Gather from launching again during these four seconds. The announcement
    // depends on whether the order really led to an attack.
    director.battle.clock.After(untilDeparture, [this] {
        isLaunched = false;
        director.Order(ArmyStateType::eAttack);
        if (monsters.IsAttacking())
            director.Announce();
    });
}

void AttackCycle::Attack(float SecTime)
{
    AttavkTime += SecTime;
    CurrentHarassNumber = 0;
    // There is no retreat while the enemy has at least as many as the player.
    if (!director.IsBreak() || monsters.AttackHaveCount() >= player.AttackHaveCount())
        return;
    if (EnemyBack < 0)
        EnemyBack = RetreatThreshold();
    if (monsters.AttackNum() <= EnemyBack)
        Retreat(0);
    else if (AttavkTime >= float(between(15, 19)))
        Retreat(between(2, 4));
}

void AttackCycle::Retreat(int seconds)
{
    AttavkTime = 0;
    director.Order(ArmyStateType::eGuard);
    // After heavy losses the next cycle comes in 8 to 11 seconds, after a long attack in 10 to 15.
    NextCycle(between(8, 11) + seconds, IsNomalAttack);
}

void AttackCycle::NextCycle(int seconds, bool& isDue)
{
    // A cycle that is already due isn't scheduled twice. The callback keeps a reference to the
    // flag, so isDue has to be a member and not a local variable.
    if (std::exchange(isDue, true))
        return;
    director.battle.clock.After(float(seconds), [this, &isDue] {
        isDue = false;
        EnemyInto();
    });
}

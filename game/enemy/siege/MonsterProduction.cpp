/*
 * Produces the enemy's monsters one at a time. While none is on order Run tries to buy; once one
 * is paid for, it counts the wait down, has the monster made and moves on to the next entry of the
 * level's list, starting over at its end. IsMonter tells the two states apart, and IsInstansEnmy
 * can stop new purchases without holding up one already paid for.
 */
#include "game/enemy/siege/MonsterProduction.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/troops/ArmyManager.h"

namespace {

constexpr float firstAfter = 2;
constexpr int mostMonsters = 50;
constexpr int mostHeads = 60;
constexpr int largeAttack = 40;

// Hundredths of a second that a monster takes longer than its kind, by level.
struct Delay
{
    int upToLevel;
    int least;
    int most;
};
// The rows must rise by level, as the first that fits is taken; the last one catches every level
// that is left. Level 10 falls in the second row and waits 0.10 to 0.49 seconds longer.
constexpr Delay delays[] = {{2, 50, 100}, {19, 10, 50}, {30, 40, 50}, {50, 50, 100}, {1 << 30, 50, 150}};

float delayFor(int level)
{
    const Delay& row =
        *std::ranges::find_if(delays, [&](const Delay& row) { return level <= row.upToLevel; });
    return float(Random::game().range(row.least, row.most)) / 100;
}

} // namespace

void MonsterProduction::Run(float SecTime)
{
    // Once stopped, buying resumes only when the attack is over, even if it shrinks below 40
    // before that.
    if (!battle.enemy.IsAttacking())
        IsInstansEnmy = true;
    else if (IsAllTime && battle.enemy.AttackHaveCount() >= largeAttack)
        IsInstansEnmy = false;
    if (!IsMonter)
        return Buy();
    wait -= SecTime;
    // The wait runs on during a hold, so a monster whose wait has passed comes as soon as the hold
    // ends.
    if (wait > 0 || battle.clock.now < isReliveWait)
        return;
    IsMonter = false;
    const BattleLevel& level = battle.level;
    battle.monterMaker.MoterCreateArmy(ArmyType(level.GetLevelAtkTypeByIndex(next)));
    next = (next + 1) % int(level.row.monsterLVList.size());
}

void MonsterProduction::Hold(float seconds)
{
    isReliveWait = battle.clock.now + seconds;
}

void MonsterProduction::GetAllTimeAttack()
{
    IsAllTime = Random::game().range(0, 10) > 4;
}

void MonsterProduction::Buy()
{
    const BattleLevel& level = battle.level;
    Army& army = battle.enemy;
    // The check for an empty list also protects Run, which divides by its length after a purchase.
    if (!IsInstansEnmy || battle.clock.now <= firstAfter || level.row.monsterLVList.empty() ||
        int(army.fighters.size()) >= mostMonsters || army.HaveCount() > mostHeads)
        return;
    const ArmyInfo& info = ArmyManager::Instance().GetMonterArmyInfo(level.GetLevelAtkTypeByIndex(next));
    // It may run into debt.
    if (army.gold < info.Price && army.gold < 1)
        return;
    // A single piece of gold is enough: with 1 and a price of 100 the enemy ends at -99 and must
    // earn his way back to 1.
    army.AddGold(-info.Price);
    wait = info.MaskTime + delayFor(battle.level.number);
    IsMonter = true;
}

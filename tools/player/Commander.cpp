#include "tools/player/Commander.h"

#include "game/Common.h"
#include "game/army/Fighter.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"

namespace {

// Between two looks at the battle; each may lead to one tap.
constexpr float reaction = 0.7f;
constexpr int enoughMiners = 4;
constexpr int mostWaiting = 3;
constexpr ArmyType wishes[] = {ArmyType::eArmySword_1, ArmyType::eArmyShooter_2, ArmyType::eArmySword_1,
                               ArmyType::eArmyMaster_3};

// He attacks with so many at least, and when he is that much stronger; or when nobody else can join him.
constexpr int fewest = 10;
constexpr float courage = 1.25f;
// With half of those who set out, or after so many seconds, he gives an attack up and gathers everybody
// again, unless he is clearly winning.
constexpr float patience = 40;
constexpr float triumph = 2;

} // namespace

void Commander::Run()
{
    if (!battle.IsEnd || battle.clock.now < nextLook)
        return;
    nextLook = battle.clock.now + reaction;
    Recruit();
    if (temper == Temper::Bold)
        Order();
}

void Commander::Recruit()
{
    const RecruitQueue& recruits = battle.recruits;
    const ArmyType miner = ArmyType::eArmyMill_4;
    const int waiting = recruits.CountOf(wishes[0]) + recruits.CountOf(wishes[1]) +
                        recruits.CountOf(wishes[3]) + recruits.CountOf(miner);
    if (waiting >= mostWaiting)
        return;
    if (battle.player.CountOf(miner) + recruits.CountOf(miner) < enoughMiners && TryToEnlist(miner))
        return;

    // The first kinds are there from the first level on.
    const ArmyType type = wishes[wish];
    if (int(type) >= PlayerDate::GetCurArmyCount() || TryToEnlist(type))
        wish = (wish + 1) % int(std::size(wishes));
}

bool Commander::TryToEnlist(ArmyType type)
{
    const bool isPossible = battle.recruits.Check(type) == RecruitQueue::Refusal::None;
    if (isPossible)
        Enlist(type);
    return isPossible;
}

void Commander::Enlist(ArmyType type)
{
    battle.recruits.AddArmy(type);
}

void Commander::Command(ArmyStateType state)
{
    battle.ChangeArmyState(battle.player, state);
}

void Commander::Order()
{
    const float own = Power(battle.player);
    const float foes = Power(battle.enemy);
    const bool isFull = battle.player.HaveCount() + 2 > PlayerDate::mCurGameHeroCount;
    if (battle.player.IsAttacking()) {
        const bool isSpent = battle.player.AttackNum() < attackers / 2 || battle.clock.now > attackEnds;
        if (isSpent && own < triumph * foes)
            Command(ArmyStateType::eGuard);
    } else if (isFull || (battle.player.AttackNum() >= fewest && own > courage * foes)) {
        attackers = battle.player.AttackNum();
        attackEnds = battle.clock.now + patience;
        Command(ArmyStateType::eAttack);
    }
}

float Commander::Power(const Army& army)
{
    float power = 0;
    for (const auto& fighter : army.fighters)
        if (fighter->type != ArmyType::eArmyMill_4)
            power += std::sqrt(std::max(fighter->Hp, 0.0f) * fighter->strength.attack);
    return power;
}

/*
 * Adds chance behaviour to an army's orders. Run first notices a change of order, since that arms
 * the flight and sets its time, which RunAway checks right after; then come the special attack
 * and, for the player's army, speech. Each of these waits for a moment on the battle's clock, and
 * the special attack and speech draw their next one themselves.
 */
#include "game/army/ArmyMoods.h"

#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

namespace {

// The player's troops stand their ground until so many more are against them.
constexpr int courage = 4;
constexpr int clash = 3;
constexpr int fewFighters = 5;

float attackSum(const Army& army)
{
    float sum = 0;
    // Bombers and bosses are left out, and a miner counts twice: a sword with attack 10 and a
    // miner with 5 make 20.
    for (const auto& fighter : army.fighters)
        if (fighter->type <= ArmyType::eArmyMill_4)
            sum += fighter->strength.attack * (fighter->type == ArmyType::eArmyMill_4 ? 2 : 1);
    return sum;
}

int aiming(const Army& army)
{
    return int(std::ranges::count_if(army.fighters, [](const auto& fighter) { return bool(fighter->foe); }));
}

// One in so many of those who fight.
template <class Action> void someOf(const Army& army, int step, Action action)
{
    // Step 1 takes everybody but miners; step 3 takes those whose SetIdex is 0, 3, 6 and so on.
    for (const auto& fighter : army.fighters)
        if (fighter->type != ArmyType::eArmyMill_4 && fighter->SetIdex() % step == 0)
            action(*fighter);
}

} // namespace

ArmyMoods::ArmyMoods(Army& army)
    : army(army), SpecialRandom(float(Random::game().range(10, 15))),
      AudioRandomTime(float(Random::game().range(40, 50)))
{
}

void ArmyMoods::Run()
{
    FollowOrders();
    RunAway();
    SpecialAttack();
    if (army.side.isPlayer)
        Speak();
}

void ArmyMoods::FollowOrders()
{
    const bool isAttacking = army.IsAttacking();
    // Goes on only in the tick in which the order changes to or from attack.
    if (std::exchange(wasAttacking, isAttacking) == isAttacking)
        return;
    Random& random = Random::game();
    if (isAttacking) {
        Is_RunAway = true;
        RandomRunAwayTime = army.battle.clock.now + float(random.range(10, 15));
    }
    // Who will hurry home is settled when the player's troops set out, and when the monsters turn back.
    if (isAttacking == army.side.isPlayer) {
        const int step = army.AttackNum() < fewFighters ? 1 : random.range(2, 5);
        someOf(army, step, [](Fighter& fighter) { fighter.Hurry(); });
    }
}

void ArmyMoods::RunAway()
{
    const Army& foe = army.Foe();
    // A flight needs a weaker army, by attackSum, and both headquarters standing. The player's
    // must also be outnumbered by more than four: with 8 fighters it holds against 12 and may
    // break against 13.
    if (!Is_RunAway || !army.IsAttacking() || army.battle.clock.now < RandomRunAwayTime || !foe.HasHome() ||
        !army.HasHome() || attackSum(army) >= attackSum(foe) ||
        (army.side.isPlayer &&
         (army.battle.Rules().IsForBeginners() || army.AttackNum() + courage >= foe.AttackNum())))
        return;
    // One flight for each attack; the next order to attack arms it again.
    Is_RunAway = false;
    someOf(army, Random::game().range(4, 7), [this](Fighter& fighter) {
        fighter.RunAway();
        if (army.side.isPlayer)
            army.battle.view.RunsAway(fighter);
    });
}

void ArmyMoods::SpecialAttack()
{
    // At least four fighters of both sides together must have a foe.
    if (army.battle.Rules().IsForBeginners() || army.battle.clock.now < SpecialRandom ||
        aiming(army) + aiming(army.Foe()) <= clash)
        return;
    std::vector<Fighter*> able;
    for (const auto& fighter : army.fighters)
        if (fighter->type <= ArmyType::eArmyShooter_2 && fighter->stateType == PlayStateType::attack)
            able.push_back(fighter.get());
    // No new time is drawn, so the next tick tries again.
    if (able.empty())
        return;
    Random& random = Random::game();
    able[size_t(random.range(0, int(able.size())))]->GetPlayType().OrderSpecial();
    const int seconds = int(army.side.specialSeconds);
    SpecialRandom = army.battle.clock.now + float(random.range(seconds, seconds + 5));
}

void ArmyMoods::Speak()
{
    if (army.battle.clock.now < AudioRandomTime)
        return;
    Random& random = Random::game();
    // Drawn even when nobody is there to speak.
    AudioRandomTime = army.battle.clock.now + float(random.range(40, 50));
    if (army.fighters.empty())
        return;
    Fighter& speaker = *army.fighters[size_t(random.range(0, int(army.fighters.size())))];
    speaker.Speak();
    if (speaker.type <= ArmyType::eArmyMill_4)
        army.battle.view.StartSoundChat(speaker);
}

/*
 * Watches how hard the player presses the enemy's headquarters and spends its single call when the
 * need is great enough. In the first 25 seconds any damage and a lucky draw will do; later it
 * takes the caller's leave and a loss of at least 5 percent of health. The call brings about as
 * many helpers as there are attackers, orders the army back on guard and raises the shield.
 */
#include "game/enemy/siege/CallForHelp.h"

#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/stage/BattleView.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/enemy/EnemyAttacked.h"

namespace {

constexpr int lastLevelWithout = 15;
// Fewer attackers are no danger.
constexpr int danger = 5;
// At first any scratch is enough.
constexpr float firstSeconds = 25;
constexpr float laterHealth = 0.95f;
constexpr float shieldSeconds = 10;

// Of a hundred draws, up to which each kind counts; the rest are mages. A kind that the level hasn't got yet
// is a sword.
ArmyType drawKind(int level, int swords, int shooters)
{
    const int draw = Random::game().range(0, 100);
    // Each limit that is passed adds one. With 60 and 80, a draw of 60 gives kind 0, 70 gives 1
    // and 81 gives 2.
    const int kind = (draw > swords) + (draw > shooters);
    // The list of unlock levels is read one place further on than the kind's own number.
    const bool isKnown = level >= PlayerDate::mGameCreteLockList[size_t(kind) + 1];
    return isKnown ? ArmyType(kind) : ArmyType::eArmySword_1;
}

} // namespace

ArmyType CallForHelp::GetCallMonsterType(int level)
{
    return drawKind(level, 60, 80);
}

ArmyType CallForHelp::GetCallArmyType(int level)
{
    return drawKind(level, 50, 75);
}

bool CallForHelp::IsEarly() const
{
    return director.battle.clock.now <= firstSeconds;
}

bool CallForHelp::IsInNeed(bool isAllowed) const
{
    const GuardTowerBase& headquarters = *director.monsters.headquarters;
    if (IsEarly())
        return Random::game().range(0, 5) == 0 && headquarters.Hp < headquarters.MaxHp;
    return isAllowed && headquarters.Hp <= headquarters.MaxHp * laterHealth;
}

void CallForHelp::Run(bool isAllowed)
{
    const int attackers = director.player.AttackNum();
    // IsInNeed stands last because it may draw a random number; the draw is made only when all
    // else allows a call.
    if (hasCalled || director.battle.level.number <= lastLevelWithout || attackers <= danger ||
        !IsInNeed(isAllowed))
        return;
    hasCalled = true;
    if (IsEarly())
        director.SkipAnnouncement();
    else
        director.battle.view.EnemyConvenes();
    Random& random = Random::game();
    const int more = random.range(1, 3) == 1 ? 1 : -1;
    // The difference is one or two, up or down, and never zero: 6 attackers bring 4, 5, 7 or 8
    // helpers.
    const int helpers = attackers + more * random.range(1, 3);
    for (int i = 0; i < helpers; ++i)
        director.battle.monterMaker.Rescue(GetCallMonsterType(director.battle.level.number));
    director.battle.view.ShowHint(GameHint::eCallHelp);
    director.Order(ArmyStateType::eGuard);
    director.monsters.headquarters->Shield(shieldSeconds);
}

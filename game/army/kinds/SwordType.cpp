#include "game/army/kinds/SwordType.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"

namespace {

constexpr float armLength = 1;
constexpr float heavyBlow = 1.5f;

// Chances in ten of one side's swords: the first swing, the second, and blows that throw or push their
// victim.
struct Odds
{
    int swing;
    int backSwing;
    int throwing;
    int pushing;
};
constexpr Odds playerOdds{6, 2, 4, 3};
constexpr Odds enemyOdds{5, 3, 6, 1};

} // namespace

float SwordType::Reach(const BattleTarget& target) const
{
    return armLength + target.girth;
}

void SwordType::BeginAttack(BattleTarget& target)
{
    const Odds& odds = army.side.isPlayer ? playerOdds : enemyOdds;
    const int roll = Random::game().range(0, 10);
    const bool isFoe = &target == fighter.foe.get();
    isHeavy = isFoe && roll >= odds.swing + odds.backSwing;
    const char* const clip = isHeavy ? "Attack2" : isFoe && roll >= odds.swing ? "Attack1" : "Attack4";
    fighter.GetAnimator().setBool(clip, true);
}

void SwordType::Strike(BattleTarget& target)
{
    const float attack = fighter.strength.attack;
    if (&target != fighter.foe.get())
        return target.Blood(attack, &fighter);
    if (DistanceTo(target) > Reach(target))
        return GameAudio::PlayAudio("soure_daohuiji", fighter.GetPos(), 1);

    GameAudio::PlayAudio(Random::decoration().range(0, 10) < 6 ? "soure_jizhong" : "soure_pengzhuang",
                         fighter.GetPos(), 1);
    const Odds& odds = army.side.isPlayer ? playerOdds : enemyOdds;
    const int roll = Random::game().range(0, 10);
    const bool isThrown = isHeavy || roll < odds.throwing;
    const bool isMoved = isThrown || roll < odds.throwing + odds.pushing;
    target.Blood(isMoved ? attack * heavyBlow : attack, &fighter);
    if (isMoved)
        fighter.foe->Knock(target.GetPos() - fighter.GetPos(), isThrown);
}

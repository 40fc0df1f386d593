/*
 * Times the shots of an archer and sends off his arrows. Engage lets him hesitate while he guards,
 * and Attack holds back a new attack until aimsUntil. When the clip reaches its hit, Strike sets
 * the next pause and fires either at the target or, for a leader against a fighter, a fan through
 * Volley. The special attack uses the same fan, along the heading that RunAttack has given him.
 */
#include "game/army/kinds/ShooterType.h"

#include "engine/scene/Object.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/army/kinds/LuckBonus.h"
#include "game/army/stage/Battle.h"

namespace {

// A monster's pause has up to so many steps.
constexpr int reloadSteps = 20;
constexpr float reloadStep = 0.02f;
constexpr float longestHesitation = 0.5f;

constexpr float betweenArrows = 9;
constexpr int specialVolley = 7;
constexpr int leadersVolley = 3;
// Of their looks.
constexpr int lastVolley = 9;
constexpr int lastMonstersVolley = 4;
// Split arrows come down beside the first one.
constexpr float beside[] = {0, 0.5f, -0.5f, -1, 1};

// With dice they see that far, and a little farther where the third tier makes them shoot farthest.
constexpr float luckySight = 10;
constexpr float keenSight = 11;
constexpr int keenFrom = 5;

} // namespace

// Monsters draw a pause of up to 20 steps of 0.02, that is 0.4 seconds, once for their whole life.
// It has to be drawn before Reload, which reads it.
void ShooterType::Start()
{
    Random& random = Random::game();
    if (!army.side.isPlayer)
        maxAttackTime = reloadStep * float(random.range(0, reloadSteps));
    timeAttackRandom = random.range(0.0f, longestHesitation);
    Reload();
}

void ShooterType::Reload()
{
    aimsUntil = army.battle.clock.now + maxAttackTime;
}

void ShooterType::Engage(const BattleTarget& prey)
{
    if (!IsOnAttack()) {
        // Until the hesitation has run out he keeps walking towards his prey. Then a new one is
        // drawn for the next time, so that guards don't all shoot together.
        if ((timeAttackRandom -= delta) > 0)
            return WalkTo(prey.GetPos());
        timeAttackRandom = Random::game().range(0.0f, longestHesitation);
    }
    FighterType::Engage(prey);
}

void ShooterType::Attack()
{
    // Only a new attack waits; while Is_Attack is false, one is under way and isn't interrupted.
    if (Is_Attack && army.battle.clock.now < aimsUntil)
        return Stop();
    FighterType::Attack();
}

const char* ShooterType::ClipOf(PlayStateType state) const
{
    return state == PlayStateType::runAttack ? "Attack" : FighterType::ClipOf(state);
}

void ShooterType::Strike(BattleTarget& target)
{
    GameAudio::PlayAudio("soure_gongjiansheji", fighter.GetPos(), 1);
    Reload();
    const bool isFighter = dynamic_cast<Fighter*>(&target);
    if (isFighter && fighter.IsLeader())
        return Volley(Graded("jingyingguai_gongjian_", 1, lastVolley), leadersVolley);
    // More arrows than beside has places would read past its end, hence the limit of five.
    // Anything but a fighter gets a single arrow.
    const int arrows = isFighter ? std::min(fighter.strength.zizpiqijian, int(std::size(beside))) : 1;
    for (int i = 0; i < arrows; ++i)
        Shot::Fire(!army.side.isPlayer ? "monterflybow"
                   : i == 0            ? "bow"
                                       : "bow_fen",
                   fighter.GetPos(), target.GetPos() + vec3(beside[i], 0, 0), fighter.strength.attack,
                   fighter.shared_from_this());
}

// The special volley goes straight down the field.
void ShooterType::RunAttack()
{
    Stop();
    LookAt(fighter.GetPos() + vec3(0, 0, army.side.forward));
}

void ShooterType::StrikeSpecially()
{
    GameAudio::PlayAudio("soure_gongjiansheji", fighter.GetPos(), 1);
    Volley(army.side.isPlayer ? Graded("bow_army", 1, lastVolley)
                              : Graded("monterflybow", 1, lastMonstersVolley),
           specialVolley);
}

void ShooterType::Volley(const std::string& arrow, int arrows)
{
    constexpr vec3 breast(0, 0.4f, 0);
    const vec3 from = fighter.GetPos() + breast;
    for (int i = 0; i < arrows; ++i) {
        // Centres the fan on his heading: three arrows go at -9, 0 and 9 degrees, seven from -27
        // to 27. Dividing as float keeps even numbers centred too, two at -4.5 and 4.5.
        const float yaw = betweenArrows * (float(i) - float(arrows - 1) / 2);
        const vec3 way = fighter.GetObj().worldRotation() * fromAngles({0, yaw, 0}) * vec3(0, 0, 1);
        Shot::Fire(arrow, from, from + way, fighter.strength.attack, fighter.shared_from_this());
    }
}

void ShooterType::BreezeUp(int tier, int luckyNumber)
{
    // The number must be from 1 to 6 even when no tier is reached, since the table is read anyway.
    const LuckBonus luck(luckyNumber);
    const Fighter::Strength& base = fighter.Base();
    Fighter::Strength& strength = fighter.strength;
    // Only those who were there at the first tier have learned its speed.
    if (tier <= 1)
        strength.attackSpeed = base.attackSpeed + (tier >= 1 ? luck.quickness : 0);
    // Reckoned from the base each time, so repeated calls don't add up and a lost tier takes its
    // bonus away. With number 4, the second tier gives 1.09 times the attack and two arrows.
    strength.attack = base.attack * (tier >= 2 ? 1 + float(luck.archery) / 100 : 1);
    strength.zizpiqijian = tier >= 2 ? luck.arrows : 1;
    strength.attackRang = base.attackRang + (tier >= 3 ? luck.range : 0);
    strength.rayDistans = tier >= 3 && luckyNumber >= keenFrom ? keenSight : luckySight;
}

/*
 * Turns the swings, runs and waits of a blade fighter into hits, knocks and changes of state, with
 * dice weighed by his habits. BeginAttack picks the clip and leaves in isHeavy what Strike reads
 * when the blow lands, so they belong in that order. Prepare renews the chance to run a foe down,
 * Charge spends it through MayCrash, and Crash keeps up the run until RunDown hits. Sit gives back
 * the tries while the army is not attacking. BreezeUp sets the limits against which the rolls for
 * critical hits, dodges and rebounds are held.
 */
#include "game/army/kinds/SwordType.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/Shot.h"
#include "game/army/kinds/LuckBonus.h"
#include "game/army/stage/Battle.h"

namespace {

constexpr float heavyBlow = 1.5f;
constexpr float critical = 1.5f;
constexpr Colour reboundColour{0.56f, 0.78f, 1, 1};

constexpr float swingSeconds = 0.3f;

// Who runs a foe down.
constexpr float crashSpeed = 4;
constexpr float crashSeconds = 4;
constexpr int inFront = 6;

// What swing and backSwing leave of ten goes to the heavy swing: 10 - 6 - 2 = 2 for a warrior.
// Likewise 10 - 4 - 3 = 3 parts of his lighter blows neither throw nor push.
constexpr SwordType::Habits warrior{
    .swing = 6, .backSwing = 2, .throwing = 4, .pushing = 3, .mostCrashes = 3};
constexpr SwordType::Habits monster{
    .swing = 5, .backSwing = 3, .throwing = 6, .pushing = 1, .mostCrashes = 3};

constexpr int lastAirBlade = 8;

} // namespace

SwordType::SwordType(Fighter& fighter) : SwordType(fighter, fighter.army.side.isPlayer ? warrior : monster) {}

SwordType::SwordType(Fighter& fighter, const Habits& habits) : FighterType(fighter), habits(habits) {}

float SwordType::Reach(const BattleTarget& target) const
{
    return armLength + target.girth;
}

float SwordType::Sight() const
{
    const Army& foe = army.Foe();
    // A foe who neither attacks nor harasses is noticed at half the distance only: with a
    // rayDistans of 8 that is 4.
    const bool isCalm = !foe.IsAttacking() && !foe.IsHarassType;
    return fighter.strength.rayDistans * (isCalm ? 0.5f : 1);
}

// Foes whom he may not reach are left to those who shoot.
float SwordType::LastPrey() const
{
    return IsOnAttack() && !army.Foe().HasHome() ? BeyondFront() : FighterType::LastPrey();
}

const char* SwordType::ClipOf(PlayStateType state) const
{
    switch (state) {
    case PlayStateType::crash:
        return "Attack";
    case PlayStateType::runAttack:
        return "Attack3";
    default:
        return FighterType::ClipOf(state);
    }
}

// --- strikes

void SwordType::StartEvent()
{
    // The effect has the same number as the clip.
    const std::string effect = std::string("eff_attack") + fighter.GetAnimator().state().back();
    fighter.Flash(effect.c_str(), swingSeconds);
}

// One roll decides among three swings. For a warrior up to 5 gives Attack4, 6 and 7 give Attack1,
// and from 8 on it is the heavy Attack2. Against anything but his chosen foe he uses Attack4, and
// isHeavy is cleared.
void SwordType::BeginAttack(BattleTarget& target)
{
    const int roll = Random::game().range(0, 10);
    const bool isFoe = &target == fighter.foe.get();
    isHeavy = isFoe && roll >= habits.swing + habits.backSwing;
    const char* const clip = isHeavy ? "Attack2" : isFoe && roll >= habits.swing ? "Attack1" : "Attack4";
    fighter.GetAnimator().setBool(clip, true);
}

// Monsters know no luck.
void SwordType::RollCritical()
{
    isCritical = army.side.isPlayer && Random::game().range(0, 100) <= fighter.strength.attackStrike;
}

float SwordType::Force() const
{
    return fighter.strength.attack * (isCritical ? critical : 1);
}

void SwordType::Strike(BattleTarget& target)
{
    RollCritical();
    const float attack = Force();
    // Buildings don't step aside.
    const Handle<Fighter> foe = dynamic_cast<Fighter*>(&target);
    if (!foe)
        return target.Blood(attack, &fighter);
    // The foe may have moved away since the swing began; then there is only the sound of a miss.
    if (DistanceTo(target) > Reach(target))
        return GameAudio::PlayAudio("soure_daohuiji", fighter.GetPos(), 1);

    GameAudio::PlayAudio(Random::decoration().range(0, 10) < 6 ? "soure_jizhong" : "soure_pengzhuang",
                         fighter.GetPos(), 1);
    // A heavy swing throws whatever the roll. Otherwise a warrior throws below 4, pushes from 4 to
    // 6 and merely hurts from 7 on. Moving blows do more harm: an attack of 10 becomes 15, and
    // 22.5 if it is critical as well.
    const int roll = Random::game().range(0, 10);
    const bool isThrown = isHeavy || roll < habits.throwing;
    const bool isMoved = isThrown || roll < habits.throwing + habits.pushing;
    target.Blood(isMoved ? attack * heavyBlow : attack, &fighter);
    // The handle is asked again because the foe may be gone after the hit.
    if (isMoved && foe)
        foe->Knock(foe->GetPos() - fighter.GetPos(), isThrown ? Blow::Throw : Blow::Push);
}

// --- waiting

// Behind his shield, as long as foes are about.
void SwordType::Sit()
{
    if (!IsOnAttack()) {
        crashNum = 0;
        Is_cashfangshou = true;
    }
    // The base decides first. Only if it leaves him sitting does he raise his guard, so its other
    // outcomes stand.
    FighterType::Sit();
    if (fighter.stateType == PlayStateType::sit && (IsOnAttack() ? SeesFoe() : army.isThreatened))
        fighter.stateType = PlayStateType::graud;
}

void SwordType::Wait()
{
    fighter.stateType = PlayStateType::sit;
    Sit();
}

// --- running foes down

void SwordType::Prepare(float)
{
    // The wait runs from the last renewal or change of orders, not from the try itself. Renewed at
    // 10 and spent at 13, the chance is back just after 14.
    const float now = army.battle.clock.now;
    if (!IsOnAttack()) {
        // Who has chased a foe too far goes home.
        IsBreak = IsBreak && IsInOwnHalf();
    } else if (!IsCrash && now - lastTime > crashSeconds) {
        IsCrash = true;
        lastTime = now;
    }
}

void SwordType::OrdersChanged()
{
    lastTime = army.battle.clock.now;
}

void SwordType::Charge()
{
    FighterType::Charge();
    if (fighter.foe && MayCrash())
        fighter.stateType = PlayStateType::crash;
}

// Asking uses up a try, so call it only when he would really run. The battle's veto comes first
// and costs nothing. Off attack, the flag is cleared for ambushers alone, as the exchange is not
// reached for others.
bool SwordType::MayCrash()
{
    if (!army.battle.Rules().MayCrash(fighter))
        return false;
    if (!IsOnAttack())
        return fighter.IsAmbusher() && std::exchange(Is_cashfangshou, false);
    // Farther back a monster saves his chances, and a warrior loses them.
    const bool isInFront = fighter.SetIdex() < inFront;
    // Whoever returns here keeps IsCrash and his count. A warrior farther back passes, pays for
    // the try below and is then refused by isInFront.
    if (!IsCrash || crashNum >= habits.mostCrashes || !(isInFront || army.side.isPlayer))
        return false;
    IsCrash = false;
    ++crashNum;
    return isInFront && Random::game().range(0, 10) >= 7;
}

bool SwordType::IsHurling() const
{
    return fighter.stateType == PlayStateType::crash;
}

void SwordType::Crash()
{
    const Handle<Fighter> foe = fighter.foe.get();
    if (!foe) {
        fighter.stateType = PlayStateType::charge;
        return;
    }
    WalkTo(foe->GetPos());
    fighter.GetAgent().speed += crashSpeed;
    if (DistanceTo(*foe) >= Reach(*foe))
        return;
    RunDown(*foe);
    fighter.stateType = PlayStateType::charge;
}

void SwordType::RunDown(Fighter& foe)
{
    const vec3 away = foe.GetPos() - fighter.GetPos();
    // A foe who isn't large loses half his full health, or on a roll of 9 all that he has left:
    // with a MaxHp of 80 that is 40, or everything.
    const bool isDeadly = Random::game().range(0, 10) == 9;
    if (foe.IsLarge()) {
        foe.Blood(Force(), &fighter);
        foe.Knock(away, Blow::Push);
    } else {
        foe.Blood(isDeadly ? foe.Hp : foe.MaxHp / 2, &fighter);
        foe.Knock(away, Blow::Blast);
    }
}

// --- the blade of air

void SwordType::RunAttack()
{
    // StrikeSpecially sets this flag, so he runs up for his first blade of air and stands still
    // for later ones.
    if (IsRun_Attack)
        return Stop();
    const vec3 ahead = fighter.GetPos() + vec3(0, 0, army.side.forward);
    WalkTo(fighter.foe && army.side.isPlayer ? fighter.foe->GetPos() : ahead);
}

void SwordType::StrikeSpecially()
{
    constexpr vec3 breast(0, 0.4f, 0);
    const vec3 from = fighter.GetPos();
    const vec3 to = fighter.foe ? fighter.foe->GetPos() : from + vec3(0, 0, army.side.forward);
    LookAt(to);
    IsRun_Attack = true;
    // Rolled before Force is read below, so that the shot carries this roll and not that of an
    // earlier blow.
    RollCritical();
    GameAudio::PlayAudio("soure_daorenjinqi", from, 1);
    Shot::Fire(Graded(army.side.isPlayer ? "eff_attack6_army_" : "eff_attack6_monster_", 0, lastAirBlade),
               from + breast, to + breast, Force(), fighter.shared_from_this());
}

// --- luck

void SwordType::BreezeUp(int tier, int luckyNumber)
{
    const LuckBonus luck(luckyNumber);
    fighter.strength.attackStrike = tier >= 1 ? luck.critical : 0;
    // The tiers add up: the first brings critical hits, the second rebounds, the third dodging. A
    // negative value switches rebounds off, whatever shahai is. A luckyNumber of 3 makes shahai
    // 0.2, so a hit of 50 sends back 10.
    ReboundDamage = tier >= 2 ? luck.rebound : -1;
    shahai = float(luckyNumber + 1) * 0.05f;
    hedgeNum = tier >= 3 ? luck.dodge : 0;
}

bool SwordType::Dodges() const
{
    return army.side.isPlayer && Random::game().range(0, 100) <= hedgeNum;
}

void SwordType::WasHit(float num, Fighter* attacker)
{
    if (attacker)
        PlayReboundDamage(*attacker, num);
}

void SwordType::PlayReboundDamage(Fighter& attacker, float num) const
{
    if (ReboundDamage < 0 || Random::game().range(0, 100) > ReboundDamage)
        return;
    attacker.Say("fight-rebound", reboundColour);
    // No attacker is named, so WasHit has nobody to pay back and a rebound doesn't cause another.
    attacker.Blood(num * shahai, nullptr);
}

/*
 * Lets a boss strike to a rhythm and go back to his post in between. Wait moves him and, once
 * IsReady, sets the state to charge; BeginAttack picks the clip and restarts the clock; EventEnd
 * turns attack back into charge. startAttackTime and holdsGround carry the rhythm from one to the
 * other.
 */
#include "game/army/bosses/PostGuardian.h"

#include "engine/anim/Animator.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"

// Foes who are nearer have more to fear than the long blow.
static constexpr float nearby = 3;
static constexpr float besideFence = 0.8f;
static constexpr float atPost = 0.4f;

PostGuardian::PostGuardian(Fighter& fighter, float coolingTime, float fasterCooling, const char* show)
    : BossType(fighter), coolingTime(coolingTime), fasterCooling(fasterCooling), show(show)
{
}

void PostGuardian::Start()
{
    BossType::Start();
    startAttackTime = army.battle.clock.now;
    IsBreak = false;
}

float PostGuardian::LastPrey() const
{
    // Measured from his post, not from where he stands: a post at z 20 and rayDistans 8 give 12.
    return fighter.mEndPos().z - fighter.strength.rayDistans;
}

bool PostGuardian::IsReady() const
{
    return army.battle.clock.now - startAttackTime > coolingTime;
}

// Between two blows he backs away to his post.
void PostGuardian::Wait()
{
    Stop();
    const vec3 way = fighter.mEndPos() - fighter.GetPos();
    // Within 0.4 of the post he stands still, so he doesn't jitter about the spot, and normalize
    // never gets a zero way.
    if (!holdsGround && length(way) > atPost) {
        fighter.MoveBy(normalize(way) * MoveSpeed() * delta);
        fighter.GetAnimator().setBool("Move", true);
    } else {
        fighter.GetAnimator().clearBools();
    }
    const BattleTarget* const prey = Prey();
    if (prey)
        LookAt(prey->GetPos());
    if (!IsReady())
        return;
    fighter.stateType = PlayStateType::charge;
    // That has cost him his blow. He comes again and stays, or archers would never hear from him.
    if (prey && !holdsGround && DistanceTo(*prey) > Reach(*prey)) {
        // With 3 seconds of cooling, ready at 13 now means no blow until after 16. The flag keeps
        // this from happening twice before he strikes.
        startAttackTime = army.battle.clock.now;
        holdsGround = true;
    }
}

void PostGuardian::BeginAttack(BattleTarget&)
{
    holdsGround = false;
    startAttackTime = army.battle.clock.now;
    const int roll = Random::game().range(0, 10);
    const bool isFar = Around(fighter.GetPos(), nearby).empty();
    // With nobody within 3 the roll doesn't matter. Otherwise 0 to 3 gives Attack, 4 to 7 Attack2,
    // and 8 or more Attack1.
    fighter.GetAnimator().setBool(isFar || roll >= 8 ? "Attack1" : roll >= 4 ? "Attack2" : "Attack", true);
}

void PostGuardian::EventEnd()
{
    BossType::EventEnd();
    if (fighter.stateType == PlayStateType::attack)
        fighter.stateType = PlayStateType::charge;
}

void PostGuardian::EventAttackEnd()
{
    for (const auto& fence : army.Foe().fences)
        if (DistanceTo(*fence) < besideFence)
            fence->Blood(fighter.strength.attack, &fighter);
}

void PostGuardian::Show()
{
    fighter.GetAnimator().setBool(show, true);
}

int PostGuardian::DrawIdleSeconds() const
{
    return Random::game().range(10, 20);
}

void PostGuardian::BaoZou()
{
    PowerUp();
    // IsReady reads this each time, so a wait that has already begun gets shorter too.
    coolingTime = fasterCooling;
}

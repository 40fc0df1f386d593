/*
 * Drives the ape-man from clip to blow: BeginAttack or Show switches a clip on, and EventGamePlay
 * later reads which clip is running and deals the blow that belongs to it. Face and Attack share
 * turn, so that on attack he swings round while he strikes. The rampage runs through stateType:
 * BaoZou sets graud, ClipOf picks the clip for it, and EventEnd leads back to charge and powers
 * him up.
 */
#include "game/army/bosses/MonterTypeBoss1.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/buildings/GuardTowerBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float sweepDepth = 3;
constexpr float sweepWidth = 1;
constexpr float slamRadius = 2;
constexpr float slamAttack = 1.5f;
constexpr float rampageSpeed = 0.2f;
constexpr float turnSeconds = 1;

constexpr int beats = 6;
constexpr float beatSeconds = 0.2f;

// The numbers are running upper bounds, not weights: with 4, 7 and 10 a roll of 5 fails the first
// and takes the second. They must ascend, and the last must lie above every possible roll, or
// there is no clip to dereference.
const char* oneOf(std::initializer_list<std::pair<int, const char*>> clips)
{
    const int roll = Random::game().range(0, 10);
    return std::ranges::find_if(clips, [=](const auto& clip) { return roll < clip.first; })->second;
}

} // namespace

float MonterTypeBoss1::Sight() const
{
    return BossType::Sight() * (army.Foe().IsAttacking() ? 1 : 0.5f);
}

void MonterTypeBoss1::Face(const BattleTarget& target)
{
    // An old turn is dropped first, or Attack would go on pulling him towards the former target. A
    // new one is spread over time only on attack, and not for his tower.
    turn.reset();
    if (IsOnAttack() && &target != fighter.tower.get())
        turn = {fighter.GetObj().rotation(), HeadingTo(target.GetPos())};
    else
        BossType::Face(target);
}

void MonterTypeBoss1::Attack()
{
    BossType::Attack();
    if (!turn)
        return;
    const float part = std::min((turn->seconds += delta) / turnSeconds, 1.0f);
    // Fast at first, then slower: after half a second part is 0.5 and he has done 0.75 of the
    // turn.
    fighter.GetObj().setRotation(slerp(turn->from, turn->to, part * (2 - part)));
}

bool MonterTypeBoss1::IsHurling() const
{
    return fighter.GetAnimator().isIn("Attack1");
}

void MonterTypeBoss1::BeginAttack(BattleTarget& target)
{
    const bool isFoe = &target == fighter.foe.get();
    // Only Smash, the blow of the Attack clip, reaches tower and headquarters, so a target that
    // isn't his foe gets no other clip.
    fighter.GetAnimator().setBool(isFoe ? oneOf({{4, "Attack"}, {7, "Attack2"}, {10, "Attack1"}}) : "Attack",
                                  true);
}

void MonterTypeBoss1::EventGamePlay()
{
    const std::string& clip = fighter.GetAnimator().state();
    if (clip == "Attack")
        Smash();
    else if (clip == "Attack2")
        Sweep("eff_attack2");
    else if (clip == "Attack1")
        Slam();
    else if (clip == "BaoZou")
        BeatChest(beats);
}

void MonterTypeBoss1::Sweep(const char* effect)
{
    fighter.Flash(effect, 0.5f);
    GameAudio::PlayAudio("soure_bosspugong", fighter.GetPos(), 1);
    const float attack = fighter.strength.attack;
    Hurt(Before(sweepDepth, sweepWidth), attack);
    const Army& foe = army.Foe();
    for (const auto& fence : foe.fences)
        if (IsBefore(*fence, sweepDepth, sweepWidth))
            fence->Blood(attack, &fighter);
}

void MonterTypeBoss1::Smash()
{
    Sweep("eff_attack");
    const float attack = fighter.strength.attack;
    const Army& foe = army.Foe();
    if (fighter.tower && IsBefore(*fighter.tower.get(), sweepDepth, sweepWidth))
        fighter.tower->Blood(attack, &fighter);
    // Its fall may end everything, and so comes last.
    if (foe.headquarters && IsBefore(*foe.headquarters, sweepDepth, sweepWidth))
        foe.headquarters->Blood(attack, &fighter);
}

void MonterTypeBoss1::Slam()
{
    spawnPrefab("yuanren_boss_attack1", fighter.GetPos(), 3);
    GameAudio::PlayAudio("soure_bosszhongji", fighter.GetPos(), 1);
    Tremble(0.2f);
    Throw(Around(fighter.GetPos(), slamRadius), slamAttack * fighter.strength.attack);
}

void MonterTypeBoss1::BeatChest(int times)
{
    GameAudio::PlayAudio("soure_bosschuixiong", fighter.GetPos(), 1);
    // Six beats, 0.2 seconds apart: the last comes with times at 1, a second after the first, and
    // plans no other.
    if (times > 1)
        army.battle.clock.After(
            beatSeconds, [this, times] { BeatChest(times - 1); }, this);
}

// --- the rampage: he beats his chest before he goes on

void MonterTypeBoss1::BaoZou()
{
    fighter.stateType = PlayStateType::graud;
}

const char* MonterTypeBoss1::ClipOf(PlayStateType state) const
{
    const bool beatsChest = state == PlayStateType::graud || state == PlayStateType::win;
    return beatsChest ? "JiFei" : BossType::ClipOf(state);
}

void MonterTypeBoss1::Wait()
{
    Stop();
    if (!fighter.Is_wudi())
        fighter.stateType = PlayStateType::charge;
}

void MonterTypeBoss1::EventEnd()
{
    BossType::EventEnd();
    // His strength grows only once the chest beating is over; a clip that ends in another state
    // stops here.
    if (fighter.stateType != PlayStateType::graud)
        return;
    fighter.stateType = PlayStateType::charge;
    PowerUp();
}

void MonterTypeBoss1::Grow()
{
    BossType::Grow();
    // Added, not multiplied: 1.0 becomes 1.2, and 2.0 becomes 2.2.
    fighter.strength.attackSpeed += rampageSpeed;
}

// --- waiting

void MonterTypeBoss1::Show()
{
    fighter.GetAnimator().setBool(oneOf({{3, "Win2"}, {6, "Win3"}, {8, "JiFei"}, {10, "Attack1"}}), true);
}

int MonterTypeBoss1::DrawIdleSeconds() const
{
    return Random::game().range(5, 10);
}

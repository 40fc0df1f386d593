/*
 * Turns the running clip into one of three blows: a pound that throws everybody around him, a fire
 * where his foe stands, or, for any other clip, a breath before him. The first two return early,
 * so one event brings one blow. The fire outlasts its event and goes on through Burn.
 */
#include "game/army/bosses/MonterTypeBoss3.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Fighter.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float poundRadius = 2;
constexpr float poundAttack = 1.5f;
constexpr float fireRadius = 2.5f;
constexpr float fireSeconds = 1.5f;
constexpr float burnInterval = 0.3f;

} // namespace

void MonterTypeBoss3::EventGamePlay()
{
    const std::string& clip = fighter.GetAnimator().state();
    if (clip == "Attack")
        return Pound();
    if (clip == "Attack1")
        return SetAblaze();
    GameAudio::PlayAudio("soure_penhuoguaiattack2", fighter.GetPos(), 1);
    fighter.Flash("eff_attack2", 0.5f);
    Hurt(Before(3, 1.5f), fighter.strength.attack);
}

bool MonterTypeBoss3::IsHurling() const
{
    return fighter.GetAnimator().isIn("Attack");
}

void MonterTypeBoss3::Pound()
{
    GameAudio::PlayAudio("soure_penhuoguaiattack", fighter.GetPos(), 1);
    fighter.Flash("eff_attack", 0.8f);
    Tremble(0);
    Throw(Around(fighter.GetPos(), poundRadius), poundAttack * fighter.strength.attack);
}

// When his foe has gone, the last fire flares up again.
void MonterTypeBoss3::SetAblaze()
{
    if (fighter.foe) {
        bossAttack1pos = fighter.foe->GetPos();
        GameAudio::PlayAudio("soure_penhuoguaiattack1", fighter.GetPos(), 1);
        spawnPrefab("penghuo_boss_attack1", bossAttack1pos, fireSeconds);
        Tremble(0.2f);
    }
    // Victims are sought anew at each beat, around the stored place and not the foe: who walks out
    // is spared, who walks in is hurt. At 0.3 seconds a beat, 1.5 seconds hold about five.
    Burn(fireSeconds, burnInterval,
         [this] { Hurt(Around(bossAttack1pos, fireRadius), fighter.strength.attack); });
}

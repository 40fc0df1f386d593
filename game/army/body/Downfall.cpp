/*
 * Chooses how a dying fighter falls, plays that fall and gets rid of the body. HitBy or Blasted
 * settle the way beforehand, Run plays it tick by tick, and Dissolve comes last. Whatever goes on
 * after a call has returned is started with the lease of the pooled body, and its callbacks hold
 * the body, its model or copied values, but not the fighter, who may be gone by then.
 */
#include "game/army/body/Downfall.h"

#include "engine/anim/Animator.h"
#include "engine/render/models/ModelView.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/stage/Battle.h"

namespace {

constexpr float coinSeconds = 0.6f;

// The fallen turn pale and sink, so that the living stand out among them.
constexpr float paleness = 0.78f;
constexpr float paleSeconds = 0.6f;
constexpr float graveDepth = 0.24f;

constexpr float bossLies = 0.5f;
constexpr float bodyFallsApart = 0.15f;
// Seconds from the start of the break-up until the body returns to its pool. This and the boss's
// time must stay longer than bodyFallsApart, or the body would vanish before it has faded.
constexpr float bricksFly = 0.4f;
constexpr float bossFallsApart = 1.8f;

// Bosses and bombers have a way of their own to go.
bool leavesBody(const Fighter& fighter)
{
    return fighter.type <= ArmyType::eArmyMill_4;
}

// Nothing is left of a bomber.
float secondsLying(const Fighter& fighter)
{
    return fighter.IsBoss() ? bossLies : isBomber(fighter.type) ? 0 : fighter.army.side.lyingSeconds;
}

// The dot product is positive when the two headings are less than 90 degrees apart. For a
// shooter's victim this tells a hit from behind from one in front.
bool facesTheSameWay(const Fighter& one, const Fighter& other)
{
    constexpr vec3 forward(0, 0, 1);
    return dot(one.GetObj().worldRotation() * forward, other.GetObj().worldRotation() * forward) > 0;
}

} // namespace

// The order of the checks counts: an attacker who is hurling decides the fall whatever his type
// is. An attacker who fits no branch leaves the earlier choice as it was, which is DeadPuTong at
// first.
void Downfall::HitBy(const Fighter& attacker)
{
    if (attacker.GetPlayType().IsHurling())
        GetPlayDeath = PlayDeath::DeadUp;
    else if (attacker.type == ArmyType::eArmyShooter_2)
        GetPlayDeath = facesTheSameWay(fighter, attacker) ? PlayDeath::DeadBeak : PlayDeath::Deadfoword;
    else if (attacker.type <= ArmyType::eArmyMaster_3)
        GetPlayDeath = Random::game().range(0, 10) < 6 ? PlayDeath::DeadPuTong : PlayDeath::Deadfoword;
    else if (attacker.type == ArmyType::eArmyMill_5)
        GetPlayDeath = PlayDeath::Deadfoword;
}

void Downfall::Run()
{
    // Indexed by PlayDeath, so both must keep the same order: Deadfoword is 1 and plays "Dead".
    static constexpr const char* clips[] = {"Dead2", "Dead", "Dead1", "Dead3"};
    const bool isSilent = fighter.army.side.isPlayer && fighter.army.battle.Is_LimtTime;
    // Drawn only before the first fall, since a new draw in each tick would switch on one clip
    // after another.
    if (isSilent && !hasFallen)
        GetPlayDeath = PlayDeath(Random::decoration().range(0, int(PlayDeath::DeadUp)));
    const bool isOrdinary = leavesBody(fighter);
    fighter.GetAnimator().setBool(isOrdinary ? clips[int(GetPlayDeath)] : "Dead", true);
    // The exchange gives back the old value, so everything below happens in the first tick only,
    // while the clip's flag is set again in each.
    if (std::exchange(hasFallen, true))
        return;
    if (isOrdinary)
        TurnPale();
    if (!isSilent)
        Announce();
}

void Downfall::TurnPale() const
{
    Object& body = fighter.GetObj();
    ModelView& model = body.get<ModelView>("mode");
    // A model without a "fallen" colour keeps its own look.
    const auto fallen = model.colours().find("fallen");
    if (fallen == model.colours().end())
        return;
    const vec3 pale(fallen->second);
    tween::value(PoolManager::LeaseOf(body), 0, paleness, paleSeconds, [&model, pale](float alpha) {
        model.veil = {pale, alpha};
    });
}

void Downfall::Announce() const
{
    if (isBomber(fighter.type))
        GameAudio::PlayAudio("soure_zhadanrenbaozha");
    else
        GameAudio::PlayAudio(fighter.GetPlayType().DeathSound(), fighter.GetPos(), 1);
    SDKManager::ImpactFeedBack(0);
    fighter.Flash("eff_jinbi", coinSeconds);
}

// Three steps follow each other: the body lies, fades, and goes back to the pool. A boss lies for
// 0.5 seconds and is returned 1.8 seconds later, 2.3 in all; a bomber lies for 0 and is returned
// after 0.4.
void Downfall::Dissolve() const
{
    Object& body = fighter.GetObj();
    const Lease& lease = PoolManager::LeaseOf(body);
    const float lying = secondsLying(fighter);
    // The sinking takes just as long as the body lies, so it is at its lowest when it begins to
    // fall apart.
    if (leavesBody(fighter))
        tween::value(lease, 0, -graveDepth, lying, [&mode = body.get("mode")](float height) {
            mode.setPosition({0, height, 0});
        });
    CoroutineHelper::DelayRunByTime(
        lying,
        [&body, &lease, type = fighter.type] {
            body.get("eff_dead").setActive(true);
            if (!isBomber(type))
                GameAudio::PlayAudio(isBoss(type) ? "baozha" : "soure_siwangxiaoshi", body.worldPosition(),
                                     1);
            ModelView& model = body.get<ModelView>("mode");
            tween::value(lease, 0, 1, bodyFallsApart, [&model](float fade) { model.fade = fade; });
            CoroutineHelper::DelayRunByTime(
                isBoss(type) ? bossFallsApart : bricksFly, [&body] { PoolManager::Instance().Unspawn(body); },
                &lease);
        },
        &lease);
}

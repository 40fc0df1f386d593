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
constexpr float bombersVolume = 0.5f;

// The fallen lose their colours, so that the living stand out among them.
constexpr Colour dust{0.72f, 0.68f, 0.63f, 0.72f};
constexpr float dustSeconds = 0.6f;

constexpr float bossLies = 0.5f;
constexpr float bodyFallsApart = 0.15f;
constexpr float bricksFly = 0.4f;
constexpr float bossFallsApart = 1.8f;

// Nothing is left of a bomber.
float secondsLying(const Fighter& fighter)
{
    return fighter.IsBoss() ? bossLies : isBomber(fighter.type) ? 0 : fighter.army.side.lyingSeconds;
}

bool facesTheSameWay(const Fighter& one, const Fighter& other)
{
    constexpr vec3 forward(0, 0, 1);
    return dot(one.GetObj().worldRotation() * forward, other.GetObj().worldRotation() * forward) > 0;
}

} // namespace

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
    static constexpr const char* clips[] = {"Dead2", "Dead", "Dead1", "Dead3"};
    const bool isSilent = fighter.army.side.isPlayer && fighter.army.battle.Is_LimtTime;
    if (isSilent && !hasFallen)
        GetPlayDeath = PlayDeath(Random::decoration().range(0, int(PlayDeath::DeadUp)));
    const bool hasOneClip = fighter.type > ArmyType::eArmyMill_4;
    fighter.GetAnimator().setBool(hasOneClip ? "Dead" : clips[int(GetPlayDeath)], true);
    if (std::exchange(hasFallen, true))
        return;
    if (!hasOneClip)
        TurnToDust();
    if (!isSilent)
        Announce();
}

void Downfall::TurnToDust() const
{
    Object& body = fighter.GetObj();
    tween::value(PoolManager::LeaseOf(body), 0, dust.a, dustSeconds,
                 [&model = body.get<ModelView>("mode")](float alpha) {
                     model.veil = {vec3(dust), alpha};
                 });
}

void Downfall::Announce() const
{
    if (isBomber(fighter.type))
        GameAudio::PlayAudio("soure_zhadanrenbaozha", bombersVolume);
    else
        GameAudio::PlayAudio(fighter.GetPlayType().DeathSound(), fighter.GetPos(), 1);
    SDKManager::ImpactFeedBack(0);
    fighter.Flash("eff_jinbi", coinSeconds);
}

void Downfall::Dissolve() const
{
    Object& body = fighter.GetObj();
    const Lease& lease = PoolManager::LeaseOf(body);
    CoroutineHelper::DelayRunByTime(
        secondsLying(fighter),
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

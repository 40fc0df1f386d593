#include "game/army/Fighter.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "engine/render/ModelView.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/army/Army.h"
#include "game/army/Counter.h"
#include "game/army/FighterBody.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/kinds/makeKind.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

namespace {

// Until then a new fighter only stands there.
constexpr float secondsToLife = 0.1f;

constexpr float sparkSeconds = 0.2f;
constexpr float pales = 0.7f;
constexpr float bossPales = 0.25f;
constexpr float shoveSpeed = 6;
constexpr float overHead = 0.8f;
constexpr Colour doubleHarm{1, 0.45f, 0.35f, 1};

constexpr float bodyFallsApart = 0.15f;
constexpr float bricksFly = 0.4f;
constexpr float bossFallsApart = 1.8f;

const char* clipOf(PlayDeath death)
{
    static constexpr const char* clips[] = {"Dead2", "Dead", "Dead1", "Dead3"};
    return clips[int(death)];
}

// Until a body falls apart. Longer, and nobody would see the fight for the dead.
float secondsLying(const Fighter& fighter)
{
    return fighter.IsBoss() ? 0.5f : isBomber(fighter.type) ? 0 : 1;
}

} // namespace

Fighter::Fighter(Army& army, ArmyType type, Object& body, float scale)
    : BattleTarget(army), type(type), mobj(&body), agent(body.component<Agent>()),
      animator(body.component<Animator>()), playtype(makeKind(*this))
{
    body.setScale(scale);
    body.setAngles({0, army.side.yaw(), 0});
    body.get<FighterBody>("").Bind(this);
    agent->setEnabled(false);
    agent->acceleration = army.side.acceleration;
    agent->radius = army.side.startRadius;
    if (type == ArmyType::eArmyMill_4)
        Is_zao = std::exchange(army.needsBuilder, false);
}

Fighter::~Fighter() = default;

void Fighter::SetMessage(const Strength& given)
{
    strength = base = given;
    Hp = MaxHp = given.hp;
    agent->speed = given.moveSpeed;
}

void Fighter::Run(float SecTime)
{
    const bool wasAlive = age >= secondsToLife;
    age += SecTime;
    if (age < secondsToLife)
        return;
    if (!wasAlive) {
        agent->setEnabled(true);
        Glow(Is_big || Is_jingying || isMutant);
        playtype->Start();
    }
    army.battle.Rules().Tick(*this, SecTime);
    playtype->Run(SecTime);
    if (shove != 0) {
        const float step = std::clamp(shove, -shoveSpeed * SecTime, shoveSpeed * SecTime);
        shove -= step;
        mobj->setWorldPosition(GetPos() + vec3(0, 0, step));
    }
}

vec3 Fighter::GetPos() const
{
    return mobj->worldPosition();
}

bool Fighter::Is_baTi() const
{
    return army.battle.clock.now < shieldedUntil;
}

void Fighter::Glow(bool isOn) const
{
    Show("eff_jingyingguai", isOn);
}

void Fighter::Show(const char* child, bool isShown) const
{
    if (Object* const effect = mobj->find(child))
        effect->setActive(isShown);
}

void Fighter::Flash(const char* child, float seconds) const
{
    Object* const effect = mobj->find(child);
    if (!effect || effect->isActiveSelf())
        return;
    effect->setActive(true);
    CoroutineHelper::DelayRunByTime(
        seconds, [effect] { effect->setActive(false); }, &PoolManager::LeaseOf(*mobj));
}

void Fighter::Blood(float num, Fighter* attacker)
{
    if (!IsAlive() || Is_wudi || Is_baTi() || !army.battle.IsFighting())
        return;
    army.wasHit = true;
    BattleRules& rules = army.battle.Rules();
    if (rules.IsSpared(*this))
        return;
    Random& random = Random::game();
    if (random.range(0, 100) <= playtype->DodgePercent())
        return Say("fight-dodge", white);

    if (attacker)
        num *= counterFactor(attacker->type, type);
    num = rules.BeforeHit(*this, num, attacker);
    num *= stateType == PlayStateType::graud ? std::min(army.side.readyInjury, Injury) : Injury;
    Wound(num, attacker);
    rules.AfterHit(*this, num, attacker);

    if (type == ArmyType::eArmyMill_4 && Hp <= MaxHp * army.side.minersCourage && !army.side.isGoldRush)
        Is_millBeak = true;
    if (!attacker)
        return;
    if (attacker->Is_crit)
        Say("fight-critical", doubleHarm);
    if (attacker->type == ArmyType::eArmySword_1 && !IsBoss())
        shove += attacker->army.side.forward * (random.range(0, 10) > 5 ? 1 : 0.5f);
    ChooseDeath(*attacker);
    playtype->PlayReboundDamage(*attacker, num);
}

void Fighter::ZhaDanBlood(float num)
{
    if (!IsAlive())
        return;
    Wound(num, nullptr);
    GetPlayDeath = PlayDeath::DeadBeak;
}

void Fighter::Wound(float num, Fighter* attacker)
{
    Hp -= num;
    Flash("effdiaoxue", sparkSeconds);
    mobj->get<ModelView>("mode").flash(IsBoss() ? bossPales : pales);
    OnHit(num, attacker);
}

void Fighter::FallSilently()
{
    Hp = 0;
    isSilent = true;
    GetPlayDeath = PlayDeath(Random::decoration().range(0, int(PlayDeath::DeadUp)));
}

bool Fighter::IsLeader() const
{
    return !army.side.isPlayer && (Is_big || Is_jingying);
}

void Fighter::Say(const char* key, Colour colour) const
{
    army.battle.view.StartFlyTxt1(GetPos() + vec3(0, overHead, 0),
                                  LocalizationManager::Instance().GetValue(key), colour);
}

void Fighter::ChooseDeath(const Fighter& attacker)
{
    if (attacker.type == ArmyType::eArmyShooter_2) {
        const vec3 forward(0, 0, 1);
        const bool fromBehind =
            dot(mobj->worldRotation() * forward, attacker.GetObj().worldRotation() * forward) > 0;
        GetPlayDeath = fromBehind ? PlayDeath::DeadBeak : PlayDeath::Deadfoword;
    } else if (attacker.stateType == PlayStateType::crash ||
               (attacker.type == ArmyType::eArmyBoss_xingxing_6 && attacker.animator->isIn("Attack1")) ||
               (attacker.type == ArmyType::eArmyBoss_penghuo_8 && attacker.animator->isIn("Attack"))) {
        GetPlayDeath = PlayDeath::DeadUp;
    } else if (attacker.type <= ArmyType::eArmyMaster_3) {
        GetPlayDeath = Random::game().range(0, 10) < 6 ? PlayDeath::DeadPuTong : PlayDeath::Deadfoword;
    } else if (attacker.type == ArmyType::eArmyMill_5) {
        GetPlayDeath = PlayDeath::Deadfoword;
    }
}

void Fighter::Knock(vec3 away, bool isUp)
{
    if (playtype->StandsFirm() || !army.battle.IsFighting())
        return;
    BreakV3 = away;
    IsJituiAndJifei = isUp;
    stateType = PlayStateType::beatBack;
}

void Fighter::BlowUp(vec3 away)
{
    if (playtype->StandsFirm() || !army.battle.IsFighting())
        return;
    BreakV3 = away;
    stateType = PlayStateType::blowUp;
}

void Fighter::Afflict(PlayStateType state, float seconds)
{
    stateType = state;
    afflictedUntil = army.battle.clock.now + seconds;
}

void Fighter::Heal(float num)
{
    if (IsAlive())
        Hp = std::min(Hp + num, MaxHp);
}

void Fighter::Dead(float SecTime)
{
    agent->setDestination(GetPos());
    animator->setBool(IsBoss() ? "Dead" : clipOf(GetPlayDeath), true);
    if (GetPlayDeath == PlayDeath::DeadUp && length(BreakV3) > 0) {
        const float speed = glm::mix(army.side.lastFlight, 3.0f, std::min(animator->normalisedTime(), 1.0f));
        mobj->setWorldPosition(GetPos() + normalize(BreakV3) * speed * SecTime);
    }
    if (std::exchange(hasFallen, true))
        return;
    // Others may take its place at once, even if a shot of it is still on its way.
    foe = nullptr;
    cart = nullptr;
    fence = nullptr;
    tower = nullptr;
    field = nullptr;
    if (!isSilent)
        GameAudio::PlayAudio(playtype->DeathSound(), GetPos(), 1);
    Flash("eff_jinbi", 0.6f);
}

void Fighter::PlayDead()
{
    const auto self = shared_from_this();
    playtype->PlayDead();
    agent->setEnabled(false);
    Glow(false);
    army.Remove(*this);
    OnRemoved();
    Dissolve();
}

void Fighter::ZhaDanRenDead()
{
    const auto self = shared_from_this();
    army.Remove(*this);
    PoolManager::Instance().Unspawn(*mobj);
}

void Fighter::Dismiss()
{
    Hp = 0;
    PoolManager::Instance().Unspawn(*mobj);
}

void Fighter::Dissolve()
{
    // The body outlives its fighter.
    Object& body = *mobj;
    const Lease& lease = PoolManager::LeaseOf(body);
    CoroutineHelper::DelayRunByTime(
        secondsLying(*this),
        [&body, &lease, isBoss = IsBoss()] {
            if (Object* const bricks = body.find("eff_dead"))
                bricks->setActive(true);
            GameAudio::PlayAudio(isBoss ? "baozha" : "soure_siwangxiaoshi", body.worldPosition(), 1);
            ModelView& model = body.get<ModelView>("mode");
            tween::value(lease, 0, 1, bodyFallsApart, [&model](float fade) { model.fade = fade; });
            CoroutineHelper::DelayRunByTime(
                isBoss ? bossFallsApart : bricksFly, [&body] { PoolManager::Instance().Unspawn(body); },
                &lease);
        },
        &lease);
}

/*
 * Takes a fighter from birth to removal, while its kind decides what it does each tick. Run waits
 * a moment, brings it to life, then lets the rules, the kind and the pushes act in that order.
 * Hits come in through Blood, or ZhaDanBlood for blasts, and meet in Wound, which takes the
 * health. Dead plays out the fall, and PlayDead or ZhaDanRenDead takes it off the army's list;
 * Dismiss is for an army that has emptied its list itself.
 */
#include "game/army/Fighter.h"

#include "engine/anim/Animator.h"
#include "engine/field/Agent.h"
#include "engine/render/models/ModelView.h"
#include "game/app/core/CoroutineHelper.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/app/panels/LocalizationManager.h"
#include "game/army/Army.h"
#include "game/army/body/FighterBody.h"
#include "game/army/buildings/FieldBase.h"
#include "game/army/buildings/JianTaBase.h"
#include "game/army/buildings/ResistBase.h"
#include "game/army/hits/Counter.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/kinds/makeKind.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

namespace {

// Until then a new fighter only stands there.
constexpr float secondsToLife = 0.1f;

constexpr float bleedingSeconds = 1;
constexpr float pales = 0.7f;
constexpr float bossPales = 0.25f;
// Where words begin: over a monster they leave room for his numbers.
constexpr float overHead = 0.8f;
constexpr float overNumbers = 1;

// Metres by which a sword drives its victim back.
float shoveOfSword()
{
    return Random::game().range(0, 10) > 5 ? 1 : 0.5f;
}

} // namespace

// makeKind is given a fighter whose body isn't bound yet and whose strength SetMessage has still
// to bring. The agent stays off until ComeToLife.
Fighter::Fighter(Army& army, ArmyType type, Object& body, float scale)
    : BattleTarget(army), type(type), mobj(&body), agent(body.component<Agent>()),
      animator(body.component<Animator>()), playtype(makeKind(*this)), stagger(army.side), age(-secondsToLife)
{
    body.setScale(scale);
    body.setAngles({0, army.side.yaw(), 0});
    body.get<FighterBody>("").Bind(this);
    agent->setEnabled(false);
    agent->acceleration = army.side.acceleration;
    agent->radius = army.side.startRadius;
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
    // The shield's time runs even before he comes to life.
    if (Is_wudi() && (shieldLeft -= SecTime) <= 0)
        Show("eff_wudi", false);
    // Read before age moves on: with ticks of 0.04, age goes from -0.1 to -0.06, -0.02 and 0.02,
    // so the third tick, and no other, brings him to life.
    const bool isNew = age < 0;
    age += SecTime;
    if (age < 0)
        return;
    if (isNew)
        ComeToLife();
    army.battle.Rules().Tick(*this, SecTime);
    playtype->Run(SecTime);
    MoveBy(stagger.Shoved(SecTime));
}

void Fighter::ComeToLife()
{
    agent->setEnabled(true);
    Show("eff_jingyingguai", rank != Rank::Ordinary);
    playtype->Start();
}

bool Fighter::IsLeader() const
{
    return !army.side.isPlayer && (Is_big() || Is_jingying());
}

bool Fighter::IsAmbusher() const
{
    constexpr int ambushers = 8;
    return army.formationType == FormationType::FormationFive && index < ambushers;
}

void Fighter::TakePlace(int index, vec3 inFormation)
{
    this->index = index;
    formationPlace = inFormation;
}

// --- being hit

void Fighter::Blood(float num, Fighter* attacker)
{
    if (!IsAlive() || Is_wudi() || !army.battle.IsFighting())
        return;
    // Set even when the hit is then spared or dodged; RunTowers raises the towers on it.
    army.wasHit = true;
    BattleRules& rules = army.battle.Rules();
    if (rules.IsSpared(*this))
        return;
    if (playtype->Dodges())
        return Say("fight-dodge", white);

    // The factors multiply: a hit of 10 with a counter of 1.5, which the rules leave alone, and an
    // Injury of 0.5 takes 7.5.
    if (attacker)
        num *= counterFactor(attacker->type, type);
    num = rules.BeforeHit(*this, num, attacker);
    // On guard the smaller one counts: a readyInjury of 0.6 beats an Injury of 1, but not one of
    // 0.5.
    num *= stateType == PlayStateType::graud ? std::min(army.side.readyInjury, playtype->Injury())
                                             : playtype->Injury();
    Wound(num, attacker);
    rules.AfterHit(*this, num, attacker);
    playtype->WasHit(num, attacker);
    if (!attacker)
        return;

    if (attacker->playtype->Is_crit())
        Say("fight-critical", Color_DoubleHarm);
    // Bosses and the enemy's bomber aren't pushed, as they come after eArmyMill_5 in the enum.
    if (attacker->type == ArmyType::eArmySword_1 && type <= ArmyType::eArmyMill_5)
        stagger.Shove(shoveOfSword());
    downfall.HitBy(*attacker);
}

void Fighter::ZhaDanBlood(float num)
{
    // Unlike Blood, a blast goes past shield, dodging and the rules, and its number is taken as it
    // is.
    if (!IsAlive())
        return;
    Wound(num, nullptr);
    downfall.Blasted();
}

void Fighter::Wound(float num, Fighter* attacker)
{
    Hp -= num;
    Flash("effdiaoxue", bleedingSeconds);
    mobj->get<ModelView>("mode").flash(IsBoss() ? bossPales : pales);
    OnHit(num, attacker);
}

void Fighter::Knock(vec3 away, Blow blow)
{
    if (playtype->StandsFirm() || !army.battle.IsFighting())
        return;
    stagger.Knock(away, blow);
    stateType = blow == Blow::Blast ? PlayStateType::blowUp : PlayStateType::beatBack;
}

void Fighter::Shield(float seconds)
{
    shieldLeft = seconds;
    Show("eff_wudi", true);
}

void Fighter::Heal(float num)
{
    // Healing doesn't bring back the dead.
    if (IsAlive())
        Hp = std::min(Hp + num, MaxHp);
}

// --- its end

void Fighter::Dead(float SecTime)
{
    // Others may take its place at once, even if a shot of it is still on its way.
    foe = nullptr;
    cart = nullptr;
    fence = nullptr;
    tower = nullptr;
    field = nullptr;
    // His own place as the goal stops the walk.
    agent->setDestination(GetPos());
    downfall.Run();
    if (downfall.IsThroughTheAir())
        MoveBy(stagger.Flung(ClipPart(), SecTime));
    // Only a clip tells when he lies there, and a damaged figure has none.
    if (!animator->clip())
        PlayDead();
}

void Fighter::PlayDead()
{
    // Remove drops the list's share in him, and the steps after it still use him.
    const auto self = shared_from_this();
    playtype->PlayDead();
    agent->setEnabled(false);
    for (const char* const glow : {"eff_jingyingguai", "eff_wudi", "eff_jiagongjili"})
        Show(glow, false);
    army.Remove(*this);
    OnRemoved();
    downfall.Dissolve();
}

void Fighter::ZhaDanRenDead()
{
    // Keeps mobj readable after Remove. The body goes back to the pool at once, without PlayDead's
    // dissolving.
    const auto self = shared_from_this();
    army.Remove(*this);
    PoolManager::Instance().Unspawn(*mobj);
}

void Fighter::Dismiss()
{
    // Whoever still holds him finds him without health.
    Hp = 0;
    PoolManager::Instance().Unspawn(*mobj);
}

// --- its body

vec3 Fighter::GetPos() const
{
    return mobj->worldPosition();
}

void Fighter::MoveBy(vec3 way) const
{
    if (way != vec3(0))
        mobj->setWorldPosition(GetPos() + way);
}

float Fighter::ClipPart() const
{
    // Capped, so that Flung gets no more than the whole clip.
    return std::min(animator->normalisedTime(), 1.0f);
}

void Fighter::Speak() const
{
    static constexpr const char* voices[] = {"sound_qingnian1", "sound_shaonian1", "sound_zhengtai1",
                                             "sound_dashu1"};
    // One voice for each of the first four kinds; a later kind would read past the array, hence
    // the check.
    if (type <= ArmyType::eArmyMill_4)
        GameAudio::PlayAudio(voices[int(type)]);
}

void Fighter::Say(const char* key, Colour colour) const
{
    army.battle.view.StartFlyTxt1(GetPos() + vec3(0, army.side.isPlayer ? overHead : overNumbers, 0),
                                  localText(key), colour);
}

void Fighter::Show(const char* child, bool isShown) const
{
    if (Object* const effect = mobj->find(child))
        effect->setActive(isShown);
}

void Fighter::Flash(const char* child, float seconds) const
{
    Object* const effect = mobj->find(child);
    // An effect that is already on is left alone, so hits in quick succession share one timer and
    // don't prolong it.
    if (!effect || effect->isActiveSelf())
        return;
    effect->setActive(true);
    CoroutineHelper::DelayRunByTime(
        seconds, [effect] { effect->setActive(false); }, &PoolManager::LeaseOf(*mobj));
}

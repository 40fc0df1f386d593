/*
 * Drives a crossbow cart to its place, shoots its bow, and takes damage until the cart is a wreck.
 * A shot has two halves: LaunchArrows starts the attack clip, and the clip's event calls
 * AnimtorFir, which lets the bolt go. isFiring joins them, set by the first and cleared by the
 * second, so that taps in between do nothing.
 */
#include "game/modes/reward/Brossbow.h"

#include "engine/anim/Animator.h"
#include "game/app/core/GameAudio.h"
#include "game/app/core/PoolManager.h"
#include "game/army/hits/AnimationEvent.h"
#include "game/army/hits/Shot.h"
#include "game/army/hits/TriggerEnter.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

static constexpr float width = 0.5f;
static constexpr float bowSpeed = 4;
static constexpr vec3 muzzle{0, 0.7f, 1};
static constexpr float loadSeconds = 0.3f;
static constexpr float sparkSeconds = 0.3f;
static constexpr float wreckSeconds = 1.5f;
static constexpr float monterBaseZ = 35;
static constexpr float turnSeconds = 0.5f;

// The speed is 6, 7 or 8, drawn once for each cart, so carts that start together arrive apart: 11
// units take from about 1.4 to 1.8 seconds.
Brossbow::Brossbow(Army& army, vec3 start, vec3 endPos, float hp)
    : BattleTarget(army), mObj(&spawnPrefab("crossbowcar", start)), mPos(start), mEndPos(endPos),
      m_move(float(Random::game().range(6, 9)))
{
    Hp = MaxHp = hp;
    girth = width;
    // The prefab comes from a pool, so the turn, the hidden bolt and the bow's flags that an
    // earlier cart may have left on it are put back.
    mObj->setAngles(vec3(0));
    mObj->get<TriggerEnter>("").setMessage(this);
    mObj->get("wujian_new_nujian").setActive(true);
    Animator& bow = mObj->get<Animator>("Bow");
    bow.clearBools();
    bow.speed = bowSpeed;
    // Holds a handle instead of the bare pointer, so a clip that outlasts the cart calls nobody.
    mObj->get<AnimationEvent>("Bow").AttackCall = [cart = Handle<Brossbow>(this)] {
        if (cart)
            cart->AnimtorFir();
    };
}

void Brossbow::Update(float SecTime)
{
    if (!IsAlive())
        return;
    // Has to land exactly on the end, because Is_move compares the two positions. Only z changes,
    // so start and end must agree in x and y.
    mPos.z = std::min(mPos.z + m_move * SecTime, mEndPos.z);
    mObj->setWorldPosition(mPos);
    sparksFor -= SecTime;
    mObj->get("effshouji").setActive(sparksFor > 0);
}

void Brossbow::LaunchArrows()
{
    // The exchange stands last: were the flag set for a cart that still drives, no clip would run
    // to clear it, and the cart would never shoot.
    if (!IsAlive() || Is_move() || std::exchange(isFiring, true))
        return;
    ShowBoltSoon(Bolt::Gone);
    Animator& bow = mObj->get<Animator>("Bow");
    bow.setBool("IsAttack", true);
    // The last shot may have gone in this very tick, and its clip be still running.
    bow.play("Attack");
}

void Brossbow::TurnToMonster()
{
    // Finds the first near one in the army's list, which need not be the nearest.
    const auto& monsters = army.Foe().fighters;
    const auto near = std::ranges::find_if(
        monsters, [](const auto& monster) { return monster->GetPos().z <= monterBaseZ; });
    if (!IsAlive() || near == monsters.end())
        return;
    // A yaw of 0 looks along z. A monster 5 further in x and 5 further in z gives 45 degrees.
    const vec3 way = (*near)->GetPos() - mPos;
    tween::value(PoolManager::LeaseOf(*mObj), mObj->angles().y, glm::degrees(std::atan2(way.x, way.z)),
                 turnSeconds, [&cart = *mObj](float yaw) {
                     cart.setAngles({0, yaw, 0});
                 });
}

void Brossbow::AnimtorFir()
{
    isFiring = false;
    mObj->get<Animator>("Bow").clearBools();
    ShowBoltSoon(Bolt::Loaded);
    // A bolt has no attack of its own: it takes a share of whom it hits.
    Shot::Fire("jian", mPos + muzzle, mPos + muzzle + vec3(0, 0, 1), 0, army);
    GameAudio::PlayAudio("soure_gongjiansheji", mPos, 1);
}

void Brossbow::ShowBoltSoon(Bolt bolt)
{
    // Gone and Loaded wait equally long, so they take effect in the order they were asked for.
    // Life is checked when the time is up, since a wrecked cart has given its object back to the
    // pool by then.
    army.battle.clock.After(
        loadSeconds,
        [this, bolt] {
            if (IsAlive())
                mObj->get("wujian_new_nujian").setActive(bolt == Bolt::Loaded);
        },
        this);
}

void Brossbow::Blood(float num, Fighter*)
{
    // Further hits on a wreck stop here, so Dead gives the object back only once.
    if (!IsAlive())
        return;
    Hp -= num;
    sparksFor = sparkSeconds;
    if (Hp <= 0)
        Dead();
}

void Brossbow::Dead()
{
    spawnPrefab("chuanludead", mPos, wreckSeconds);
    GameAudio::PlayAtCamera("soure_zhangaiwubaozha");
    PoolManager::Instance().Unspawn(*mObj);
}

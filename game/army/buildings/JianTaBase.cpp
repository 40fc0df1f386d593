/*
 * Lets a bow on a tower pick a foe, aim and shoot. Run chooses the foe and starts the Attack clip;
 * the clip's event calls Shoot, so the animation sets the pace. Run doesn't call the one in
 * Building, which is why the bar that ShowUp switches on isn't hidden after a while.
 */
#include "game/army/buildings/JianTaBase.h"

#include "engine/anim/Animator.h"
#include "engine/field/Obstacle.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/AnimationEvent.h"
#include "game/army/hits/Shot.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"

namespace {

constexpr float sight = 10;
constexpr float width = 0.5f;
constexpr float turning = 5;

constexpr float untilBow = 1;
constexpr float dustSeconds = 1;
constexpr float ruinSeconds = 1.5f;

} // namespace

JianTaBase::JianTaBase(Army& army, Object& object, float hp, float attack)
    : Building(army, object, hp), attack(attack)
{
    girth = width;
    // The handle, unlike a bare this, lets the event find out that the tower is gone.
    object.get<AnimationEvent>("gongjian").AttackCall = [tower = Handle<JianTaBase>(this)] {
        if (tower)
            tower->Shoot();
    };
    object.get("gongjian").setActive(false);
    object.get<Obstacle>("").setEnabled(true);
    army.battle.clock.After(
        untilBow, [this] { mObj->get("gongjian").setActive(true); }, this);
}

void JianTaBase::Run(float SecTime)
{
    if (Hp <= 0 || !army.battle.IsFighting())
        return;
    const auto isNear = [&](const Fighter& other) {
        return other.IsAlive() && distance(other.GetPos(), GetPos()) <= sight;
    };
    // A foe is kept until it dies or goes beyond 10. The next is sought a frame later, and is the
    // first in the army's order, not the nearest.
    if (foe && !isNear(*foe.get()))
        foe = nullptr;
    else if (!foe)
        for (const auto& other : army.Foe().fighters)
            if (!foe && isNear(*other))
                foe = other.get();

    Object& bow = mObj->get("gongjian");
    Animator& animator = bow.get<Animator>("");
    if (!foe) {
        animator.clearBools();
        // Back to straight ahead by a share of the rest: 0.1 at 0.02 seconds a frame. The cap
        // keeps a long frame from overshooting.
        bow.setRotation(slerp(bow.rotation(), fromAngles(vec3(0)), std::min(turning * SecTime, 1.0f)));
        return;
    }
    animator.setBool("Attack", true);
    const vec3 way = foe->GetPos() - GetPos();
    // The heading in the world less the tower's own: a foe towards x lies at 90, so with the tower
    // at 180 the bow turns to -90.
    bow.setAngles({0, glm::degrees(std::atan2(way.x, way.z)) - mObj->angles().y, 0});
}

void JianTaBase::Shoot()
{
    constexpr vec3 above(0, 0.5f, 0);
    // The clip's event comes later than Run's choice, and the foe may have died since.
    if (foe && foe->IsAlive())
        Shot::Fire(army.side.isPlayer ? "fangyutagongjianplay" : "fangyutagongjianmonter",
                   mObj->get("gongjian").worldPosition() + above, foe->GetPos() + above, attack, army);
}

void JianTaBase::ShowUp()
{
    if (Hp <= 0 || isUp)
        return;
    isUp = true;
    hpShow.ChangeHp(Hp, MaxHp);
    spawnPrefab("eff_xiaogaichuxian", GetPos(), dustSeconds);
}

void JianTaBase::Freeze(bool isFrozen)
{
    mObj->get<Animator>("gongjian").setEnabled(!isFrozen);
}

void JianTaBase::Dead()
{
    Crumble();
    mObj->get("gongjian").setActive(false);
    // The ruin stands in the way for a moment.
    army.battle.clock.After(
        ruinSeconds, [this] { mObj->setActive(false); }, this);
}

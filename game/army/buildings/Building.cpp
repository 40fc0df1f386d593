/*
 * Keeps the health that buildings share and shows its changes. Blood is the path of a hit: it
 * takes what Harm allows, updates the bar, calls ShowHit and, at zero, Dead. Subclasses change
 * these steps, not their order.
 */
#include "game/army/buildings/Building.h"

#include "engine/render/models/ModelView.h"
#include "game/army/Army.h"
#include "game/army/hits/TriggerEnter.h"
#include "game/army/stage/Battle.h"

static constexpr float pales = 0.35f;

Building::Building(Army& army, Object& object, float hp)
    : BattleTarget(army), mObj(&object), hpShow(object.find("HpShow"), !army.side.isPlayer)
{
    Hp = MaxHp = hp;
    object.setActive(true);
    object.setAngles({0, army.side.yaw(), 0});
    object.get<TriggerEnter>("").setMessage(this);
    object.get("mode").setActive(true);
    object.get("effdead").setActive(false);
    object.get("eff_jianyibudao").setActive(false);
}

vec3 Building::GetPos() const
{
    return mObj->worldPosition();
}

bool Building::IsAlive() const
{
    return Hp > 0 && mObj && mObj->isActive();
}

void Building::Blood(float num, Fighter*)
{
    // IsAlive is virtual, so an arrow tower that isn't raised takes nothing. It also keeps a ruin
    // from dying twice.
    if (!IsAlive() || !army.battle.IsFighting())
        return;
    Hp -= Harm(num);
    army.BuildingHit();
    mObj->get<ModelView>("mode").flash(pales);
    hpShow.ChangeHp(Hp, MaxHp);
    ShowHit(num);
    if (Hp <= 0)
        Dead();
}

void Building::Grow(float maxHp)
{
    // Must come before MaxHp changes: 60 of 100 grown to 150 gives 110, still 40 short. A smaller
    // maximum can't kill it, as 1 is left.
    if (Hp > 0)
        Hp = std::max(Hp + maxHp - MaxHp, 1.0f);
    MaxHp = maxHp;
}

void Building::Heal(float share)
{
    if (!IsAlive())
        return;
    // 40 of 100 with a share of 0.5 becomes 70.
    Hp = std::min(Hp + (MaxHp - Hp) * share, MaxHp);
    // It shows each time that it is switched on.
    Object& effect = mObj->get("eff_jianyibudao");
    effect.setActive(false);
    effect.setActive(true);
}

void Building::Crumble()
{
    HideHpShow();
    mObj->get("mode").setActive(false);
    mObj->get("effdead").setActive(true);
}

#include "game/army/buildings/JianTaBase.h"

#include "engine/anim/Animator.h"
#include "engine/field/Obstacle.h"
#include "game/army/Army.h"
#include "game/army/Fighter.h"
#include "game/army/hits/AnimationEvent.h"
#include "game/battle/ModeLogicBase.h"

static constexpr float sight = 10;
static constexpr float width = 0.5f;

JianTaBase::JianTaBase(Army& army, Object& object, float hp, float attack)
    : Building(army, object, hp), attack(attack)
{
    girth = width;
    // The bolt that flies there comes with the shots.
    object.get<AnimationEvent>("gongjian").AttackCall = [this] {
        if (foe)
            foe->Blood(this->attack, nullptr);
    };
    object.get<Obstacle>("").setEnabled(false);
}

void JianTaBase::Run(float SecTime)
{
    Building::Run(SecTime);
    if (Hp <= 0 || !army.battle.IsEnd)
        return;
    const auto isNear = [&](const Fighter& other) {
        return other.IsAlive() && distance(other.GetPos(), GetPos()) <= sight;
    };
    if (foe && !isNear(*foe.get()))
        foe = nullptr;
    else if (!foe)
        for (const auto& other : army.Foe().fighters)
            if (!foe && isNear(*other))
                foe = other.get();

    Object& bow = mObj->get("gongjian");
    Animator& animator = bow.get<Animator>("");
    if (!foe)
        return animator.clearBools();
    animator.setBool("Attack", true);
    const vec3 way = foe->GetPos() - GetPos();
    bow.setAngles({0, glm::degrees(std::atan2(way.x, way.z)) - mObj->angles().y, 0});
}

void JianTaBase::ShowUp()
{
    if (Hp <= 0)
        return;
    isUp = true;
    mObj->get<Obstacle>("").setEnabled(true);
}

void JianTaBase::Dead()
{
    Crumble();
    mObj->get("gongjian").setActive(false);
}

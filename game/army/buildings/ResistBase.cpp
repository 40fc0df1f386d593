#include "game/army/buildings/ResistBase.h"

#include "engine/field/Obstacle.h"
#include "game/app/core/GameAudio.h"
#include "game/army/Army.h"

ResistBase::ResistBase(Army& army, Object& object, float hp) : Building(army, object, hp)
{
    object.setActive(false);
}

void ResistBase::Raise()
{
    mObj->get<Obstacle>("").setEnabled(true);
    mObj->setActive(true);
}

void ResistBase::Blood(float num, Fighter* attacker)
{
    army.wasHit = true;
    Building::Blood(num, attacker);
}

void ResistBase::Dead()
{
    Crumble();
    mObj->get<Obstacle>("").setEnabled(false);
    GameAudio::PlayAudio("soure_zhangaiwubaozha", GetPos(), 1);
}

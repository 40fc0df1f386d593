/*
 * Takes a fence piece through its life: inactive at first, raised by Raise, a ruin after Dead.
 * While it is inactive, Building counts it as not alive, so hits take nothing from it. Its
 * Obstacle goes on with Raise and off with Dead, so the ruin no longer stands in the way.
 */
#include "game/army/buildings/ResistBase.h"

#include "engine/field/Obstacle.h"
#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Army.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/army/stage/BattleView.h"

static constexpr float growSeconds = 0.25f;

ResistBase::ResistBase(Army& army, Object& object, float hp) : Building(army, object, hp)
{
    // Undoes the activation in Building's constructor.
    object.setActive(false);
}

void ResistBase::Raise()
{
    isRaised = true;
    mObj->get<Obstacle>("").setEnabled(true);
    mObj->setActive(true);
    // It shoots up out of the ground.
    Object& mode = mObj->get("mode");
    mode.setScale(0.2f);
    // OutBack goes a little beyond full size before it settles.
    tween::scale(mode, 1, growSeconds).ease(Ease::OutBack);
    spawnPrefab("eff_xiaogaichuxian", GetPos(), 1);
}

void ResistBase::Blood(float num, Fighter* attacker)
{
    if (Hp <= 0)
        return;
    army.wasHit = true;
    Building::Blood(num, attacker);
}

void ResistBase::ShowHit(float num)
{
    GameAudio::PlayAtCamera("soure_jizhong");
    if (num > 0)
        army.battle.view.StartFlyTxt(GetPos(), num, FlyTxtType::eMinusHp);
}

void ResistBase::Dead()
{
    Crumble();
    mObj->get<Obstacle>("").setEnabled(false);
    GameAudio::PlayAudio("soure_qiaojishuijing", GetPos(), 1);
    GameAudio::PlayAtCamera("soure_zhangaiwubaozha");
    SDKManager::ImpactFeedBack(1);
}

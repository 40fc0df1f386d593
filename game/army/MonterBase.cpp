/*
 * Gives the enemy's fighters their extra strength and keeps the battle's books on them. SetMessage
 * scales a copy of the given strength and hands it to the base class. OnHit and OnRemoved are
 * hooks through which hits and removals reach the battle's tallies and its view.
 */
#include "game/army/MonterBase.h"

#include "engine/scene/Object.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Army.h"
#include "game/army/kinds/FighterType.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattlePrefab.h"
#include "game/army/stage/BattleView.h"

namespace {

constexpr float overHead = 0.8f;
constexpr float stronger = 4;
constexpr float leadersAttack = 3;

constexpr float beforeHeadquarters = 22;
constexpr float smokeSeconds = 1;

} // namespace

void MonterBase::SetMessage(const Strength& given)
{
    Strength grown = given;
    if (IsLeader())
        grown.attack *= leadersAttack;
    if (army.IsAddAttack)
        grown.attack *= stronger;
    // Both reasons share this one step. A leader whose army has IsAddAttack strikes 3 * 4 = 12
    // times as hard, but has only 4 times the health.
    if (IsLeader() || army.IsAddAttack)
        grown.hp *= stronger;
    Fighter::SetMessage(grown);
}

void MonterBase::TuXi()
{
    GetObj().setWorldPosition({float(Random::game().range(-2, 3)), 0, beforeHeadquarters});
    spawnPrefab("eff_xiaogaichuxian", GetPos(), smokeSeconds);
}

void MonterBase::OnHit(float num, Fighter* attacker)
{
    Battle& battle = army.battle;
    battle.harmEnd += int(num);
    // The type itself is the index. A hit without an attacker, or from a later type, counts in
    // harmEnd alone.
    if (attacker && attacker->type <= ArmyType::eArmyMill_4)
        battle.playHurt[size_t(attacker->type)] += num;
    const bool isCritical = attacker && attacker->GetPlayType().Is_crit();
    battle.view.StartFlyTxt(GetPos() + vec3(0, overHead, 0), num,
                            isCritical ? FlyTxtType::eMinusHpTwice : FlyTxtType::eMinusHp);
    if (IsBoss())
        battle.view.UpdateBossHpShow(num);
    SDKManager::ImpactFeedBack(0);
}

void MonterBase::OnRemoved()
{
    ++army.battle.monterDeadNum;
}

/*
 * Adapts the common fighter to the enemy's side: it strengthens leaders and reinforced armies, and
 * reports damage and deaths to the battle.
 */
#include "game/enemy/MonterBase.h"

#include "engine/scene/Object.h"
#include "game/army/Army.h"
#include "game/battle/BattleView.h"
#include "game/battle/ModeLogicBase.h"

namespace {

constexpr float overHead = 0.8f;
constexpr float stronger = 4;
constexpr float leadersAttack = 3;

} // namespace

void MonterBase::SetMessage(const Strength& given)
{
    // Read from the object's scale, so the scale has to be set before this call.
    Is_big = type <= ArmyType::eArmyMill_4 && GetObj().scale().x >= MonterMaker::bigScale;
    Strength grown = given;
    if (Is_big)
        grown.attack *= leadersAttack;
    if (army.IsAddAttack)
        grown.attack *= stronger;
    // Attack grows for both reasons but health only once: a leader in a reinforced army turns 10
    // attack and 100 health into 120 and 400.
    if (Is_big || army.IsAddAttack)
        grown.hp *= stronger;
    Fighter::SetMessage(grown);
}

void MonterBase::OnHit(float num, Fighter* attacker)
{
    ModeLogicBase& battle = army.battle;
    battle.harmEnd += int(num);
    // The type is the index into playHurt, so higher types and damage without an attacker are left
    // out.
    if (attacker && attacker->type <= ArmyType::eArmyMill_4)
        battle.playHurt[size_t(attacker->type)] += num;
    const bool isCritical = attacker && attacker->Is_crit;
    battle.view.StartFlyTxt(GetPos() + vec3(0, overHead, 0), num,
                            isCritical ? FlyTxtType::eMinusHpTwice : FlyTxtType::eMinusHp);
    if (type >= ArmyType::eArmyBoss_xingxing_6)
        battle.view.UpdateBossHpShow(num);
}

void MonterBase::OnRemoved()
{
    ++army.battle.monterDeadNum;
}

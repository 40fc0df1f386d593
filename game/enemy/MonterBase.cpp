#include "game/enemy/MonterBase.h"

#include "game/army/Army.h"
#include "game/battle/BattleView.h"
#include "game/battle/ModeLogicBase.h"

static constexpr float overHead = 0.8f;

void MonterBase::OnHit(float num, Fighter* attacker)
{
    ModeLogicBase& battle = army.battle;
    battle.harmEnd += int(num);
    if (attacker && attacker->type <= ArmyType::eArmyMill_4)
        battle.playHurt[size_t(attacker->type)] += num;
    battle.view.StartFlyTxt(GetPos() + vec3(0, overHead, 0), num, FlyTxtType::eMinusHp);
    if (type >= ArmyType::eArmyBoss_xingxing_6)
        battle.view.UpdateBossHpShow(num);
}

void MonterBase::OnRemoved()
{
    ++army.battle.monterDeadNum;
}

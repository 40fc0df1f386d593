/*
 * Runs a headquarters: it pays gold every ten seconds, may be shielded for a time, and reports its
 * fall to the battle. Dead only hides the bar and calls HeadquartersFell; Explode, Collapse and
 * Restore are separate steps that change its looks. Run hides the one in Building without
 * overriding it, so it must be called on this type.
 */
#include "game/army/buildings/GuardTowerBase.h"

#include "game/app/core/GameAudio.h"
#include "game/app/host/SDKManager.h"
#include "game/army/Army.h"
#include "game/army/stage/Battle.h"
#include "game/army/stage/BattleView.h"

static constexpr float incomeSeconds = 10;
static constexpr float width = 0.5f;
// Numbers rise up to the bar, and leave it in sight.
static constexpr vec3 belowBar{0, -1.1f, 0};

GuardTowerBase::GuardTowerBase(Army& army, Object& object, float hp, int mGoldNum)
    : Building(army, object, hp), mGoldNum(mGoldNum)
{
    girth = width;
    object.setWorldPosition({0, 0, army.side.headquarters});
    object.get("ruin").setActive(false);
}

void GuardTowerBase::Run(float SecTime)
{
    Building::Run(SecTime);
    shieldLeft = std::max(shieldLeft - SecTime, 0.0f);
    mObj->get("eff_hudun").setActive(shieldLeft > 0);
    sinceIncome += SecTime;
    if (sinceIncome < incomeSeconds)
        return;
    // What runs over ten seconds is dropped, not carried over.
    sinceIncome = 0;
    army.AddGold(mGoldNum, true);
}

void GuardTowerBase::Blood(float num, Fighter* attacker)
{
    if (shieldLeft > 0 || !IsAlive())
        return;
    if (!army.side.isPlayer)
        army.battle.harmEnd += int(num);
    else if (!std::exchange(hasWarned, true))
        GameAudio::PlayAudio("sound_shaonv2");
    Building::Blood(num, attacker);
}

float GuardTowerBase::Harm(float num) const
{
    return army.battle.Rules().HeadquartersHarm(num);
}

void GuardTowerBase::ShowHit(float num)
{
    GameAudio::PlayAtCamera("soure_jizhong");
    SDKManager::ImpactFeedBack(0);
    // Hp is already reduced here, so the blow that fells it shows no number.
    if (Hp > 0)
        army.battle.view.StartFlyTxt(mHpShowPoint(), num, FlyTxtType::eMinusHp);
}

void GuardTowerBase::Shield(float seconds)
{
    // Replaces what is left: 3 after 5 gives 3, not 8.
    shieldLeft = seconds;
}

void GuardTowerBase::Restore()
{
    Hp = MaxHp;
    mObj->get("mode").setActive(true);
    mObj->get("ruin").setActive(false);
    mObj->get("effdead").setActive(false);
}

vec3 GuardTowerBase::mHpShowPoint() const
{
    return mObj->get("HpShow").worldPosition() + belowBar;
}

void GuardTowerBase::Explode()
{
    // Set directly and not through Blood, so Dead isn't called and no fall is reported from here.
    Hp = 0;
    HideHpShow();
    mObj->get("effdead").setActive(true);
}

void GuardTowerBase::Collapse()
{
    mObj->get("mode").setActive(false);
    mObj->get("ruin").setActive(true);
}

void GuardTowerBase::Dead()
{
    HideHpShow();
    army.battle.HeadquartersFell(army);
}

#include "game/modes/endless/buffs/MinerBuffs.h"

#include "game/army/Army.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

// For warriors, archers and mages.
constexpr Buff attackBuffs[] = {Buff::yongshigongji, Buff::gongjiangongji, Buff::fashigongji};
constexpr Buff healthBuffs[] = {Buff::yongshishengming, Buff::gongjianshengming, Buff::fashishengming};

constexpr int usualPerField = 3;

// So many count, with that many more allowed.
int kuang_bingNum(int more)
{
    return more > 0 ? 7 + more : 6;
}

} // namespace

bool MinerBuffs::AreOutOfReach()
{
    return BuffManager::Instance().Owned(Buff::chouli);
}

void MinerBuffs::Joined()
{
    const BuffManager& buffs = BuffManager::Instance();
    const int more = buffs.Count(Buff::douguolai);
    army.minersPerField = usualPerField + (more + 1) / 2;
    if (count >= kuang_bingNum(more))
        return;
    ++count;
    for (const auto& fighter : army.fighters)
        if (fighter->type <= ArmyType::eArmyMaster_3 && fighter->IsAlive()) {
            KuangBingAddAttack(*fighter);
            KuangBingAddHp(*fighter);
        }
}

void MinerBuffs::KuangBingAddAttack(Fighter& fighter)
{
    const BuffManager& buffs = BuffManager::Instance();
    const Buff buff = attackBuffs[int(fighter.type)];
    if (!buffs.Owned(buff))
        return;
    const bool isMage = fighter.type == ArmyType::eArmyMaster_3;
    fighter.strength.attack +=
        isMage ? fighter.strength.start_attack * buffs.Share(buff) : float(buffs.Amount(buff));
    buffSigns::strengthened(fighter);
}

void MinerBuffs::KuangBingAddHp(Fighter& fighter)
{
    const auto health = float(BuffManager::Instance().Amount(healthBuffs[int(fighter.type)]));
    if (health == 0)
        return;
    fighter.MaxHp += health;
    fighter.Heal(health);
    buffSigns::healed(fighter);
}

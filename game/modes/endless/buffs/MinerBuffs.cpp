/*
 * Passes on the strength that miners lend to warriors, archers and mages. Each miner who counts
 * raises the attack and health of those alive at that moment, while the running count is read by
 * StatTable for those recruited afterwards. The count starts anew with each level and stops at a
 * limit that a buff can raise.
 */
#include "game/modes/endless/buffs/MinerBuffs.h"

#include "game/army/Army.h"
#include "game/data/endless/buffValues.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

// For warriors, archers and mages.
constexpr Buff attackBuffs[] = {Buff::yongshigongji, Buff::gongjiangongji, Buff::fashigongji};
// Both tables are indexed by the army type, so their order must follow that of ArmyType.
constexpr Buff healthBuffs[] = {Buff::yongshishengming, Buff::gongjianshengming, Buff::fashishengming};

constexpr int usualPerField = 3;

// So many count, with that many more allowed.
int kuang_bingNum(int more)
{
    // No stack allows 6, one allows 8, two allow 9.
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
    // Every odd stack makes room for one more: 3, 4, 4, 5 for none to three stacks. This is set
    // even when the miner himself no longer counts.
    army.minersPerField = usualPerField + (more + 1) / 2;
    if (count >= kuang_bingNum(more))
        return;
    ++count;
    // Types beyond the mages have no entry in the buff tables and would read past their end.
    for (const auto& fighter : army.fighters)
        if (fighter->type <= ArmyType::eArmyMaster_3 && fighter->IsAlive()) {
            KuangBingAddAttack(*fighter);
            KuangBingAddHp(*fighter);
        }
}

void MinerBuffs::KuangBingAddAttack(Fighter& fighter)
{
    const BuffDate* const buff = BuffManager::Instance().Owned(attackBuffs[int(fighter.type)]);
    if (!buff)
        return;
    const auto [amount, percent, _] = buffValues(*buff);
    const bool isMage = fighter.type == ArmyType::eArmyMaster_3;
    // Mages gain from their starting attack, so miners don't compound: 10 percent of 40 adds 4
    // each time.
    fighter.strength.attack += isMage ? fighter.strength.start_attack * percent / 100 : amount;
    buffSigns::strengthened(fighter);
}

void MinerBuffs::KuangBingAddHp(Fighter& fighter)
{
    const BuffDate* const buff = BuffManager::Instance().Owned(healthBuffs[int(fighter.type)]);
    if (!buff)
        return;
    const float health = buffValues(*buff)[0];
    // The maximum goes up first, so that even an unhurt fighter has room for the healing.
    fighter.MaxHp += health;
    fighter.Heal(health);
    buffSigns::healed(fighter);
}

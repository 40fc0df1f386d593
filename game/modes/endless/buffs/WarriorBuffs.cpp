/*
 * Turns owned buffs into changes on single fighters while a battle runs. Each method asks
 * BuffManager for its buff and leaves the fighters as they are when it has none. What must last
 * between calls, such as the speed timer and the unspent first hit, sits in a record per fighter,
 * made on first use and dropped in Fell or NextLevel.
 */
#include "game/modes/endless/buffs/WarriorBuffs.h"

#include "game/army/kinds/FighterType.h"
#include "game/army/stage/Battle.h"
#include "game/data/endless/buffValues.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

constexpr float comfortRadius = 3;

} // namespace

void WarriorBuffs::Quicken(Fighter& warrior, float SecTime)
{
    const BuffDate* const buff = BuffManager::Instance().Owned(Buff::xunjiebufa);
    if (!buff)
        return;
    Record& record = records[&warrior];
    if ((record.addMoveSpeedTime += SecTime) < 1)
        return;
    // The surplus over a second is dropped, so one call brings at most one step, however long its
    // SecTime.
    record.addMoveSpeedTime = 0;
    const auto [percent, most, seconds] = buffValues(*buff);
    if (float(record.addMoveSpeedCount) < seconds) {
        ++record.addMoveSpeedCount;
        warrior.GetPlayType().Hasten(1 + percent / 100);
    }
}

void WarriorBuffs::Frenzy(Fighter& warrior)
{
    const BuffDate* const buff = BuffManager::Instance().Owned(Buff::fengkuang);
    if (!buff)
        return;
    const auto [chance, percent, most] = buffValues(*buff);
    if (float(Random::game().range(0, 100)) >= chance)
        return;
    if (int& times = records[&warrior].addAttackMoveCount; float(times) < most) {
        ++times;
        // Gains multiply: at 10 percent, two of them make 1.21 times the speed.
        warrior.strength.attackSpeed *= 1 + percent / 100;
        buffSigns::strengthened(warrior);
    }
}

bool WarriorBuffs::Brace(Fighter& warrior)
{
    const int count = BuffManager::Instance().Count(Buff::bati);
    // The count is tested first, so hits taken without the buff leave the flag unspent for a buff
    // gained later.
    if (count == 0 || !std::exchange(records[&warrior].Is_batiFirst, false))
        return false;
    warrior.Shield(float(count + 1));
    return true;
}

float WarriorBuffs::Absorb(const Fighter& warrior, float num) const
{
    const float absorbed = num * BuffManager::Instance().Share(Buff::daoqiangburu);
    if (absorbed > 0)
        buffSigns::absorbed(warrior, absorbed);
    return num - absorbed;
}

void WarriorBuffs::Fell(const Fighter& warrior)
{
    // Comes before the early return, as the key is an address: a later fighter at the same place
    // would inherit the old counts.
    records.erase(&warrior);
    const float health = warrior.MaxHp * BuffManager::Instance().Share(Buff::jianyibudao);
    if (health == 0)
        return;
    for (const auto& other : army.fighters)
        if (other->IsAlive() && other->DistanceTo(warrior) < comfortRadius) {
            other->Heal(health);
            buffSigns::healed(*other);
        }
}

void WarriorBuffs::FoeFell() const
{
    const float share = BuffManager::Instance().Share(Buff::yousiwusheng);
    if (share == 0)
        return;
    for (const auto& warrior : army.fighters)
        if (warrior->type == ArmyType::eArmySword_1 && warrior->IsAlive()) {
            // A share of what is missing: 40 of 100 at a share of 0.5 is healed by 30.
            warrior->Heal((warrior->MaxHp - warrior->Hp) * share);
            buffSigns::healed(*warrior);
        }
}

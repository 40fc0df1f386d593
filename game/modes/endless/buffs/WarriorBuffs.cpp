#include "game/modes/endless/buffs/WarriorBuffs.h"

#include "game/army/kinds/FighterType.h"
#include "game/army/stage/Battle.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

// The shares by which he has got faster add up to no more than this.
constexpr float maxMoveCount = 0.3f;
constexpr int mostFrenzies = 4;
constexpr float frenzyPerStack = 0.1f;
constexpr float comfortRadius = 3;

} // namespace

void WarriorBuffs::Quicken(Fighter& warrior, float SecTime)
{
    const float share = BuffManager::Instance().Share(Buff::xunjiebufa);
    if (share == 0)
        return;
    Record& record = records[&warrior];
    if (record.addMoveSpeedCount >= maxMoveCount || (record.addMoveSpeedTime += SecTime) < 1)
        return;
    record.addMoveSpeedTime = 0;
    record.addMoveSpeedCount += share;
    warrior.GetPlayType().Hasten(1 + share);
}

void WarriorBuffs::Frenzy(Fighter& warrior)
{
    const BuffDate* const buff = BuffManager::Instance().Owned(Buff::fengkuang);
    if (!buff || Random::game().range(0, 100) > buff->buffCount)
        return;
    if (int& times = records[&warrior].addAttackMoveCount; times < mostFrenzies) {
        ++times;
        warrior.strength.attackSpeed *= 1 + buff->buffNum + float(buff->buffCount - 1) * frenzyPerStack;
        buffSigns::strengthened(warrior);
    }
}

bool WarriorBuffs::Brace(Fighter& warrior)
{
    const int count = BuffManager::Instance().Count(Buff::bati);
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
            warrior->Heal((warrior->MaxHp - warrior->Hp) * share);
            buffSigns::healed(*warrior);
        }
}

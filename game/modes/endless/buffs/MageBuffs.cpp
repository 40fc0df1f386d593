/*
 * Gives the player's mages bombers to summon, alters the hits they deal and take, and rewards them
 * when a bomber comes or falls. Prepare orders the spell once a bomber is due; Summon, at the end
 * of the spell, asks again and notes the mage's age, from which the next wait is counted. These
 * notes are keyed by the fighter's address, so they have to go when he falls and when a level
 * begins.
 */
#include "game/modes/endless/buffs/MageBuffs.h"

#include "game/army/kinds/FighterType.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/endless/buffValues.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

constexpr int mostBombers = 5;
constexpr vec3 beforeMage{0, 0, 2};
constexpr int revengePerStack = 5;

// Of a monster's health, and of a hit on a mage.
constexpr float wounded = 0.5f;
constexpr float shieldShare = 0.5f;

} // namespace

bool MageBuffs::IsBomberDue(const Fighter& mage) const
{
    const BuffDate* const buff = BuffManager::Instance().Owned(Buff::baozhakaishi);
    if (!buff || battle.enemy.fighters.empty() || !battle.IsFighting())
        return false;
    const auto last = summonedAt.find(&mage);
    // A mage without a note is counted from age 0, so his first bomber takes the full wait too.
    // With a wait of 8 and a note of 12, the next is due at age 20.
    const float since = mage.Age() - (last == summonedAt.end() ? 0 : last->second);
    return since >= buffValues(*buff)[0] &&
           battle.player.CountOf(ArmyType::eArmyMill_5) < mostBombers;
}

void MageBuffs::Prepare(Fighter& mage)
{
    if (IsBomberDue(mage))
        mage.GetPlayType().OrderSpecial();
}

void MageBuffs::Summon(const Fighter& mage)
{
    // Others may have been quicker.
    if (!IsBomberDue(mage))
        return;
    // Noted only when a bomber is really made. A mage who found no room stays due and tries again.
    summonedAt[&mage] = mage.Age();
    battle.armyMaker.CreateZhaDanRen(mage.GetPos() + beforeMage);
}

float MageBuffs::Sharpen(const Fighter& mage, const Fighter& monster, float num)
{
    const BuffManager& buffs = BuffManager::Instance();
    if (monster.type == ArmyType::eArmyShooter_2)
        num *= 1 + buffs.Share(Buff::baonv);
    // Worked out from the hit as already raised above: 100 with shares of 0.2 and 0.5 becomes 120,
    // then 180. Exactly half of the health still counts as wounded.
    const float more = monster.Hp <= monster.MaxHp * wounded ? num * buffs.Share(Buff::zhisidaji) : 0;
    if (more > 0)
        buffSigns::say(mage, "fight-extra", more);
    return num + more;
}

float MageBuffs::Absorb(const Fighter& mage, float num)
{
    if (!BuffManager::Instance().Owned(Buff::mofahudun))
        return num;
    buffSigns::absorbed(mage, num * shieldShare);
    return num * (1 - shieldShare);
}

void MageBuffs::BomberJoined() const
{
    const BuffDate* const buff = BuffManager::Instance().Owned(Buff::zibao);
    if (!buff)
        return;
    const auto [most, seconds, _] = buffValues(*buff);
    // No more mages are shielded than there are bombers: with a limit of 3 and 2 bombers, 2 mages.
    for (Fighter* const mage : Draw(std::min(int(most), battle.player.CountOf(ArmyType::eArmyMill_5))))
        mage->Shield(seconds);
}

void MageBuffs::BomberFell() const
{
    const int count = BuffManager::Instance().Count(Buff::fuchou);
    if (count == 0)
        return;
    for (Fighter* const mage : Draw(1)) {
        // One stack gives 10 and two give 15, again for each bomber who falls.
        mage->strength.attack += float((count + 1) * revengePerStack);
        buffSigns::strengthened(*mage);
    }
}

std::vector<Fighter*> MageBuffs::Draw(int count) const
{
    std::vector<Fighter*> mages;
    for (const auto& fighter : battle.player.fighters)
        if (fighter->type == ArmyType::eArmyMaster_3 && fighter->IsAlive())
            mages.push_back(fighter.get());
    // Striking out mages at random leaves each the same chance to stay. When there are no more
    // than asked for, all are returned, which may be none. The upper bound of range has to be
    // exclusive here, since the result is an index.
    while (int(mages.size()) > count)
        mages.erase(mages.begin() + Random::game().range(0, int(mages.size())));
    return mages;
}

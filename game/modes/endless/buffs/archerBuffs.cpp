/*
 * Rolls for what an arrow does beyond its plain damage. deter may swap the damage for all the
 * health the monster has, while afflict gives a living monster its effects, each rolled on its
 * own, so one arrow can bring several. Both draw through rolled, which hands back the buff itself
 * so that its stacks can set the strength.
 */
#include "game/modes/endless/buffs/archerBuffs.h"

#include "game/army/kinds/FighterType.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

// Rolls of a hundred up to a buff's stacks and so many more are lucky.
constexpr int deterrenceChance = 2;
constexpr int statusChance = 4;

constexpr float slownessPerStack = 0.02f;
// Less, and its blows would heal.
constexpr float leastAttack = 1;

// The buff, if it is owned and its roll is lucky.
const BuffDate* rolled(Buff slot, int chance = statusChance)
{
    const BuffDate* const buff = BuffManager::Instance().Owned(slot);
    // The roll goes from 0 to 99 and the limit itself still wins, so one stack with a chance of 4
    // is lucky on 0 to 5, six times in a hundred.
    return buff && Random::game().range(0, 100) <= buff->buffCount + chance ? buff : nullptr;
}

// The first stack gives the base effect alone, hence zero for it.
float laterStacks(const BuffDate& buff)
{
    return float(buff.buffCount - 1);
}

} // namespace

float archerBuffs::deter(const Fighter& archer, const Fighter& monster, float num)
{
    if (monster.IsBoss() || !rolled(Buff::wishe, deterrenceChance))
        return num;
    archer.Say("fight-deterrence", white);
    return monster.Hp;
}

void archerBuffs::afflict(const Fighter& archer, Fighter& monster)
{
    if (!monster.IsAlive())
        return;
    if (const BuffDate* const stun = monster.IsBoss() ? nullptr : rolled(Buff::xuanyun)) {
        archer.Say("fight-stun", white);
        monster.GetPlayType().Afflict(PlayStateType::vertigo, 1 + stun->buffNum * laterStacks(*stun));
    }
    if (const BuffDate* const slow = rolled(Buff::huanman)) {
        archer.Say("fight-slow", buffSigns::cold);
        // With a buffNum of 0.3 and three stacks the factor is 1 - 0.34, or 0.66.
        monster.GetPlayType().Hasten(1 - (slow->buffNum + slownessPerStack * laterStacks(*slow)));
    }
    if (const BuffDate* const fear = monster.IsBoss() ? nullptr : rolled(Buff::kongjujianglin)) {
        archer.Say("fight-fear", buffSigns::cold);
        monster.GetPlayType().Afflict(PlayStateType::runAway, float(fear->buffCount + 1));
    }
    if (const BuffDate* const curse = rolled(Buff::zuzhou)) {
        monster.Say("fight-curse", white);
        const auto loss = float(curse->buffIntNum * curse->buffCount);
        // Curses add up over hits: attack 10 with a loss of 4 goes to 6, then 2, then stays at 1.
        monster.strength.attack = std::max(monster.strength.attack - loss, leastAttack);
        monster.Show("zuzhou_game", true);
    }
    if (const BuffDate* const silence =
            monster.type == ArmyType::eArmyMaster_3 ? rolled(Buff::jinsheng) : nullptr) {
        monster.Say("fight-silence", white);
        monster.GetPlayType().Afflict(PlayStateType::silent, 2 + silence->buffNum * laterStacks(*silence));
    }
}

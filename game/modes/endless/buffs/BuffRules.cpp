/*
 * Connects the buffs of an endless run to the events of a fight. Calls from the battle are sorted
 * by the fighter's side and type and handed on to the warrior, mage, miner or archer code.
 * NextLevel has to come before the army is made, because Strengthen reads the miner count that it
 * resets. After that a hit goes through IsSpared, BeforeHit and AfterHit, which decide whether it
 * counts, how much of it is left and what it brings the attacker.
 */
#include "game/modes/endless/buffs/BuffRules.h"

#include "game/battle/ModeLogicBase.h"
#include "game/data/endless/buffValues.h"
#include "game/modes/endless/buffs/BuffManager.h"
#include "game/modes/endless/buffs/StatTable.h"
#include "game/modes/endless/buffs/archerBuffs.h"
#include "game/modes/endless/buffs/buffSigns.h"

namespace {

constexpr ArmyType warrior = ArmyType::eArmySword_1;
constexpr ArmyType archer = ArmyType::eArmyShooter_2;
constexpr ArmyType mage = ArmyType::eArmyMaster_3;
constexpr ArmyType miner = ArmyType::eArmyMill_4;
constexpr ArmyType bomber = ArmyType::eArmyMill_5;

// Along z: how far the army goes on a level, and how far once one of it has fallen.
constexpr float boldFront = 68;
constexpr float waryFront = 65;

constexpr float mutantScale = 1.8f;
constexpr float mutantStrength = 1.5f;
// Of its bomber's attack.
constexpr float bombHarm = 0.3f;

bool isOurs(const Fighter* fighter, ArmyType type)
{
    // The null check lets a hit without an attacker be asked about like any other.
    return fighter && fighter->type == type && fighter->army.side.isPlayer;
}

} // namespace

BuffRules::BuffRules(ModeLogicBase& battle)
    : battle(battle), warriors(battle.player), mages(battle), miners(battle.player)
{
}

void BuffRules::NextLevel()
{
    front = boldFront;
    warriors.NextLevel();
    mages.NextLevel();
    miners.NextLevel();
}

void BuffRules::Lead(float lookout)
{
    // The front is 68 at the start of a level and 65 from the first loss on; it counts only while
    // there are enemies.
    battle.player.front = battle.enemy.fighters.empty() ? lookout : front;
}

// --- a fighter's life

void BuffRules::Strengthen(Fighter& fighter, Fighter::Strength& strength)
{
    if (!fighter.Is_big())
        Mutate(fighter, strength);
    // Taken after the mutation but before the table, so that what miners later add to mages by
    // percentage leaves buffs out. A mutant whose attack rose from 40 to 60 keeps 60 here.
    strength.start_attack = strength.attack;
    // The count covers miners who came before this fighter. Those who come later reach him through
    // MinerBuffs::Joined.
    StatTable::Apply(fighter.type, strength, miners.Instans_KuangBing());
}

void BuffRules::Mutate(Fighter& fighter, Fighter::Strength& strength) const
{
    const BuffManager& buffs = BuffManager::Instance();
    Random& random = Random::game();
    const BuffDate* const anybody = buffs.Owned(Buff::jiYinBianYi);
    const BuffDate* const change = fighter.type == warrior ? buffs.Owned(Buff::tuBian) : nullptr;
    // Either roll is enough, and the second is made only when the first fails or its buff isn't
    // owned. Chances of 10 and 20 together make 28 in 100, as 0.9 * 0.8 = 0.72 is left for no
    // change.
    if (!(anybody && random.range(0, 100) < anybody->buffIntNum) &&
        !(change && float(random.range(0, 100)) < buffValues(*change)[0]))
        return;
    fighter.GetObj().setScale(mutantScale);
    // A mutated bomber grows and gets stronger like the others, but keeps his rank.
    if (fighter.type != bomber)
        fighter.Promote(Fighter::Rank::Mutant);
    // The rage has done as much for him already.
    if (battle.isBuff())
        return;
    strength.attack *= mutantStrength;
    strength.hp *= mutantStrength;
}

void BuffRules::Joined(Fighter& fighter)
{
    if (isOurs(&fighter, miner))
        miners.Joined();
    else if (isOurs(&fighter, bomber))
        mages.BomberJoined();
}

void BuffRules::Tick(Fighter& fighter, float SecTime)
{
    if (isOurs(&fighter, warrior))
        warriors.Quicken(fighter, SecTime);
    else if (isOurs(&fighter, mage))
        mages.Prepare(fighter);
    else if (isOurs(&fighter, miner))
        fighter.strength.Is_wushi = MinerBuffs::AreOutOfReach();
}

void BuffRules::Struck(Fighter& fighter)
{
    if (isOurs(&fighter, warrior))
        warriors.Frenzy(fighter);
}

// Only the troops do: on these levels the monsters come in too great numbers for that.
bool BuffRules::MayCrash(const Fighter& fighter) const
{
    return fighter.army.side.isPlayer;
}

void BuffRules::Summon(Fighter& summoner)
{
    mages.Summon(summoner);
}

void BuffRules::Fell(Fighter& fighter)
{
    // The marks go from the fallen of both sides, so this stands before the enemies are sent off
    // below.
    for (const char* const mark : {"huanman_game", "zuzhou_game"})
        fighter.Show(mark, false);
    if (!fighter.army.side.isPlayer)
        return warriors.FoeFell();
    // Any loss of the player's will do, a miner's too, and it holds until NextLevel.
    front = waryFront;
    if (fighter.type == warrior)
        warriors.Fell(fighter);
    else if (fighter.type == mage)
        mages.Fell(fighter);
    else if (fighter.type == bomber)
        mages.BomberFell();
}

// --- a hit

bool BuffRules::IsSpared(Fighter& victim)
{
    return (isOurs(&victim, miner) && MinerBuffs::AreOutOfReach()) ||
           (isOurs(&victim, warrior) && warriors.Brace(victim));
}

float BuffRules::BeforeHit(Fighter& victim, float num, Fighter* attacker)
{
    // The victim is looked at first: a warrior's or mage's own protection settles the hit, and
    // what the attacker's buffs add is asked about only for other victims.
    if (isOurs(&victim, warrior))
        return warriors.Absorb(victim, num);
    if (isOurs(&victim, mage))
        return MageBuffs::Absorb(victim, num);
    if (isOurs(attacker, mage))
        return MageBuffs::Sharpen(*attacker, victim, num);
    return isOurs(attacker, archer) ? archerBuffs::deter(*attacker, victim, num) : num;
}

void BuffRules::AfterHit(Fighter& victim, float num, Fighter* attacker)
{
    if (!attacker || !attacker->army.side.isPlayer)
        return;
    if (attacker->type == archer)
        archerBuffs::afflict(*attacker, victim);
    // Share is 0 for a buff that isn't owned, so nothing is healed then. With a share of 0.1, a
    // hit of 50 gives back 5, unless the attacker has died in the meantime.
    const float health = num * BuffManager::Instance().Share(Buff::shiXue);
    if (health > 0 && attacker->IsAlive()) {
        attacker->Say("fight-bloodlust", buffSigns::blood);
        attacker->Heal(health);
    }
}

float BuffRules::BombHarm(const Fighter& thrower, const Fighter&) const
{
    // Every victim gets the same: an attack of 50 makes 15.
    return thrower.strength.attack * bombHarm;
}

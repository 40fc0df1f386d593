/*
 * Works out what a goal asks and pays, and measures a battle against it. Damage targets grow with
 * the attack and levels of the player's troops, while the kill target and the pay depend on the
 * level's number alone. Draw picks a kind, the constructor fixes its target and pay, and Progress
 * reads the battle's matching counter. The order of Kind matters throughout, as kinds are
 * compared, drawn from a range and used as an index.
 */
#include "game/hud/goals/Goal.h"

#include <cmath>

#include "game/app/panels/LocalizationManager.h"
#include "game/army/stage/Battle.h"
#include "game/data/PlayerDate.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"

namespace {

using Kind = Goal::Kind;

// Targets of damage are multiples of it.
constexpr int mBaseChallengeHarm = 160;

// Whose damage, or ore, counts for a goal of one kind of troops.
ArmyType troopsOf(Kind kind)
{
    // In the order of the kinds from WarriorDamage on: ArcherDamage is 8 and WarriorDamage 6,
    // which gives index 2, the shooters. Smaller kinds would index before the table, so callers
    // deal with those first.
    static constexpr ArmyType troops[] = {ArmyType::eArmySword_1, ArmyType::eArmyMill_4,
                                          ArmyType::eArmyShooter_2, ArmyType::eArmyMaster_3};
    return troops[int(kind) - int(Kind::WarriorDamage)];
}

// Of warriors, archers and mages.
int fightingKinds(int level)
{
    const auto& unlocks = PlayerDate::mGameCreteLockList;
    return level >= unlocks[3] ? 3 : level >= unlocks[2] ? 2 : 1;
}

float attackOf(int armyId)
{
    return ArmyManager::Instance().GetArmyInfo(armyId).mCurAttack(float(ArmyLevels::InBattle(armyId)));
}

int harmTarget(float attack, int level)
{
    // The integer division rounds down to a multiple of 160: attack 10 at level 5 gives 1650,
    // which becomes 1600.
    return int(attack * float(mBaseChallengeHarm + level)) / mBaseChallengeHarm * mBaseChallengeHarm;
}

int killTarget(int level)
{
    // Starts at 55 and gains one every two levels, until level 91 reaches the cap of 100.
    return std::min((level - 1) / 2 + 55, 100);
}

int damageTarget(int level)
{
    const int kinds = fightingKinds(level);
    float attack = 0;
    int levels = 0;
    for (int armyId = 0; armyId < kinds; ++armyId) {
        attack += attackOf(armyId);
        levels += ArmyLevels::InBattle(armyId);
    }
    // Both the attack and the level are averages over the unlocked kinds, of which there is at
    // least one.
    return harmTarget(attack / float(kinds), levels / kinds);
}

int targetOf(Kind kind, int level)
{
    if (kind < Kind::Kills)
        return 0;
    if (kind == Kind::Kills)
        return killTarget(level);
    if (kind == Kind::Damage)
        return damageTarget(level);
    const int armyId = int(troopsOf(kind));
    return harmTarget(attackOf(armyId), ArmyLevels::InBattle(armyId));
}

int GetTaskMath(int level)
{
    const int stage = (level - 1) / 5;
    // Pay rises every five levels: 350 for levels 1 to 5, 609 for 6 to 10.
    return int(std::pow(double(stage + 1), double(0.8f)) * 350);
}

} // namespace

Goal::Goal(Kind kind, int level) : kind(kind), target(targetOf(kind, level)), coins(GetTaskMath(level)) {}

Goal Goal::Draw(const BattleLevel& level)
{
    // Kills is left out if the level has fewer enemies than its target asks for.
    const Kind first = level.CountEnemies() < killTarget(level.number) ? Kind::Damage : Kind::Kills;
    // Archers and mages each add theirs.
    const int last = int(Kind::Ore) + fightingKinds(level.number) - 1;
    // With two fighting kinds, last is 8: the archers' damage can come up, the mages' can't.
    return Goal(Kind(Random::game().range(int(first), last + 1)), level.number);
}

int Goal::Progress(const Battle& battle) const
{
    if (!IsCounted())
        return 0;
    if (kind == Kind::Kills)
        return battle.monterDeadNum;
    return kind == Kind::Damage ? battle.harmEnd : int(battle.playHurt[size_t(troopsOf(kind))]);
}

std::string Goal::Sentence() const
{
    return localText("goal-" + std::to_string(int(kind)), {std::to_string(target)});
}

std::string Goal::Label() const
{
    return IsCounted() ? localText("goal-label-" + std::to_string(int(kind))) : "";
}

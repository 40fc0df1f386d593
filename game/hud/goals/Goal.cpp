#include "game/hud/goals/Goal.h"

#include <cmath>
#include <limits>

#include "game/app/panels/LocalizationManager.h"
#include "game/army/stage/Battle.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/ArmyManager.h"

namespace {

using Kind = Goal::Kind;

// Targets of damage are multiples of it.
constexpr int mBaseChallengeHarm = 160;

// Whose damage, or ore, counts for a goal of one kind of troops.
ArmyType troopsOf(Kind kind)
{
    static constexpr ArmyType troops[] = {ArmyType::eArmySword_1, ArmyType::eArmyMill_4,
                                          ArmyType::eArmyShooter_2, ArmyType::eArmyMaster_3};
    return troops[int(kind) - int(Kind::WarriorDamage)];
}

// Of warriors, archers and mages.
int fightingKinds()
{
    const auto& unlocks = PlayerDate::mGameCreteLockList;
    return PlayerDate::mPlayLevel >= unlocks[3] ? 3 : PlayerDate::mPlayLevel >= unlocks[2] ? 2 : 1;
}

float attackOf(int armyId)
{
    return ArmyManager::Instance().GetArmyInfo(armyId).mCurAttack(float(ArmyLevels::InBattle(armyId)));
}

int harmTarget(float attack, int level)
{
    return int(attack * float(mBaseChallengeHarm + level)) / mBaseChallengeHarm * mBaseChallengeHarm;
}

int killTarget()
{
    return std::min((PlayerDate::mPlayLevel - 1) / 2 + 55, 100);
}

int damageTarget()
{
    const int kinds = fightingKinds();
    float attack = 0;
    int levels = 0;
    for (int armyId = 0; armyId < kinds; ++armyId) {
        attack += attackOf(armyId);
        levels += ArmyLevels::InBattle(armyId);
    }
    return harmTarget(attack / float(kinds), levels / kinds);
}

int targetOf(Kind kind)
{
    if (kind < Kind::Kills)
        return 0;
    if (kind == Kind::Kills)
        return killTarget();
    if (kind == Kind::Damage)
        return damageTarget();
    const int armyId = int(troopsOf(kind));
    return harmTarget(attackOf(armyId), ArmyLevels::InBattle(armyId));
}

int GetTaskMath()
{
    const int stage = (PlayerDate::mPlayLevel - 1) / 5;
    return int(std::pow(double(stage + 1), double(0.8f)) * 350);
}

// A headquarters goes on sending them.
int enemiesOfLevel()
{
    const LevelMessage& level = LevelMessage::Instance();
    switch (level.mAttacktype) {
    case LevelAttackType::LevelBoss:
        return 1;
    case LevelAttackType::LevelAwave:
        return int(level.mAwaveTypeList.size());
    case LevelAttackType::LevelDefemd: {
        size_t count = 0;
        for (const auto& wave : level.mDefemdTypeList)
            count += wave.size();
        return int(count);
    }
    default:
        return std::numeric_limits<int>::max();
    }
}

} // namespace

Goal::Goal(Kind kind) : kind(kind), target(targetOf(kind)), coins(GetTaskMath()) {}

Goal Goal::Draw()
{
    const Kind first = enemiesOfLevel() < killTarget() ? Kind::Damage : Kind::Kills;
    // Archers and mages each add theirs.
    const int last = int(Kind::Ore) + fightingKinds() - 1;
    return Goal(Kind(Random::game().range(int(first), last + 1)));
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

/*
 * Finds the table row for a type and copies the values that hold in every mode into a
 * Fighter::Strength. Members that the braces don't name keep their defaults.
 */
#include "game/battle/troops/tableStrength.h"

#include "game/data/troops/ArmyManager.h"

Fighter::Strength tableStrength(const ArmyInfo& info)
{
    return {.moveSpeed = info.MoveSpeed,
            .attackRang = info.AttackRange,
            .rayDistans = info.AttackRayDistance,
            .creatHaveCount = info.CreatHaveCount,
            .targetCount = info.TargetCount};
}

Fighter::Strength tableStrength(const BossInfo& info, int level)
{
    // A boss's heads depend on the level, and his targetCount is left at its default.
    return {.moveSpeed = info.BossMoveSpeed,
            .attackRang = float(info.BossAttackRange),
            .rayDistans = float(info.BossAttackRayDistion),
            .creatHaveCount = info.mCurEveryCount(level)};
}

float drawHaste()
{
    // One of a hundred even steps, from 0 to 0.99.
    return float(Random::game().range(0, 100)) / 100;
}

const ArmyInfo& troopInfo(ArmyType type)
{
    return ArmyManager::Instance().GetArmyInfo(int(type));
}

const BossInfo& bossInfo(ArmyType type)
{
    // The boss table counts from 0, starting with eArmyBoss_xingxing_6.
    return ArmyManager::Instance().GetBossInfo(int(type) - int(ArmyType::eArmyBoss_xingxing_6));
}

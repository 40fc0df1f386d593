#pragma once

// The kinds of fighters on both sides, in the order in which an army forms up.
enum class ArmyType
{
    eArmySword_1,
    eArmyShooter_2,
    eArmyMaster_3,
    // A miner.
    eArmyMill_4,
    // The player's bomber.
    eArmyMill_5,
    // Bosses: ape-man, revenant and fire brute.
    eArmyBoss_xingxing_6,
    eArmyBoss_jianshi_7,
    eArmyBoss_penghuo_8,
    // No level has these two yet: a bomber of the enemy, and a boss with a sword.
    eArmyBoss_ZhaDanRen_9,
    eArmyBoss_juying_10,
};

constexpr bool isBoss(ArmyType type)
{
    return type == ArmyType::eArmyBoss_xingxing_6 || type == ArmyType::eArmyBoss_jianshi_7 ||
           type == ArmyType::eArmyBoss_penghuo_8 || type == ArmyType::eArmyBoss_juying_10;
}

constexpr bool isBomber(ArmyType type)
{
    return type == ArmyType::eArmyMill_5 || type == ArmyType::eArmyBoss_ZhaDanRen_9;
}

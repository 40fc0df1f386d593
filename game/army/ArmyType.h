#pragma once

// The kinds of fighters on both sides, in the order in which an army forms up.
enum class ArmyType
{
    eArmySword_1,
    eArmyShooter_2,
    eArmyMaster_3,
    // A miner.
    eArmyMill_4,
    // A bomber; only the player has them.
    eArmyMill_5,
    // Bosses: ape-man, revenant and fire brute.
    eArmyBoss_xingxing_6,
    eArmyBoss_jianshi_7,
    eArmyBoss_penghuo_8,
};

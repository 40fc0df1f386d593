#pragma once

#include "game/data/levels/LevelAttack.h"

// One battle of a tour, as it stands in the report.
struct Round
{
    int level;
    LevelAttackType type;
    // The player's cards and the monsters' grade.
    int cards;
    int grade;
    int attempt;
    bool isWon;
    int seconds;
    int lost;
    int killed;
    // The enemy came with a raid or an offensive.
    bool wasAttacked;

    // It took as long as a battle should.
    bool IsInTime() const
    {
        constexpr int shortest = 50;
        constexpr int longest = 180;
        constexpr int longestWithBoss = 240;
        return seconds >= shortest &&
               seconds <= (type == LevelAttackType::LevelBoss ? longestWithBoss : longest);
    }
};

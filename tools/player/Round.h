#pragma once

#include <array>
#include <cstdint>

#include "game/data/levels/BattleLevel.h"

class ModeLogicBase;

// One battle, as it stands in the report.
struct Round
{
    // Of a battle that has just begun on that level.
    static Round Begin(const BattleLevel& level);
    // Each tick, up to its result.
    void Follow(const ModeLogicBase& battle);

    // The first battles are meant to be short.
    bool IsTimed() const;
    // It took as long as a battle should.
    bool IsInTime() const;
    // A boss has harmed the player's base, or felled more than a few of his troops. Nobody fights beside him.
    bool WasHurtByBoss() const;

    int level = 0;
    LevelAttackType type = LevelAttackType::None;
    // The monsters' grade; the player's armies, in the order of the board; his buy button.
    int grade = 0;
    std::array<int, 4> armies{};
    int buyLevel = 0;

    bool isWon = false;
    bool wasRelived = false;
    // The enemy came with a raid or an offensive.
    bool wasAttacked = false;
    bool wasBaseHit = false;
    // Of the player's troops; those who stand are counted to know it.
    int fallen = 0;
    int standing = 0;
    int seconds = 0;

    // Coins, since the result of the battle before.
    int64_t earned = 0;
    int64_t spent = 0;
};

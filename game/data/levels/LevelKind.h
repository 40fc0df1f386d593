#pragma once

#include <optional>

#include "game/data/levels/FormationType.h"
#include "game/data/levels/LevelAttack.h"

// What it means for a battle that its level is of some kind. Each kind is a row in LevelKind.cpp.
struct LevelKind
{
    static const LevelKind& Of(LevelAttackType type);

    // Who has to be beaten. Each has its EnemyPlan.
    enum class Enemy
    {
        Headquarters,
        Waves,
        Crowd,
        Boss,
    };

    LevelAttackType type;
    Enemy enemy = Enemy::Headquarters;

    // The player's formation at the start and whenever both armies stand guard.
    FormationType FormationLevelType = FormationType::FormationOne;
    // The one that meets an attack. Without it the stronger side decides.
    std::optional<FormationType> againstAttack{};

    // --- the battlefield
    // Where monsters come from that have no headquarters, and whether a line is drawn before it.
    const char* portal = nullptr;
    bool hasLine = false;
    // Who come for nothing at the beginning. 0 means two or three of the player's, but none of the enemy's.
    int playerMiners = 2;
    int enemyMiners = 5;
    // The gold lies along the road between the armies, and miners never flee.
    bool isGoldRush = false;
    bool hasFog = false;

    // --- the enemy's habits
    // The longer the battle, the stronger he becomes.
    bool escalates = false;
    // Some of his monsters are elites.
    bool hasElites = false;
    // He sends raiders behind a player who has come near.
    bool hasRaids = false;
    // The clock is on his side: he needs no arrow towers, and only comes once he has beaten the player
    // before.
    bool staysAtHome = false;

    // Whether he has a headquarters that can fall.
    bool EnemyIsTower() const { return enemy == Enemy::Headquarters; }
};

#pragma once

#include <string>

#include "game/army/ArmyType.h"

// The bodies of fighters by their kind and strength.
class GameModeManager
{
public:
    // "play_sword3": nine tiers, one for every ten levels of the card.
    static std::string GetObj(ArmyType type);
    // Super soldiers look better than they are.
    static std::string GetBigObj(ArmyType type);
    // "monter_sword3", by the enemy's grade.
    static std::string GetMonter(ArmyType type, int grade);
    // Of leaders and elites.
    static std::string GetElite(ArmyType type);
    static std::string GetBoss(ArmyType type);
    // Of that tier, from 1.
    static std::string GetTroop(ArmyType type, int tier);

    static constexpr const char* bomber = "play_zhadanren";
    static constexpr const char* zhaDanRen = "monter_zhadanren";
};

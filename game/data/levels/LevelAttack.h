#pragma once

#include <string>
#include <vector>

#include "game/app/saving/Record.h"

// How a level is fought.
enum class LevelAttackType
{
    // The enemy has a headquarters.
    LevelAttack,
    // Waves come out of a portal.
    LevelDefemd,
    // One crowd with its leaders, and no waves.
    LevelAwave,
    LevelBoss,
    // A headquarters again: with elites among the monsters, and with raiders who come from behind.
    LevelElite,
    LevelStrike,
    // The same against the clock: a gold rush, a plain race, and one in fog.
    LevelSnatch,
    LevelDomination,
    LevelFog,
    None,
};

NLOHMANN_JSON_SERIALIZE_ENUM(LevelAttackType, {
                                                  {LevelAttackType::None, nullptr},
                                                  {LevelAttackType::LevelAttack, "LevelAttack"},
                                                  {LevelAttackType::LevelDefemd, "LevelDefemd"},
                                                  {LevelAttackType::LevelAwave, "LevelAwave"},
                                                  {LevelAttackType::LevelBoss, "LevelBoss"},
                                                  {LevelAttackType::LevelElite, "LevelElite"},
                                                  {LevelAttackType::LevelStrike, "LevelStrike"},
                                                  {LevelAttackType::LevelSnatch, "LevelSnatch"},
                                                  {LevelAttackType::LevelDomination, "LevelDomination"},
                                                  {LevelAttackType::LevelFog, "LevelFog"},
                                              })

// A row of the level table. Its monsters are letters: S for a sword, A for a shooter, M for a mage.
struct LevelAttack
{
    int LevelID = 0;
    LevelAttackType type = LevelAttackType::None;
    // Seconds between the monsters' offensives, and limits of the level and of its boss; 0 for none.
    float attackWaiteTime = 0;
    float limitTime = 0;
    float bossLimitTime = 0;
    // Bought one after the other, over and over.
    std::string monsterLVList;
    // One wave after the other.
    std::vector<std::string> wavesMonsterList;
    // All at once.
    std::string awaveTypeList;

    template <class Visit> void Members(Visit visit)
    {
        visit("LevelID", LevelID);
        visit("type", type);
        visit("attackWaiteTime", attackWaiteTime);
        visit("limitTime", limitTime);
        visit("bossLimitTime", bossLimitTime);
        visit("monsterLVList", monsterLVList);
        visit("wavesMonsterList", wavesMonsterList);
        visit("awaveTypeList", awaveTypeList);
    }
};

#include "tools/player/Round.h"

#include "game/Common.h"
#include "game/battle/ModeLogicBase.h"
#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelIncreNumManager.h"
#include "game/data/levels/LevelMessage.h"
#include "game/data/troops/ArmyLevels.h"
#include "game/data/troops/CardLevels.h"

static constexpr int firstTimedLevel = 4;
static constexpr int shortest = 50;
static constexpr int longest = 180;
static constexpr int longestWithBoss = 240;

Round Round::Begin()
{
    return {.level = PlayerDate::mPlayLevel,
            .type = LevelMessage::Instance().mAttacktype,
            .grade = LevelIncreNumManager::Instance().MonsterGrade,
            .armies = ArmyLevels::itemMaxLevelAry,
            .buyLevel = CardLevels::spawnBtnLevel()};
}

void Round::Follow(const ModeLogicBase& battle)
{
    isWon = battle.isWon;
    wasRelived = battle.wasRelived;
    wasAttacked |= battle.IsEnd && (battle.enemy.IsAttacking() || battle.enemy.IsHarassType);
    seconds = int(battle.clock.now);
}

bool Round::IsTimed() const
{
    return level >= firstTimedLevel;
}

bool Round::IsInTime() const
{
    return seconds >= shortest && seconds <= (type == LevelAttackType::LevelBoss ? longestWithBoss : longest);
}

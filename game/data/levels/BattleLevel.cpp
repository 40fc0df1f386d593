#include "game/data/levels/BattleLevel.h"

#include "game/data/PlayerDate.h"
#include "game/data/levels/LevelMessage.h"

BattleLevel BattleLevel::Next()
{
    return {PlayerDate::mPlayLevel, LevelMessage::Instance().Row(PlayerDate::GetCurLevel())};
}

BattleLevel BattleLevel::WithoutRow()
{
    return {PlayerDate::mPlayLevel, {}};
}

float BattleLevel::TimeLimit() const
{
    return row.type == LevelAttackType::LevelBoss ? row.bossLimitTime : row.limitTime;
}

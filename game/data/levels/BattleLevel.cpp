/*
 * Answers what a battle asks about its level: the time limit, the kinds of monsters and how many
 * come. The answers come from the level's own row, and its kind decides which columns count.
 */
#include "game/data/levels/BattleLevel.h"

#include <limits>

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
    return Kind().enemy == LevelKind::Enemy::Boss ? row.bossLimitTime : row.limitTime;
}

int BattleLevel::GetLevelAtkTypeByIndex(int index) const
{
    const std::string& letters = row.monsterLVList;
    // The list doesn't start over here: SAM gives 2 at index 2, but 0 at index 3.
    return index >= 0 && index < int(letters.size()) ? monsterOf(letters[size_t(index)]) : 0;
}

int BattleLevel::CountEnemies() const
{
    switch (Kind().enemy) {
    case LevelKind::Enemy::Boss:
        return 1;
    case LevelKind::Enemy::Crowd:
        return int(row.awaveTypeList.size());
    case LevelKind::Enemy::Waves: {
        size_t count = 0;
        // Each letter is one monster, so the waves SSA and SM make 5.
        for (const std::string& wave : row.wavesMonsterList)
            count += wave.size();
        return int(count);
    }
    default:
        return std::numeric_limits<int>::max();
    }
}

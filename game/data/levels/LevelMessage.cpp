/*
 * Loads the level and reward tables once and then answers lookups from memory. Start has to run
 * first, as the lookups find only what it has read. Levels are found by LevelID and not by
 * position, so the order of the rows doesn't matter to them.
 */
#include "game/data/levels/LevelMessage.h"

#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"

void LevelMessage::Start()
{
    mLevelCountList = ConfigTable<LevelAttack>("LevelAttackConfig", "LevelCountList");
    mRewardLevelList = ConfigTable<RewardLevel>("RewardConfig", "mRewardList");
    // This is the number of rows, not the highest LevelID.
    PlayerDate::mMaxLevelInfo = int(mLevelCountList.size());
    // Such a row is only logged. It stays in the table, and Row still returns it.
    for (const LevelAttack& row : mLevelCountList)
        if (row.type == LevelAttackType::None)
            log::error("Level " + std::to_string(row.LevelID) +
                       " is of a kind that has no name in LevelAttack.h");
}

const LevelAttack& LevelMessage::Row(int levelId) const
{
    const auto row = std::ranges::find(mLevelCountList, levelId, &LevelAttack::LevelID);
    if (row == mLevelCountList.end())
        throw std::out_of_range("No level " + std::to_string(levelId));
    return *row;
}

LevelAttackType LevelMessage::TypeOf(int levelId) const
{
    const auto row = std::ranges::find(mLevelCountList, levelId, &LevelAttack::LevelID);
    return row == mLevelCountList.end() ? LevelAttackType::None : row->type;
}

const RewardLevel& LevelMessage::GetRewardLevelInfo(int playLevel) const
{
    // The upper bound is exclusive: up to level 5 the range from 0 to 1 leaves index 0 alone, and
    // from level 6 on each row can be drawn.
    const int last = playLevel < 6 ? 1 : int(mRewardLevelList.size());
    return mRewardLevelList.at(size_t(Random::game().range(0, last)));
}

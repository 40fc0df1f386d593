#include "game/data/levels/LevelMessage.h"

#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"

namespace {

// After a relive the player has a little less time than at first.
constexpr float lostByRelive = 3;

} // namespace

void LevelMessage::Start()
{
    mLevelCountList = ConfigTable<LevelAttack>("LevelAttackConfig", "LevelCountList");
    mRewardLevelList = ConfigTable<RewardLevel>("RewardConfig", "mRewardList");
    PlayerDate::mMaxLevelInfo = int(mLevelCountList.size());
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

void LevelMessage::loadLevel(const LevelAttack& row)
{
    mAttackWaiteTime = row.attackWaiteTime * 0.5f;
    limitTime = row.limitTime;
    StartLimit = std::max(limitTime - lostByRelive, 0.0f);
    bossLimitTime = row.bossLimitTime;
    StartBossLimit = std::max(bossLimitTime - lostByRelive, 0.0f);
}

const RewardLevel& LevelMessage::GetRewardLevelInfo(int playLevel) const
{
    const int last = playLevel < 6 ? 1 : int(mRewardLevelList.size());
    return mRewardLevelList.at(size_t(Random::game().range(0, last)));
}

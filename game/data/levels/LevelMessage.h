#pragma once

#include "game/app/core/Single.h"
#include "game/data/levels/LevelAttack.h"
#include "game/data/levels/RewardLevel.h"

// The level table. Nothing changes it after the start.
class LevelMessage : public Single<LevelMessage>
{
public:
    // Reads the tables.
    void Start();

    // See PlayerDate::GetCurLevel. Throws when there is no such row.
    const LevelAttack& Row(int levelId) const;
    // Of any row; None for one that there isn't.
    LevelAttackType TypeOf(int levelId) const;

    // A round of the reward mode: the first for beginners, later any.
    const RewardLevel& GetRewardLevelInfo(int playLevel) const;

private:
    std::vector<LevelAttack> mLevelCountList;
    std::vector<RewardLevel> mRewardLevelList;
};

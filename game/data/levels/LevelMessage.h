#pragma once

#include "game/app/core/Single.h"
#include "game/data/levels/LevelAttack.h"
#include "game/data/levels/RewardLevel.h"

// The level table, and for now the clocks of the current battle.
class LevelMessage : public Single<LevelMessage>
{
public:
    // Reads the tables.
    void Start();

    // Sets the clocks.
    void loadLevel(const LevelAttack& row);
    // See PlayerDate::GetCurLevel. Throws when there is no such row.
    const LevelAttack& Row(int levelId) const;
    // Of any row; None for one that there isn't.
    LevelAttackType TypeOf(int levelId) const;

    // Until the first offensive: half of what the later ones take.
    float mAttackWaiteTime = 0;
    // Counted down during the battle, and where they start again after a relive.
    float limitTime = 0;
    float bossLimitTime = 0;
    float StartLimit = 0;
    float StartBossLimit = 0;

    // A round of the reward mode: the first for beginners, later any.
    const RewardLevel& GetRewardLevelInfo(int playLevel) const;

private:
    std::vector<LevelAttack> mLevelCountList;
    std::vector<RewardLevel> mRewardLevelList;
};

#pragma once

#include "game/app/core/Single.h"
#include "game/data/levels/FormationType.h"
#include "game/data/levels/LevelAttack.h"
#include "game/data/levels/RewardLevel.h"

// The level table, and the row of the current battle.
class LevelMessage : public Single<LevelMessage>
{
public:
    // Reads the tables.
    void Start();

    // Prepares a battle; levelId is a row of the table, see PlayerDate::GetCurLevel.
    void loadLevel(int levelId);
    // Prepares a battle of another mode: no row, and so no limits, waves or boss.
    void loadNone();
    // Of any row; None for one that there isn't.
    LevelAttackType TypeOf(int levelId) const;

    LevelAttackType mAttacktype = LevelAttackType::None;
    // The player's formation at the start and whenever both armies stand guard.
    FormationType FormationLevelType = FormationType::FormationOne;
    // Whether the enemy has a headquarters that can fall.
    bool EnemyIsTower = true;
    // Until the first offensive: half of what the later ones take.
    float mAttackWaiteTime = 0;
    // Counted down during the battle, and where they start again after a relive.
    float limitTime = 0;
    float bossLimitTime = 0;
    float StartLimit = 0;
    float StartBossLimit = 0;

    // Kinds of monsters: sword 0, shooter 1, mage 2.
    static std::vector<int> KindsOf(const std::string& letters);
    std::vector<int> mAttackTypeList;
    std::vector<std::vector<int>> mDefemdTypeList;
    std::vector<int> mAwaveTypeList;

    // The kind of the monster that is bought at that place of the list.
    int GetLevelAtkTypeByIndex(int index) const;
    // Seconds between the offensives of the current level.
    float GetCurrentWaiteTime() const;
    // A round of the reward mode: the first for beginners, later any.
    const RewardLevel& GetRewardLevelInfo() const;

private:
    const LevelAttack* Row(int levelId) const;

    std::vector<LevelAttack> mLevelCountList;
    std::vector<RewardLevel> mRewardLevelList;
};

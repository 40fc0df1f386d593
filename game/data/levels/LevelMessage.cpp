#include "game/data/levels/LevelMessage.h"

#include "game/app/ModeChoice.h"
#include "game/data/ConfigTable.h"
#include "game/data/PlayerDate.h"

namespace {

// After a relive the player has a little less time than at first.
constexpr float lostByRelive = 3;

FormationType formationFor(LevelAttackType type)
{
    switch (type) {
    case LevelAttackType::LevelAttack:
    case LevelAttackType::LevelStrike:
        return FormationType::FormationOne;
    case LevelAttackType::LevelDefemd:
    case LevelAttackType::LevelBoss:
        return FormationType::FormationTwo;
    case LevelAttackType::LevelAwave:
        return FormationType::FormationThree;
    default:
        return FormationType::FormationFour;
    }
}

bool hasTower(LevelAttackType type)
{
    return type != LevelAttackType::LevelDefemd && type != LevelAttackType::LevelAwave &&
           type != LevelAttackType::LevelBoss;
}

} // namespace

std::vector<int> LevelMessage::KindsOf(const std::string& letters)
{
    std::vector<int> kinds;
    for (const char letter : letters)
        kinds.push_back(letter == 'S' ? 0 : letter == 'A' ? 1 : 2);
    return kinds;
}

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

const LevelAttack* LevelMessage::Row(int levelId) const
{
    const auto row = std::ranges::find(mLevelCountList, levelId, &LevelAttack::LevelID);
    return row == mLevelCountList.end() ? nullptr : &*row;
}

LevelAttackType LevelMessage::TypeOf(int levelId) const
{
    const LevelAttack* row = Row(levelId);
    return row ? row->type : LevelAttackType::None;
}

void LevelMessage::loadLevel(int levelId)
{
    const LevelAttack* row = Row(levelId);
    if (!row)
        throw std::out_of_range("No level " + std::to_string(levelId));

    mAttacktype = row->type;
    FormationLevelType = formationFor(row->type);
    EnemyIsTower = hasTower(row->type);
    mAttackWaiteTime = row->attackWaiteTime * 0.5f;
    limitTime = row->limitTime;
    StartLimit = std::max(limitTime - lostByRelive, 0.0f);
    bossLimitTime = row->bossLimitTime;
    StartBossLimit = std::max(bossLimitTime - lostByRelive, 0.0f);
    mAttackTypeList = KindsOf(row->monsterLVList);
    mAwaveTypeList = KindsOf(row->awaveTypeList);
    mDefemdTypeList.clear();
    for (const std::string& wave : row->wavesMonsterList)
        mDefemdTypeList.push_back(KindsOf(wave));

    ModeType& mode = ModeChoice::CurModeType;
    if (mode != ModeType::rewardType)
        mode = ModeType::nomalType;
}

void LevelMessage::loadNone()
{
    mAttacktype = LevelAttackType::None;
    EnemyIsTower = false;
    limitTime = bossLimitTime = 0;
    mDefemdTypeList.clear();
}

int LevelMessage::GetLevelAtkTypeByIndex(int index) const
{
    return index >= 0 && index < int(mAttackTypeList.size()) ? mAttackTypeList[index] : 0;
}

float LevelMessage::GetCurrentWaiteTime() const
{
    const LevelAttack* row = Row(PlayerDate::GetCurLevel());
    return row ? row->attackWaiteTime : 0;
}

const RewardLevel& LevelMessage::GetRewardLevelInfo() const
{
    const int last = PlayerDate::mPlayLevel < 6 ? 1 : int(mRewardLevelList.size());
    return mRewardLevelList.at(size_t(Random::game().range(0, last)));
}

/*
 * Counts losses and keeps the numbers that offers and monster strength depend on, storing every
 * change at once. Two separate counters run through countLoss, each with its own level, so that
 * resetting one leaves the other alone.
 */
#include "game/data/player/PlayerLosses.h"

#include "game/data/player/PlayerLevels.h"
#include "game/data/saving/SaveEntries.h"

namespace {

constexpr int mMaxNormalModeFailedCountShowPowerReset = 8;
constexpr int mSkipPanel_MaxFailedCount = 3;

// Losses in a row on one level; another level begins with 1.
void countLoss(int& count, int& level)
{
    // Two losses on level 7 give 2; a loss on level 8 then gives 1. A win needs no reset, since it
    // raises mPlayLevel.
    count = level == PlayerLevels::mPlayLevel ? count + 1 : 1;
    level = PlayerLevels::mPlayLevel;
}

void add(int& count, const char* entry)
{
    ++count;
    SaveEntries::Write(entry);
}

} // namespace

void PlayerLosses::ChangeNormalModeFailedCountShowPowerReset(bool isReset)
{
    if (isReset)
        mCurNormalModeFailedCountShowPowerReset = 0;
    else
        countLoss(mCurNormalModeFailedCountShowPowerReset, mCurNormalModeFailedFailedLevel);
    // Worked out anew each time: the eighth loss sets it, and a reset or a loss on another level
    // clears it.
    mIsShowPowerReset = mCurNormalModeFailedCountShowPowerReset >= mMaxNormalModeFailedCountShowPowerReset;
    SaveEntries::Write("SaveNormalModeFailedCountShowPowerResetDate");
}

bool PlayerLosses::ChangeSkipPanelFailedInfo()
{
    countLoss(mSkipPanel_FailedCount, mSkipPanel_FailedLevel);
    const bool isDue = mSkipPanel_FailedCount >= mSkipPanel_MaxFailedCount;
    // The level is kept, so the next loss there counts as 1 and the sixth is due again. Reset
    // before the write, so that the stored count is 0 too.
    if (isDue)
        mSkipPanel_FailedCount = 0;
    SaveEntries::Write("SaveSkipPanelFailedInfoDate");
    return isDue;
}

void PlayerLosses::ChangeMonsterLevelDate(int level)
{
    mMonsterLevel = level;
    SaveEntries::Write("SaveMonsterLevelDate");
}

void PlayerLosses::SaveCheckFailedGameCountDate()
{
    SaveEntries::Write("SaveCheckFailedGameCountDate");
}

void PlayerLosses::SaveCheckMonsterLevelByFailedGameDate(bool isCheck)
{
    mCheckMonsterLevelByFailedGame = isCheck;
    SaveEntries::Write("SaveCheckMonsterLevelByFailedGameDate");
}

void PlayerLosses::SaveCheckMonsterLevelByLevelDate(int level)
{
    mCheckMonsterLevelByLevel = level;
    SaveEntries::Write("SaveCheckMonsterLevelByLevelDate");
}

void PlayerLosses::ChangeUIShowFailedCount()
{
    add(mUIShowFailedCount, "UIShowFailedCountDate");
}

void PlayerLosses::ChangeUIShowReliveCount()
{
    add(mUIShowReliveCount, "UIShowReliveCountDate");
}

void PlayerLosses::ChangeUIShowSuperStartCount()
{
    add(mUIShowSuperStartCount, "UIShowSuperStartCountDate");
}

void PlayerLosses::ChangeFirstReliveBtn()
{
    isFirstRelive = true;
    SaveEntries::Write("firstReliveData");
}

/*
 * Moves the player on through the levels and passes each advance to the save entries and the
 * analytics. A win or a skip raises mPlayLevel and stores it, and EventValue_MaxLevel then follows
 * with the record, from which the last troop kind is worked out. The state is static and changed
 * in memory first, because SaveEntries::Write takes only an entry name and stores what the
 * variables hold at that moment.
 */
#include "game/data/player/PlayerLevels.h"

#include "game/app/ModeChoice.h"
#include "game/app/host/Analyze.h"
#include "game/app/host/SDKManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/boxes/ChapterPrizes.h"
#include "game/data/player/PlayerDays.h"
#include "game/data/player/PlayerLosses.h"
#include "game/data/saving/SaveEntries.h"

namespace {

// Reported once in the life of an installation.
void reportMilestone(int level)
{
    const std::string key = "guanqiayici";
    Settings& settings = Settings::get();
    for (const int milestone : {3, 10, 20}) {
        // One setting holds the milestone reported last. At level 10 it still reads 3, so 10 is
        // stored and sent; a second call with 10 finds its own number and skips.
        if (level != milestone || settings.getInt(key) == milestone)
            continue;
        settings.set(key, milestone);
        Analyze::Instance().levelEvent("Level_" + std::to_string(milestone));
    }
}

int lastKind(int highestLevel, int archers, int mages)
{
    // With the limits 3 and 5, level 2 gives 1, levels 3 and 4 give 2, and level 5 gives 3.
    return highestLevel < archers ? 1 : highestLevel < mages ? 2 : 3;
}

} // namespace

void PlayerLevels::ChangePlayLevel(bool isSucceed)
{
    isGameSucceed = isSucceed;
    if (!isSucceed) {
        if (ModeChoice::CurModeType == ModeType::nomalType)
            PlayerLosses::ChangeNormalModeFailedCountShowPowerReset(false);
        // mPlayLevel stays as it is, so the lost level is also the next one.
        mFailedLevel = mPlayLevel;
        return;
    }

    // Called while mPlayLevel still names the level that was won.
    ChapterPrizes::Won();
    // Taken before the step, as the event below sends both levels: a win on level 4 sends "4" and
    // "5".
    const std::string old = std::to_string(mPlayLevel);
    ++mPlayLevel;
    mFailedLevel = 0;
    SavePlayLevelData();
    PlayerDays::ModeAwardStart();
    PlayerDays::SetCurModeAwardType();
    EventValue_MaxLevel();

    const std::string reached = std::to_string(mPlayLevel);
    Analyze::Instance().useSetLevel(reached);
    Analyze::Instance().use_lv1_up("lv1_up", old, "lv2_up", reached);
    reportMilestone(mPlayLevel);
}

void PlayerLevels::ChangeSkipPlayeLevel()
{
    ChapterPrizes::Passed();
    ++mPlayLevel;
    mFailedLevel = 0;
    SavePlayLevelData();
    EventValue_MaxLevel();
}

int PlayerLevels::GetCurLevel()
{
    // The check for 0 prevents a division by zero. The shift by 1 keeps the last row in reach:
    // with 100 rows, level 100 gives 100 and level 101 gives 1.
    return mMaxLevelInfo == 0 ? mPlayLevel : (mPlayLevel - 1) % mMaxLevelInfo + 1;
}

void PlayerLevels::SavePlayLevelData()
{
    SaveEntries::Write("playLevelData");
}

void PlayerLevels::SaveEventValueMaxLevel()
{
    SaveEntries::Write("SaveEventValueMaxLevelData");
}

void PlayerLevels::EventValue_MaxLevel()
{
    if (mEventValueMaxLevel >= mPlayLevel)
        return;
    mEventValueMaxLevel = mPlayLevel;
    SaveEventValueMaxLevel();
    SDKManager::ServiceLevelEvent("Process_1_Level", std::to_string(mEventValueMaxLevel));
    EventValue_TotalMaxLevel();
}

void PlayerLevels::EventValue_TotalMaxLevel()
{
    const int total = mEventValueMaxLevel + StoredInt("MaxEndlessLevel");
    SDKManager::ServiceLevelEvent("MaxTotalLevel", std::to_string(total));
}

int PlayerLevels::GetCurArmyCount()
{
    return lastKind(mEventValueMaxLevel, mGameCreteLockList[2], mGameCreteLockList[3]);
}

int PlayerLevels::GetCurArmyCountForShop()
{
    // Limits of 4 and 6 instead of 3 and 5: at level 3 battles already have kind 2, the shop still
    // has 1.
    return lastKind(mEventValueMaxLevel, mGameCreteLockList[2] + 1, mGameCreteLockList[3] + 1);
}

void PlayerLevels::ChangemCreateArmyCountDate(const std::array<int, 4>& mCurCreateCount)
{
    mCreateArmyCountDate = mCurCreateCount;
    SaveEntries::Write("SaveCreateArmyCountDate");
}

void PlayerLevels::ChangeAddGameHeroCount()
{
    ++mAddGameHeroCount;
    SaveEntries::Write("SaveAddGameHeroCountDate");
}

void PlayerLevels::SavePlayJianTaLevel()
{
    SaveEntries::Write("mJianTaPlayLevelData");
}

void PlayerLevels::ChangePlayGameCount(bool isEnterEnd)
{
    // Relies on isGameSucceed, so ChangePlayLevel has to run first for the same battle.
    if (isEnterEnd && ModeChoice::CurModeType == ModeType::nomalType && isGameSucceed)
        PlayerLosses::SaveCheckMonsterLevelByLevelDate(PlayerLosses::mCheckMonsterLevelByLevel + 1);
    mPlayGameCount = isEnterEnd ? mPlayGameCount + 1 : 0;
    SaveEntries::Write("PlayGameCountData");
}

void PlayerLevels::ChangePlayGameTotalTime(int time)
{
    mPlayGameTotalTime += time;
    SaveEntries::Write("PlayGameTotalTimeData");
}

void PlayerLevels::CountModeAwardGame()
{
    ++mGameModeAwardCount;
    SaveEntries::Write("gameModeAwardCountDate");
}

void PlayerLevels::ChangeCurModeAwardType()
{
    ModeChoice::CurModeType = ModeType::nomalType;
}

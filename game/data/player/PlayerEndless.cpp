/*
 * Keeps the counters of the endless mode and writes most of them as they change. The runs that are
 * paid are bound to a full date, while the reports go through the daily functions and their day
 * stamps. UpdateEndLessTime has to come before mPlayEndLessCount is read or raised, since
 * ChangePlayEndLessCount doesn't look at the date.
 */
#include "game/data/player/PlayerEndless.h"

#include "game/app/host/SDKManager.h"
#include "game/data/player/DailyReport.h"
#include "game/data/player/PlayerLevels.h"
#include "game/data/saving/SaveEntries.h"

bool PlayerEndless::IsEndlessOpen()
{
    // The limit itself is still closed: with a limit of 10 the mode opens at level 11.
    return PlayerLevels::mPlayLevel > EndlessLimitLevelMin;
}

void PlayerEndless::SavemEndLessPlayLevelData()
{
    SaveEntries::Write("mEndLessPlayLevelData");
}

void PlayerEndless::UpdateEndLessTime()
{
    const DateTime now = DateTime::Now();
    if (mPlayEndLessTime.Date() == now.Date())
        return;
    mPlayEndLessTime = now;
    mPlayEndLessCount = 0;
    SaveEntries::Write("mPlayEndLessCountData");
}

void PlayerEndless::ChangePlayEndLessCount()
{
    ++mPlayEndLessCount;
    SaveEntries::Write("mPlayEndLessCountData");
}

void PlayerEndless::UpdateEndLessOnceGameTime(bool Init)
{
    // Three steps after a reset make 15 seconds.
    mEndLessOnceGameTime = Init ? 0 : mEndLessOnceGameTime + mEndLessMaxOnceGameTime;
    SaveEntries::Write("mEndLessOnceGameTimeData");
}

void PlayerEndless::EndLessContinueGame(bool isEndLess)
{
    // Three endless battles in a row report 1, 2 and 3. A battle of another kind sets the count
    // back to 0 and reports nothing.
    mEndLessContienueGameCount = isEndLess ? mEndLessContienueGameCount + 1 : 0;
    if (isEndLess)
        SDKManager::ServiceLevelEvent("Pattern_DaysplaySum_", std::to_string(mEndLessContienueGameCount));
}

void PlayerEndless::EndLess_EndGame()
{
    daily::reportCount(mEndLessEndGameCount, 0, mEndLessEndGameDay, "Pattern_PlaySum_",
                       "mEndLessEndGameCountData");
}

void PlayerEndless::EndLess_OnceVideoSucceed()
{
    daily::reportOnce(mEndLessVideoSucceed, mEndLessVideoSucceedDay, "Pattern_Cover",
                      "mEndLessVideoSucceedData");
}

void PlayerEndless::EndLessFirstDayPlayLevel30Game()
{
    // An empty stamp means that the mode has no first day yet. The first call fixes it for good;
    // on the following days countOn finds another date and leaves the count as it is.
    if (mEndLessFirstDayPlay30GameDay == DayStamp{}) {
        mEndLessFirstDayPlay30GameDay = DayStamp::Today();
        SaveEntries::Write("mEndLessFirstDayPlay30GameTimeData");
    }
    daily::countOn(mEndLessFirstDayPlay30GameDay, mEndLessFirstDayPlay30Game, 30, "PatternFirstday_30",
                   "mEndLessFirstDayPlay30GameData");
}

/*
 * Sends the analytics service the milestones of a new player and some daily counts. StartRun fixes
 * the player's first day, the day after it and the time of the first game, each only while still
 * empty, so it must run once the profile is loaded and before the events that are counted against
 * those days. Events bound to a day go through the daily functions, which also store their
 * counters; others are sent directly.
 */
#include "game/data/player/PlayerEvents.h"

#include "game/app/core/Global.h"
#include "game/app/host/SDKManager.h"
#include "game/app/saving/StoredInt.h"
#include "game/data/player/DailyReport.h"
#include "game/data/saving/SaveEntries.h"

static StoredInt adCount{"ADCOUNT"};

void PlayerEvents::StartRun()
{
    const Settings& settings = Settings::get();
    // Whether the entry exists is what counts, not its value. The flag holds until the matching
    // Save method writes the entry.
    isEventValueFirstTouch = !settings.has("SaveEventValueFirstTouchData");
    isEventValueFirstClickStartGame = !settings.has("SaveEventValueFirstClickStartGameData");
    if (!settings.has("SaveEventValueFirstStartGameData"))
        SaveEntries::Write("SaveEventValueFirstStartGameData");

    // Day 0 of month 0 is no real date, so it marks a profile whose first day has not been set.
    if (mEventValueFirstDay == DayStamp{})
        mEventValueFirstDay = DayStamp::Today();
    if (mEventValue2thday == DayStamp{}) {
        // Fixed in advance, so that videos count on the very next calendar day. A player who stays
        // away that day isn't counted later.
        mEventValue2thday = DayStamp::Tomorrow();
        SaveEntries::Write("SaveEventValue2thdayPlayVideoData");
    }
    if (mFirstGameDateTime == DateTime()) {
        mFirstGameDateTime = DateTime::Now();
        SaveEntries::Write("mFirstGameDateTimeData");
    }
    // Comes last because it measures from mFirstGameDateTime, which a new profile has only just
    // received.
    EventValueOpenEveryDay();
}

void PlayerEvents::SaveEventValueFirstTouch()
{
    isEventValueFirstTouch = false;
    SaveEntries::Write("SaveEventValueFirstTouchData");
    SDKManager::ServiceEvent("FirstTouch");
}

void PlayerEvents::SaveEventValueFirstClickStartGame()
{
    isEventValueFirstClickStartGame = false;
    SaveEntries::Write("SaveEventValueFirstClickStartGameData");
}

void PlayerEvents::EventValueAppStart()
{
    daily::reportOnce(mEventValueAppStart, mEventValueAppStartDay, "App_Start", "mEventValueAppStartData");
}

void PlayerEvents::EventValue_StartGame()
{
    // Raised before it is sent, so the first battle since the start reports 1.
    SDKManager::ServiceLevelEvent("ContinuousPlay_OneGame", std::to_string(++mEventValueStartCount));
}

void PlayerEvents::EventValueFirstDayOpenTwoGame()
{
    daily::countOn(mEventValueFirstDay, mEventValueFirstDayOpenTwoGame, 2, "Firstday_Twice",
                   "SaveEventValueFirstDayOpenTwoGameData");
}

void PlayerEvents::EventValueFirstDayPlayTenGame()
{
    daily::countOn(mEventValueFirstDay, mEventValueFirstDayPlayTenGame, 10, "Firstday_10",
                   "SaveEventValueFirstDayPlayTenGameData");
}

void PlayerEvents::EventValue_EndGame(int gameTime)
{
    // The count begins at 1000, so the first battle to end on a day reports 1001.
    daily::reportCount(mEventValueEndGameCount, 1000, mEventValueEndGameDay, "Process_1_DayGameTime",
                       "mEventValueEndGameCountData");
    SDKManager::ServiceLevelEvent("Process_1_EveryGameTime", GetEventValueEndGameTime(gameTime));
}

void PlayerEvents::EventValue_VideoSucceed()
{
    daily::reportOnce(mEventValueVideoSucceed, mEventValueVideoSucceedDay, "Cover_video",
                      "EventValueVideoSucceedData");
    // Goes on counting after the report above has been made for the day: the third video on the
    // second day sends the event.
    daily::countOn(mEventValue2thday, mEventValue2thdayPlayVideo, 3, "2thday_3rv_completed",
                   "SaveEventValue2thdayPlayVideoData");
}

int PlayerEvents::ADCOUNT()
{
    return adCount;
}

void PlayerEvents::CountAd()
{
    adCount = adCount + 1;
}

std::string PlayerEvents::GetEventValueEndGameTime(int time)
{
    // The whole division finds the start of a band of 30 seconds. 45 seconds give 14 / 30 = 0 and
    // so "10031_10060"; 61 seconds give 30 / 30 = 1 and so "10061_10090". Anything up to 30 is
    // "10001_10030".
    const int first = time <= 30 ? 10001 : 10031 + (time - 31) / 30 * 30;
    return std::to_string(first) + "_" + std::to_string(first + 29);
}

void PlayerEvents::EventValueOpenEveryDay()
{
    const int days = Global::DateDiff(DateTime::Now(), mFirstGameDateTime);
    // Holds the greatest distance in days reported so far. Further starts on the same day send
    // nothing, nor does a clock that was set back, and a jump from 2 to 5 sends a single login.
    if (mEventValueOpenGame >= days)
        return;
    mEventValueOpenGame = days;
    SaveEntries::Write("mEventValueOpenGameData");
    SDKManager::ServiceEvent("login");
}

#pragma once

#include "game/app/core/DateTime.h"
#include "game/data/player/DayStamp.h"

// The level of the endless run, how many runs were paid today, and what the analytics hear of them.
class PlayerEndless
{
public:
    // The mode opens above this level, which the build decides.
    static inline int EndlessLimitLevelMin = 0;
    static bool IsEndlessOpen();

    // Ten levels are a decade, which ends with a boss.
    static constexpr int endlessDecade = 10;
    static inline int mEndLessPlayLevel = 1;
    static void SavemEndLessPlayLevelData();

    // The run of the day that is the first to pay half, and the first that pays least.
    static constexpr int mMaxPlayEndLessCount = 2;
    static constexpr int mMaxAwardPlayEndLessCount = 5;
    static inline int mPlayEndLessCount = 0;
    // Begins a new day if there is one.
    static void UpdateEndLessTime();
    static void ChangePlayEndLessCount();

    // Seconds played since the last result, counted in steps of five. Only the analytics are told.
    static constexpr int mEndLessMaxOnceGameTime = 5;
    static inline int mEndLessOnceGameTime = 0;
    // One step more, or back to 0.
    static void UpdateEndLessOnceGameTime(bool Init);

    // --- reports
    // A battle starts: endless ones in a row are counted.
    static void EndLessContinueGame(bool isEndLess);
    // An endless battle has ended, and a video in it was watched.
    static void EndLess_EndGame();
    static void EndLess_OnceVideoSucceed();
    // The run has come a level further. Only the player's first day with the mode is counted.
    static void EndLessFirstDayPlayLevel30Game();

private:
    friend class SaveEntries;

    static inline DateTime mPlayEndLessTime;
    static inline int mEndLessContienueGameCount = 0;
    static inline int mEndLessEndGameCount = 0;
    static inline DayStamp mEndLessEndGameDay;
    static inline bool mEndLessVideoSucceed = false;
    static inline DayStamp mEndLessVideoSucceedDay;
    static inline int mEndLessFirstDayPlay30Game = 0;
    static inline DayStamp mEndLessFirstDayPlay30GameDay;
};

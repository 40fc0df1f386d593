#pragma once

#include "game/app/core/DateTime.h"
#include "game/data/player/DayStamp.h"

// The endless mode's progress and its plays of the day.
class PlayerEndless
{
public:
    // The mode opens above this level, which the build decides.
    static inline int EndlessLimitLevelMin = 0;
    static bool IsEndlessOpen();

    static inline int mEndLessPlayLevel = 1;
    static void SavemEndLessPlayLevelData();

    // So many runs a day pay in full. Those after them pay half, and beyond the second number least.
    static constexpr int mMaxPlayEndLessCount = 2;
    static constexpr int mMaxAwardPlayEndLessCount = 5;
    static inline int mPlayEndLessCount = 0;
    // Begins a new day if there is one.
    static void UpdateEndLessTime();
    static void ChangePlayEndLessCount();

    // Seconds of the current run, counted in steps.
    static constexpr int mEndLessMaxOnceGameTime = 5;
    static inline int mEndLessOnceGameTime = 0;
    static void UpdateEndLessOnceGameTime(bool Init);

    // --- reports
    // A battle starts: endless ones in a row are counted.
    static void EndLessContinueGame(bool isEndLess);
    static void EndLess_EndGame();
    static void EndLess_OnceVideoSucceed();
    // One more endless level was won.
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

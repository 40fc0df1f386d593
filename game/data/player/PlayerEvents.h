#pragma once

#include <string>

#include "game/app/core/DateTime.h"
#include "game/data/player/DayStamp.h"

// What the analytics service learns about a player's first days and habits.
class PlayerEvents
{
public:
    // After the profile was loaded: a new player's first day begins, an old one's new day is reported.
    static void StartRun();

    // The first touch and the first press of the start button are still to come.
    static inline bool isEventValueFirstTouch = false;
    static inline bool isEventValueFirstClickStartGame = false;
    static void SaveEventValueFirstTouch();
    static void SaveEventValueFirstClickStartGame();

    // The game was started; so was a battle, or it ended after so many seconds; a video was watched.
    static void EventValueAppStart();
    static void EventValue_StartGame();
    static void EventValueFirstDayOpenTwoGame();
    static void EventValueFirstDayPlayTenGame();
    static void EventValue_EndGame(int gameTime);
    static void EventValue_VideoSucceed();

    // Boosts and video rewards that were taken.
    static int ADCOUNT();
    static void CountAd();

    // "10031_10060" for battles of 31 to 60 seconds.
    static std::string GetEventValueEndGameTime(int time);

private:
    friend class SaveEntries;

    static void EventValueOpenEveryDay();

    // Since the game was started.
    static inline int mEventValueStartCount = 0;

    static inline DateTime mFirstGameDateTime;
    static inline int mEventValueOpenGame = 0;

    static inline DayStamp mEventValueFirstDay;
    static inline int mEventValueFirstDayOpenTwoGame = 0;
    static inline int mEventValueFirstDayPlayTenGame = 0;
    static inline DayStamp mEventValue2thday;
    static inline int mEventValue2thdayPlayVideo = 0;

    static inline int mEventValueEndGameCount = 1000;
    static inline DayStamp mEventValueEndGameDay;
    static inline bool mEventValueVideoSucceed = false;
    static inline DayStamp mEventValueVideoSucceedDay;
    static inline bool mEventValueAppStart = false;
    static inline DayStamp mEventValueAppStartDay;
};

#pragma once

// A new day by the network's time refills what the player may do once a day.
class PlayerDays
{
public:
    static constexpr int saoDangNum = 3;

    // 1 on the first day, and one more for each change of date that the game has met.
    static inline int DayNum = 0;

    // Looks whether a new day has begun. Until the network time was read, nothing is known.
    static void ModeAwardStart();
    // Back to normal battles.
    static void SetCurModeAwardType();
};

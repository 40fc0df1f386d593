#pragma once

#include <cstdint>

#include "game/app/core/Single.h"
#include "game/data/StoredInt.h"

// Stamina: every normal battle costs some, and time gives it back, whether the game runs or not. It only
// needs the device's clock.
class VitManager : public Single<VitManager>
{
public:
    static constexpr int MaxVit = 50;
    // The price of a battle, and what a video brings.
    static constexpr int reduce = 5;
    static constexpr int adIncrease = 15;
    // Videos for stamina a day.
    static constexpr int WatchAdNum = 9;

    int CurrentPlayerVit() const { return currentVit; }
    // Stores it and shows it on the hub.
    void SetCurrentVit(int vitNum);

    // The start of the game.
    void IntiCurrentVit();
    // Every tick.
    void OnlineReduceVit();
    // The game goes to the background or ends, and is back.
    void OnApplicationQuit();
    void OnlineIntiVit();

private:
    // Seconds for each point.
    static constexpr int onlineTimeNum = 60;

    void BeginPoint(int64_t now);

    StoredInt currentVit{"currentVit"};
    // When the next point began to grow; 0 while none does.
    int64_t onlinStartTime = 0;
};

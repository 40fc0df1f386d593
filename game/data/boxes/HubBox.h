#pragma once

#include <vector>

// Chests of one kind that the player owns. Time opens them one after the other.
struct HubBox
{
    // Seconds for each of them.
    float MaxTime;

    int Count = 0;
    float CurTime = 0;
    // The first of them is ready.
    bool WaitOpen = false;
    // It holds coins; otherwise a time of double attack.
    bool CoinState = false;
    // The level at which each was won, oldest first.
    std::vector<int> Level{};

    int SecondsLeft() const { return CurTime > 0 ? int(CurTime) : 0; }
};

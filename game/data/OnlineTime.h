#pragma once

#include <string>

#include "game/app/core/Single.h"
#include "game/app/saving/StoredInt.h"

// Seconds that the player has spent with the game in front of them, over all runs.
class OnlineTime : public Single<OnlineTime>
{
public:
    void StartIntiOnlinetime();
    // Stores the time and counts no further.
    void StopTime();
    // Stores the time so far.
    int GetOnlineTime();

    // "2时3分4秒" or "2H3M4S", without the units that are 0.
    static std::string secondUpMatch(int time);

private:
    static constexpr int thirtyYears = 30 * 365 * 86400;
    StoredInt stored{"OnlineTime", {.most = thirtyYears}};
    // The same, but only of the stretches that have ended with a pause or a quit.
    StoredInt inGameTime{"inGameTime", {.most = thirtyYears}};
    // What was stored when the counting began, and when that was.
    int before = 0;
    std::optional<double> began;
};

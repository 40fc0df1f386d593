#pragma once

#include <cstdint>
#include <optional>

#include "tools/player/career/Holdings.h"

class Diary;
struct Options;

// A player who begins with an empty store and earns all that he has, by taps and drags on the real screens.
// He plays one sitting after the other. Throws when one meets a fault.
void playCareer(const Options& options, Diary& diary);

// What goes from one sitting to the next, beside the store and the diary.
struct Career
{
    // He has won his last level, or given up.
    bool IsOver(const Options& options, const Diary& diary) const;

    int level = 1;
    int sittings = 0;
    // All that have begun.
    int battles = 0;
    // Coins, since the last result.
    int64_t earned = 0;
    int64_t spent = 0;

    // The device's clock, in milliseconds. He begins on a Monday at nine.
    int64_t date = 1772413200000;
    std::optional<Holdings> left;
    // Since the last battle began.
    bool wasHubKilled = false;
};

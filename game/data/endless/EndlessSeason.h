#pragma once

#include "game/app/core/DateTime.h"

// The endless mode begins anew each Friday at midnight, and is closed for the hour before. All of that
// follows from the date and from the season that the player's progress belongs to.
class EndlessSeason
{
public:
    // Stored by its number.
    enum class State
    {
        Open,
        Closed,
        // The progress is from an earlier season.
        Due,
    };

    explicit EndlessSeason(const DateTime& now);

    // Seconds until it closes; negative in the closed hour.
    int CountTwoNum() const;
    // A player without a season joins this one, with all that he has.
    State Check() const;
    // From now on the progress counts as this season's.
    void Join() const;

private:
    void Remember(const DateTime& own) const;

    DateTime now;
    DateTime refresh;
};

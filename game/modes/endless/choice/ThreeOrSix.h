#pragma once

#include "game/app/saving/StoredInt.h"
#include "game/modes/endless/EndlessLevel.h"

// A roll after a level that gives 6 once in each half of a decade, never twice in a row, and otherwise 3.
class ThreeOrSix
{
public:
    // Under that key it remembers the level of its last 6.
    explicit ThreeOrSix(const char* key) : last(key, {.least = none}) {}

    int Roll(EndlessLevel level);
    void Reset() { last = none; }

private:
    static constexpr int none = -1;

    bool IsSix(int digit) const;

    StoredInt last;
};

// How many cards a choice has.
inline ThreeOrSix BuffRandomHelper{"SaveLast6Level"};
// Whether a story would be told in its place; none is, as long as the roll gives only 3 or 6.
inline ThreeOrSix ChangeRandomHelper{"SaveLastChangeLevel"};

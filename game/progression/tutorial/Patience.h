#pragma once

#include "game/progression/tutorial/Spotlight.h"

// On the hub nobody has to do as he is told. For a player who looks around, a hint gives up its darkness and
// its speech and only points, until he has been idle for a while.
class Patience
{
public:
    // Each tick. Touches on the tutorial's own objects don't count.
    void Run(float SecTime, const engine::Object& lesson);
    void Reset() { quietFor = 0; }

    Spotlight::Look Look() const;

private:
    float quietFor = 0;
};

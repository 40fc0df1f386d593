#pragma once

#include <functional>

#include "tools/player/Round.h"

// Plays some levels one after the other, as an ordinary player comes to them. There is one tour in a process.
struct Tour
{
    int seed = 1;
    int first = 1;
    int last = 30;
    int tries = 3;
    // Nobody does anything, but each level still finds a player who has won all others.
    bool isIdle = false;
    // Tells every few seconds how each battle stands.
    bool isTold = false;
    bool isEndless = false;

    void Play(const std::function<void(const Round&)>& tell) const;
    // So many endless runs in its place, each with the next seed. Prints how far they came.
    void PlayEndless(int runs) const;

private:
    void PlayLevel(int level, const std::function<void(const Round&)>& tell) const;
};

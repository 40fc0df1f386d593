#pragma once

struct Options;

// One endless run from level 1 until it is lost, played without a screen and without videos. The player stays
// on guard, and takes any of the cards that he is offered.
struct EndlessRun
{
    explicit EndlessRun(const Options& options);

    // Where it was lost, or given up as endless indeed.
    int level = 1;
    float seconds = 0;
    long long coins = 0;

private:
    // True when its decade is won.
    bool PlayBattle();

    const Options& options;
};

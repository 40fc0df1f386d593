#pragma once

#include "game/army/stage/BattleView.h"
#include "tools/player/Round.h"

struct Options;

// One battle on the player's current level, played without a screen. Nobody offers him a relive.
class Match : private BattleView
{
public:
    explicit Match(const Options& options) : options(options) {}

    // One that nobody wins in ten minutes counts as lost.
    Round Play();

private:
    void EndGame(bool) override { isOver = true; }

    const Options& options;
    bool isOver = false;
};

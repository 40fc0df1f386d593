#pragma once

#include "engine/core/Handle.h"
#include "game/hub/levels/RunStops.h"

namespace engine {
class Object;
}

// The player's level between its two neighbours. After a battle they move on by one place.
class LevelRun : public engine::Tracked
{
public:
    enum class Move
    {
        None,
        Forward,
        Back,
    };

    explicit LevelRun(engine::Object& Root_Level) : Root_Level(Root_Level) {}

    // The hub opens: the run stands where that move begins.
    void UpdateLevelInfo(Move move);
    // The hub has slid in: the move is made.
    void Slide();

private:
    void UpdateLevelItem() const;

    engine::Object& Root_Level;
    RunState state{1};
};

#pragma once

#include <array>

// One of the four places of the level run.
struct RunStop
{
    enum class Icon
    {
        None,
        Boss,
        // A stage of the reward mode, which stands between two levels.
        Award,
    };

    // Its number; 0 where an icon stands, and before the first level.
    int level = 0;
    Icon icon = Icon::None;

    bool operator==(const RunStop&) const = default;
};

// What the level run has to show.
struct RunState
{
    int level;
    // The run stands as it did before the battle, and will slide by one place.
    bool isSliding = false;
    bool isWon = false;
    bool isRewardMode = false;
    // An unbeaten boss waits at this level, or at the next.
    bool isBoss = false;
    bool isBossNext = false;
};

// Left, middle, right, and the one that slides in.
std::array<RunStop, 4> runStops(const RunState& state);

#pragma once

// The kinds of battle.
enum class ModeType
{
    // The numbered levels.
    nomalType,
    // The crossbow range.
    rewardType,
    endlessType,
    // The quick mode, which has no battle yet.
    newNomalType,
};

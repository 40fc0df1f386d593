#pragma once

// The kinds of battle.
enum class ModeType
{
    nomalType,
    rewardType,
    endlessType,
    newNomalType,
};

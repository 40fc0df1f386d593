#pragma once

#include "game/app/ModeType.h"

// The kind of battle that the player has chosen on the hub. It is kept during that battle.
struct ModeChoice
{
    static inline ModeType CurModeType = ModeType::nomalType;
    // The one that follows the endless mode.
    static inline ModeType lastModeType = ModeType::nomalType;
};

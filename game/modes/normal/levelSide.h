#pragma once

#include "game/army/Side.h"
#include "game/data/levels/LevelKind.h"

// One of the two usual sides, as a kind of level changes it.
const Side& levelSide(const Side& usual, const LevelKind& kind);

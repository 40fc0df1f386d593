#pragma once

#include "game/army/Side.h"

// One of the two usual sides, as the level that the player is about to fight changes it.
const Side& levelSide(const Side& usual);

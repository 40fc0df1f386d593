#pragma once

#include "game/army/Fighter.h"

// The strength of a recruit with what the player has earned for its kind by watching videos.
Fighter::Strength strengthened(ArmyType type, Fighter::Strength strength);

#pragma once

#include "game/army/ArmyType.h"

// What is left of a hit, or what it grows to, by the kinds of the two: swords are good against shooters,
// shooters against mages, mages against swords.
float counterFactor(ArmyType attacker, ArmyType victim);

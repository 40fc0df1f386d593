#pragma once

#include <vector>

#include "engine/core/Math.h"
#include "game/army/Side.h"
#include "game/data/levels/FormationType.h"

// The places of an army that stands in that shape, one for each fighter, the first in front.
std::vector<engine::vec3> formationPlaces(FormationType shape, int count, const Side& side);

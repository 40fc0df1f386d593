#pragma once

#include "engine/render/effects/EffectBatch.h"
#include "engine/render/scenery/SceneryPlan.h"

namespace engine {

// Paints the ground of a set: flat polygons, each over those before it.
void paintGround(EffectBatch& ground, const SceneryPlan& plan, SceneryUse use);

} // namespace engine

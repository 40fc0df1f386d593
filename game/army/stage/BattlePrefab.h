#pragma once

#include <memory>
#include <string>

#include "engine/assets/Assets.h"

// A template of content/single/prefab, loaded when it is first asked for. Throws for one that there isn't.
std::shared_ptr<const engine::Template> battlePrefab(const std::string& name);

// A copy from its pool at that place. With a time it returns by itself: explosions, flashes, smoke.
engine::Object& spawnPrefab(const std::string& name, engine::vec3 place, float seconds = 0);

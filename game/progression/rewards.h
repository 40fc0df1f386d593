#pragma once

#include <cstdint>

#include "engine/core/Math.h"
#include "game/app/host/SDKManager.h"

// The coins are the player's at once, and fly from there to the hub's counter.
void payCoins(int64_t coins, engine::vec3 from);

// Daily rewards hang on the network's date. Without it the player is told so.
bool isOnlineOrTell(TipsType place);

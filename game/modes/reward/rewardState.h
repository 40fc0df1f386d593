#pragma once

#include "game/app/GameState.h"

// The round on the crossbow range in numbers; nothing in other battles.
GameState::Json rewardState();

#pragma once

#include "game/app/GameState.h"

// The current battle in numbers; nothing before the first one.
GameState::Json battleState();

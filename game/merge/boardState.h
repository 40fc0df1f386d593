#pragma once

#include "game/app/GameState.h"

// The board in numbers, for scripts.
GameState::Json boardState();

#pragma once

#include "game/app/GameState.h"

// The endless run in numbers, and its battle if there is one.
GameState::Json endlessState();

#pragma once

#include <string>

#include "engine/core/Random.h"

// Opens one of the windows that no control leads to, and says which.
std::string openHiddenWindow(engine::Random& chance);

#pragma once

#include "engine/gui/text/Text.h"

// Counts a stamina label up from one amount to another, as "14/50", "18/50" and so on.
void RollUpVit(engine::Text& label, int start, int value);

#pragma once

#include <vector>

#include "tools/pack/Content.h"

// Checks the tables that are plain lines and so have no schema: the daily tasks in both languages, and the
// base prices of the cards. Throws at the first line that the game can't use.
void checkLineTables(const std::vector<Plain>& tables);

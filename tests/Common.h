#pragma once

#include <gtest/gtest.h>

#include "game/Common.h"

// A test fails on every logged error but those that it brings about on purpose: it says how many.
void expectErrors(int count);

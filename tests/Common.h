#pragma once

#include <gtest/gtest.h>

#include "game/Common.h"

// A test fails on every logged error but those that it brings about on purpose: it says how many.
void expectErrors(int count);

// The text as one word of a shell's command: a folder may have any name.
std::string shellWord(const std::string& text);

#pragma once

#include <functional>

// Runs a piece of the game in a process of its own: everything starts anew and nothing is left behind.
// Failures inside it, and errors in its log beyond those expected, fail the test.
void ownRun(const std::function<void()>& piece, int expectedErrors = 0);

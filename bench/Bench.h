#pragma once

#include <functional>
#include <string>

// In milliseconds: 60 a second.
inline constexpr double longestPicture = 1000 / 60.0;

// What this one run takes.
double milliseconds(const std::function<void()>& run);
// What a run usually takes, in milliseconds, after many of them.
double measure(const std::function<void()>& run);

// One row: what the game needs beside the bare thing that it can't do without, and what it may need.
void report(const std::string& what, const std::string& unit, double game, double bare, double budget);

// Measures both in milliseconds and reports them. A new row takes one call of this.
void compare(const std::string& what, double budget, const std::function<void()>& game,
             const std::function<void()>& bare);

// Whether a row so far needs more than twice its budget.
bool isFarOver();

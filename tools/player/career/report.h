#pragma once

#include <span>

struct Diary;

// A line for each level with what the careers have in common: mostly the value of the one in the middle.
void printLevels(std::span<const Diary> diaries);
// A line for each career.
void printCareers(std::span<const Diary> diaries);

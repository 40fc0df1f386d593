#pragma once

#include <span>

class Diary;

void printBattles(std::span<const Diary> diaries);
// A line for each level with what the players have in common: mostly the value of the one in the middle.
void printLevels(std::span<const Diary> diaries);
// A line for each player, and one for all of them.
void printRuns(std::span<const Diary> diaries);

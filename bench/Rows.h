#pragma once

class BenchPicture;

// The rows by subject. Those of the game start it, and so come last.
void benchField();
void benchSettings();
void benchGame();

// --- while it runs
void benchBoard(const BenchPicture& picture, double bareTick);
// Somebody's first look at everything.
void benchVisit(const BenchPicture& picture);
void benchBattle(const BenchPicture& picture);

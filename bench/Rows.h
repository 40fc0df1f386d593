#pragma once

class UnseenScreen;

// The rows by subject. Those of the game start it, and so come last.
void benchField();
void benchSettings();
void benchGame();
// Every screen that the gallery shows, in games of their own.
void benchScreens();
// One of those games. The bench starts itself with this argument for it.
inline constexpr const char* watchedGame = "--watched-game";
void runWatchedGame();

// --- while it runs
void benchBoard(const UnseenScreen& picture, double bareTick);
void benchBattle(const UnseenScreen& picture);

#pragma once

// The rows by subject. Those of the game start it, and so come last.
void benchField();
void benchSettings();
void benchGame();

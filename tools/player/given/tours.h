#pragma once

class Diary;
struct Options;

// With cards that he is given, and without a screen. Each starts the game, so a process has room for one.

// Some levels one after the other, as an ordinary player comes to them.
void playTour(const Options& options, Diary& diary);
// One endless run after the other, each with the next seed. Prints how far they came.
void playEndless(const Options& options);

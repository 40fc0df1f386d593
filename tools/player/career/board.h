#pragma once

class Hand;
struct Options;

// From the challenge tab to the board and the shop, and back: he merges all that he can and spends his coins.
void playCards(Hand& hand, const Options& options);

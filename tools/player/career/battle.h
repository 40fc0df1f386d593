#pragma once

class Hand;

// A battle runs; one side has fallen in it.
bool isFighting();
bool isDecided();

// Commands the battle by its buttons until its result shows.
void fight(Hand& hand);
// Opens the boxes of a victory. What a result asks after that is answered on the way to the hub.
void takeResult(Hand& hand);

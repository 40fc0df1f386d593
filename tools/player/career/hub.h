#pragma once

class Hand;

// Goes to the challenge tab, and answers windows until it is free. The others begin there.
void awaitHub(Hand& hand);
// All that is free: the daily gift, chests, the parcel, the sign-in, tasks and expeditions.
void collectGifts(Hand& hand);
// False when his stamina is too low.
bool startBattle(Hand& hand);

#pragma once

// What the shell and the player's data tell about themselves in GameState.
void addStateSections();

#pragma once

// The developers' keys for a battle, read in each tick while one can be fought. Space and Z win it, F loses
// it, O fells the enemy's headquarters and N shakes the camera. A fills the boss bar; S, D and R hit it.
// Z and X do the same to the slow bar.
void battleKeys();

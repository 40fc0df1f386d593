#pragma once

// Begins to read the main scene, which waits until the loader activates it.
void beginMainScene();
// Lets it begin once the date is known.
void activateMainScene();

#pragma once

// Begins to read the main scene, which waits until the loader activates it.
void beginMainScene();

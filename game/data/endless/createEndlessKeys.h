#pragma once

// What the endless mode stores has its defaults in the settings before the first run.
void createEndlessKeys();

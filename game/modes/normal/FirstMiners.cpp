/*
 * Calls its function a given number of times: first after half a second, then at intervals of a
 * second.
 */
#include "game/modes/normal/FirstMiners.h"

void FirstMiners::Run(float SecTime)
{
    if (left == 0 || (time += SecTime) < 1)
        return;
    time = 0;
    --left;
    create();
}

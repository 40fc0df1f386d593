#pragma once

// How far the player is with a daily task.
struct TaskRow
{
    // As its button shows it: 0 claimed, 1 under way, 2 to be claimed.
    int state = 1;
    int count = 0;
};
